import { type DependencyList, useRef } from 'react';
import { type AnyStore, useStores } from '@/core/flux';
import { DateTime } from '@/core/time';

const isPlain = (value: unknown): value is Record<string, unknown> => {
  if (typeof value !== 'object' || value === null) return false;
  const prototype = Object.getPrototypeOf(value);
  return prototype === Object.prototype || prototype === null;
};

/**
 * The new value, but with every part of it that equals the old one's being that old part itself: whoever
 * compares by identity then sees exactly what changed. All other parts are copies, because stores go on
 * changing the records that they hold, and a record always equals itself. Only where a record points
 * back at one that it lies `within` is that one left as it is: copying it would never end.
 */
function keepEqualParts<T>(before: unknown, after: T, within: unknown[] = []): T {
  if (typeof after !== 'object' || within.includes(after)) return after;
  if (after instanceof DateTime) {
    const same =
      before instanceof DateTime && before.valueOf() === after.valueOf() && before.utcOffset() === after.utcOffset();
    return same ? (before as T) : after;
  }
  if (Array.isArray(after)) {
    const old: unknown[] = Array.isArray(before) ? before : [];
    within.push(after);
    const kept = after.map((item, index) => keepEqualParts(old[index], item, within));
    within.pop();
    const same =
      old === before && kept.length === old.length && kept.every((item, index) => Object.is(item, old[index]));
    return (same ? before : kept) as T;
  }
  if (isPlain(after)) {
    const old = isPlain(before) ? before : {};
    const keys = Object.keys(after);
    const kept: Record<string, unknown> = Object.create(Object.getPrototypeOf(after));
    within.push(after);
    for (const key of keys) kept[key] = keepEqualParts(old[key], after[key], within);
    within.pop();
    const same =
      old === before && keys.length === Object.keys(old).length && keys.every((key) => Object.is(kept[key], old[key]));
    return (same ? before : kept) as T;
  }
  return after;
}

/** As `useStores`, for screens whose parts compare what they are given: equal parts stay the same values. */
export function useStableStores<T>(stores: readonly AnyStore[], build: () => T, inputs: DependencyList): T {
  const latest = useRef<T>(undefined);
  latest.current = useStores(stores, () => keepEqualParts(latest.current, build()), inputs);
  return latest.current;
}
