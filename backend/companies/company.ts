import { type Person, userFor } from '../account/people';
import { samplePerson } from '../account/samplePeople';
import type { Backend } from '../app';
import { sampleRenders } from '../cards/renders';
import { idOf } from '../life';

interface Company {
  id: string;
  name: string;
  /** Ends the invite link and names the logo. */
  slug: string;
  owner: Person;
  headCount: number;
  members: Person[];
  /** By the request's id: people who want to join. */
  requests: Map<string, Person>;
}

/** The companies of this back end: one, which the sample person has set up for her studio. */
class Companies {
  private readonly all: Company[] = [];

  constructor({ people }: Backend) {
    const owner = samplePerson(people);
    if (!owner) return;
    const colleagues = people.friendsOf(owner).filter(({ user }) => !user.tags.includes('coach'));
    const neighbours = people.all().filter(({ user }) => user.visibility === 'public');
    this.all.push({
      id: idOf('2020-01-01', 'company', 'harborlight'),
      name: 'Harborlight Studio',
      slug: 'harborlight',
      owner,
      headCount: 14,
      members: [owner, ...colleagues, ...neighbours.slice(0, 3)],
      requests: new Map(neighbours.slice(3, 5).map((person) => [idOf('2020-01-01', 'joins', person.id), person])),
    });
  }

  bySlug(slug: string): Company | undefined {
    return this.all.find((company) => company.slug === slug);
  }
  of(person: Person): Company | undefined {
    return this.all.find(({ members }) => members.includes(person));
  }
  /** Requests that somebody may answer: those to their own company. */
  requestsTo(person: Person): Map<string, Person> {
    return this.all.find(({ owner }) => owner === person)?.requests ?? new Map();
  }
  answer(owner: Person, id: string, accepts: boolean): boolean {
    const person = this.requestsTo(owner).get(id);
    const company = this.of(owner);
    if (!person || !company) return false;
    company.requests.delete(id);
    if (accepts) company.members.push(person);
    return true;
  }
}

const founded = new WeakMap<Backend, Companies>();

/** The companies of a back end: the same for the app and for the website. */
export function companies(backend: Backend): Companies {
  const known = founded.get(backend) ?? new Companies(backend);
  founded.set(backend, known);
  return known;
}

export const companyFor = ({ id, name, slug, owner, headCount, members }: Company) => ({
  id,
  name,
  slug,
  owner_id: owner.id,
  member_count: members.length,
  head_count: headCount,
});

export function memberFor(person: Person, origin: string) {
  const { id, name, username, first_name, photo_url, timezone } = userFor(person, origin);
  return { id, name, username, first_name, photo_url, timezone };
}

/** The cards that members have drawn within some days, for everybody in the company to see. */
export const sharedReports = (members: readonly Person[], from: string, to: string) =>
  members.flatMap((member) => sampleRenders(member).filter(({ day }) => day >= from && day <= to));
