import { createHash } from 'node:crypto';

/** Of all members, this share is null, and as many again are absent. */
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
  if (Array.isArray(value)) return value.map((item) => thinOut(item, random));
  if (typeof value !== 'object' || value === null) return value;
  const members = Object.entries(value).flatMap(([name, member]) => {
    const lot = random();
    if (lot < SHARE) return [];
    return [[name, lot < 2 * SHARE ? null : thinOut(member, random)]];
  });
  return Object.fromEntries(members);
}

/** From now on some members of every JSON answer, at any depth, are null or absent. */
export function loseMembers(seed: string): void {
  const ask = globalThis.fetch;
  globalThis.fetch = async (address, request) => {
    const response = await ask(address, request);
    const read = response.json.bind(response);
    // Seeded by the address too, so that a new request changes nothing for the others.
    response.json = async () => thinOut(await read(), randomsOf(`${seed} ${address}`));
    return response;
  };
}

/** From now on the members of these names are null, at any depth, in the answers of the matching addresses. */
export function loseNamedMembers(addresses: RegExp, names: string[]): void {
  const ask = globalThis.fetch;
  globalThis.fetch = async (address, request) => {
    const response = await ask(address, request);
    const read = response.json.bind(response);
    if (addresses.test(String(address)))
      response.json = async () =>
        JSON.parse(JSON.stringify(await read()), (name, member) => (names.includes(name) ? null : member));
    return response;
  };
}
