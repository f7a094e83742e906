import { createHash } from 'node:crypto';

/** Of all members, this share is null, as many again are absent, and as many lists are empty and written as "{}". */
const SHARE = 0.04;

/** Numbers from 0 to 1, the same row for the same seed. */
function randomsOf(seed: string): () => number {
  let state = createHash('sha1').update(seed).digest().readUInt32BE();
  return () => {
    state = (Math.imul(state, 1_664_525) + 1_013_904_223) >>> 0;
    return state / 2 ** 32;
  };
}

function thinOut(value: unknown, random: () => number): unknown {
  if (Array.isArray(value)) return [null, ...value.map((item) => thinOut(item, random))];
  if (typeof value !== 'object' || value === null) return value;
  const members = Object.entries(value).flatMap(([name, member]) => {
    const lot = random();
    if (lot < SHARE) return [];
    if (lot < 2 * SHARE) return [[name, null]];
    return [[name, lot < 3 * SHARE && Array.isArray(member) ? {} : thinOut(member, random)]];
  });
  return Object.fromEntries(members);
}

/** From now on every JSON answer comes as `change` leaves it. */
function changeAnswers(change: (value: unknown, address: string) => unknown): void {
  const ask = globalThis.fetch;
  globalThis.fetch = async (address, request) => {
    const response = await ask(address, request);
    const isJson = response.headers.get('Content-Type')?.includes('json');
    return isJson ? Response.json(change(await response.json(), String(address)), response) : response;
  };
}

/** From now on every JSON answer has gaps at any depth: members that are null, absent or "{}", and a null in each list. */
export function dropFields(seed: string): void {
  // Seeded by the address too, so that a new request changes nothing for the others.
  changeAnswers((value, address) => thinOut(value, randomsOf(`${seed} ${address}`)));
}

/** From now on the members of these names are null, at any depth, in the answers of the matching addresses. */
export function dropNamedFields(addresses: RegExp, names: string[]): void {
  const lose = (value: unknown) =>
    JSON.parse(JSON.stringify(value), (name, member) => (names.includes(name) ? null : member));
  changeAnswers((value, address) => (addresses.test(address) ? lose(value) : value));
}
