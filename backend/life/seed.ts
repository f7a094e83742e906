import { type Day, isDay } from './calendar';

const mix = (value: number, factor: number): number => {
  const mixed = Math.imul(value ^ (value >>> 16), factor);
  return (mixed ^ (mixed >>> 15)) >>> 0;
};

/** Returns two well-mixed 32-bit numbers for a text. */
function hash(text: string): [number, number] {
  let a = 0x9e3779b9;
  let b = 0x41c6ce57;
  for (let i = 0; i < text.length; i++) {
    const letter = text.charCodeAt(i);
    a = Math.imul(a ^ letter, 0x85ebca6b);
    b = Math.imul(b ^ letter, 0x5f356495);
    a ^= a >>> 15;
    b ^= b >>> 13;
  }
  return [mix(a, 0xc2b2ae35), mix(b, 0x27d4eb2f)];
}

const hex = (value: number): string => value.toString(16).padStart(8, '0');

/**
 * Generates the id of a sample record: a UUID that is the same at every start. It begins with the day, so that a record can
 * be found by its id without searching all days.
 */
export function seededId(day: Day, ...names: (string | number)[]): string {
  const [first, second] = hash(names.join(' '));
  const a = hex(first);
  const b = hex(second);
  const c = hex(mix(first ^ second, 0x85ebca6b));
  return `${day.replaceAll('-', '')}-${a.slice(0, 4)}-4${a.slice(5)}-a${b.slice(1, 4)}-${b.slice(4)}${c}`;
}

/** Returns the day at the start of a record's id, or an empty text. */
export function dayOfId(id: string): Day {
  const day = `${id.slice(0, 4)}-${id.slice(4, 6)}-${id.slice(6, 8)}`;
  return id[8] === '-' && isDay(day) ? day : '';
}

export interface SeededRandom {
  /** Returns a number from 0 up to, but not including, 1. */
  next(): number;
  between(least: number, most: number): number;
  whole(least: number, most: number): number;
  chance(probability: number): boolean;
  /** Returns a random item of a list that is not empty. */
  pick<T>(from: readonly T[]): T;
  /** Returns some items of a list, each at most once, in a random order. */
  some<T>(from: readonly T[], count: number): T[];
}

/** A random generator that returns the same sequence for the same names, at every start. */
export function seededRandom(...names: (string | number)[]): SeededRandom {
  let [state] = hash(names.join(' '));
  const next = () => {
    state = (state + 0x6d2b79f5) | 0;
    let t = Math.imul(state ^ (state >>> 15), 1 | state);
    t = (t + Math.imul(t ^ (t >>> 7), 61 | t)) ^ t;
    return ((t ^ (t >>> 14)) >>> 0) / 4294967296;
  };
  return {
    next,
    between: (least, most) => least + next() * (most - least),
    whole: (least, most) => Math.floor(least + next() * (most - least + 1)),
    chance: (probability) => next() < probability,
    pick: <T>(from: readonly T[]) => from[Math.floor(next() * from.length)] as T,
    some: (from, count) => {
      const left = [...from];
      const taken: (typeof from)[number][] = [];
      while (taken.length < count && left.length) taken.push(...left.splice(Math.floor(next() * left.length), 1));
      return taken;
    },
  };
}
