import { type DependencyList, useRef } from 'react';
import { type AnyStore, useStores } from '@/core/flux';
import { DateTime } from '@/core/time';

const isPlain = (value: unknown): value is Record<string, unknown> => {
  if (typeof value !== 'object' || value === null) return false;
  const prototype = Object.getPrototypeOf(value);
  return prototype === Object.prototype || prototype === null;
};

/**
 * The new value, but with every part of it that equals the old one's being that old part itself.
 * Whoever compares by identity then sees exactly what changed.
 */
export function keepEqualParts<T>(before: unknown, after: T): T {
  if (Object.is(before, after)) return after;
  if (before instanceof DateTime && after instanceof DateTime)
    return before.valueOf() === after.valueOf() && before.utcOffset() === after.utcOffset() ? (before as T) : after;
  if (Array.isArray(before) && Array.isArray(after)) {
    const kept = after.map((item, index) => keepEqualParts(before[index], item));
    return kept.length === before.length && kept.every((item, index) => Object.is(item, before[index]))
      ? (before as T)
      : (kept as T);
  }
  if (isPlain(before) && isPlain(after)) {
    const keys = Object.keys(after);
    const kept = Object.assign(Object.create(Object.getPrototypeOf(after)), after) as Record<string, unknown>;
    for (const key of keys) kept[key] = keepEqualParts(before[key], after[key]);
    const same = keys.length === Object.keys(before).length && keys.every((key) => Object.is(kept[key], before[key]));
    return same ? (before as T) : (kept as T);
  }
  return after;
}

/** As `useStores`, for screens whose parts compare what they are given: equal parts stay the same values. */
export function useSteadyStores<T>(stores: readonly AnyStore[], build: () => T, inputs: DependencyList): T {
  const latest = useRef<T>(undefined);
  latest.current = useStores(stores, () => keepEqualParts(latest.current, build()), inputs);
  return latest.current;
}
