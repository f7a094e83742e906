import { type Person, userFor } from '../account/person';
import { samplePerson } from '../account/samplePeople';
import type { Backend } from '../backend';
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

/** The sample person has set up a company for her studio. People stand here by their row in the table. */
const sampleCompanies = [
  {
    name: 'Harborlight Studio',
    slug: 'harborlight',
    headCount: 14,
    owner: 'maya',
    members: ['theo', 'amara', 'jonas', 'lina', 'elif', 'mateo', 'sofie', 'willa'],
    asking: ['daniel', 'keiko'],
  },
];

const requestId = ({ id }: Person): string => idOf('2020-01-01', 'joins', id);

/** The companies of a back end: the same for the app and for the website. */
export function companies({ people, store }: Backend) {
  /** By request: whether it was accepted. */
  const answers = store.table<boolean>('company requests');
  const named = (names: string[]) => names.flatMap((name) => samplePerson(people, name) ?? []);

  const all = (): Company[] =>
    sampleCompanies.flatMap(({ members, asking, ...company }) => {
      const owner = samplePerson(people, company.owner);
      if (!owner) return [];
      const answered = (answer?: boolean) => named(asking).filter((one) => answers.get(requestId(one)) === answer);
      return {
        ...company,
        id: idOf('2020-01-01', 'company', company.slug),
        owner,
        members: [owner, ...named(members), ...answered(true)],
        requests: new Map(answered(undefined).map((person) => [requestId(person), person])),
      };
    });
  /** Requests that somebody may answer: those to their own company. */
  const requestsTo = (person: Person): Map<string, Person> =>
    all().find(({ owner }) => owner === person)?.requests ?? new Map();

  return {
    bySlug: (slug: string) => all().find((company) => company.slug === slug),
    of: (person: Person) => all().find(({ members }) => members.includes(person)),
    requestsTo,
    answer(owner: Person, id: string, accepts: boolean): boolean {
      if (!requestsTo(owner).has(id)) return false;
      answers.set(id, accepts);
      return true;
    },
  };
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
