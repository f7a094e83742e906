import { type Person, publicUserFields } from '../account/person';
import { samplePerson } from '../account/samplePeople';
import type { Backend } from '../backend';
import { seededId } from '../life';

interface Company {
  id: string;
  name: string;
  /** The last part of the invitation link, and the name of the logo. */
  slug: string;
  owner: Person;
  headCount: number;
  members: Person[];
}

/** The sample person has set up a company for her studio. People are given by their username in `sampleAccounts`. */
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

const requestId = ({ id }: Person): string => seededId('2020-01-01', 'joins', id);

/** Returns the companies of a back end, for the app and for the website. */
export function companies({ people, store }: Backend) {
  /** Whether a request was accepted, by the request's id. */
  const answers = store.table<boolean>('company requests', { shared: true });
  const named = (names: string[]) => names.flatMap((name) => samplePerson(people, name) ?? []);

  const all = (): Company[] =>
    sampleCompanies.flatMap(({ members, asking, ...company }) => {
      const owner = samplePerson(people, company.owner);
      if (!owner) return [];
      const accepted = named(asking).filter((one) => answers.get(requestId(one)));
      return {
        ...company,
        id: seededId('2020-01-01', 'company', company.slug),
        owner,
        members: [owner, ...named(members), ...accepted],
      };
    });
  /** Everybody who has ever asked to join a person's company, by the request's id. */
  function askedOf(person: Person): Map<string, Person> {
    const own = sampleCompanies.find(({ owner }) => samplePerson(people, owner) === person);
    return new Map(named(own?.asking ?? []).map((one) => [requestId(one), one]));
  }

  return {
    bySlug: (slug: string) => all().find((company) => company.slug === slug),
    of: (person: Person) => all().find(({ members }) => members.includes(person)),
    requestsTo: (owner: Person) => [...askedOf(owner)].filter(([id]) => answers.get(id) === undefined),
    /**
     * Accepts or rejects a request. If another of the owner's devices has already answered it, the first answer stays.
     * Returns whether the request has the wanted answer now.
     */
    answer(owner: Person, id: string, accepts: boolean): boolean {
      if (!askedOf(owner).has(id)) return false;
      if (answers.get(id) === undefined) answers.set(id, accepts);
      return answers.get(id) === accepts;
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
  const { id, name, username, first_name, photo_url, timezone } = publicUserFields(person, origin);
  return { id, name, username, first_name, photo_url, timezone };
}
