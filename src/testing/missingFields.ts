import { createHash } from 'node:crypto';

/**
 * The probability that a field is left out. It is also the probability that a field becomes null, and that a list becomes
 * an empty object, because some languages serialize an empty list as `{}`.
 */
const SHARE = 0.04;

/** Returns a generator of random numbers from 0 to 1. The same seed gives the same numbers. */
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
  const fields = Object.entries(value).flatMap(([name, field]) => {
    const lot = random();
    if (lot < SHARE) return [];
    if (lot < 2 * SHARE) return [[name, null]];
    return [[name, lot < 3 * SHARE && Array.isArray(field) ? {} : thinOut(field, random)]];
  });
  return Object.fromEntries(fields);
}

/** From now on, `change` is applied to every JSON response. */
function changeResponses(change: (value: unknown, address: string) => unknown): void {
  const ask = globalThis.fetch;
  globalThis.fetch = async (address, request) => {
    const response = await ask(address, request);
    const isJson = response.headers.get('Content-Type')?.includes('json');
    return isJson ? Response.json(change(await response.json(), String(address)), response) : response;
  };
}

/**
 * From now on, every JSON response has gaps at any depth: some fields are missing or null, some lists are an empty object,
 * and all other lists contain a null.
 */
export function dropFields(seed: string): void {
  // The URL is part of the seed, so that a new request doesn't change the gaps of the others.
  changeResponses((value, address) => thinOut(value, randomsOf(`${seed} ${address}`)));
}

/** From now on, the fields with these names are null, at any depth, in the responses of the matching URLs. */
export function dropNamedFields(addresses: RegExp, names: string[]): void {
  const lose = (value: unknown) =>
    JSON.parse(JSON.stringify(value), (name, member) => (names.includes(name) ? null : member));
  changeResponses((value, address) => (addresses.test(address) ? lose(value) : value));
}
