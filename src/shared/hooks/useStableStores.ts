import { type DependencyList, useRef } from 'react';
import { type AnyStore, useStores } from '@/core/flux';
import { DateTime } from '@/core/time';

const isPlain = (value: unknown): value is Record<string, unknown> => {
  if (typeof value !== 'object' || value === null) return false;
  const prototype = Object.getPrototypeOf(value);
  return prototype === Object.prototype || prototype === null;
};

/**
 * Structural sharing: returns the new state, but reuses every part of the old one that is deeply equal, so that `memo`
 * works. All other parts are copied. Otherwise, a record that a store mutates later would be compared with itself, and its
 * change would be missed. An object that refers back to one of its `ancestors` is not copied, since that would never end.
 */
function reuseEqualParts<T>(before: unknown, after: T, ancestors: unknown[] = []): T {
  if (typeof after !== 'object' || ancestors.includes(after)) return after;
  if (after instanceof DateTime) {
    const same =
      before instanceof DateTime && before.valueOf() === after.valueOf() && before.utcOffset() === after.utcOffset();
    return same ? (before as T) : after;
  }
  if (Array.isArray(after)) {
    const old: unknown[] = Array.isArray(before) ? before : [];
    ancestors.push(after);
    const copy = after.map((item, index) => reuseEqualParts(old[index], item, ancestors));
    ancestors.pop();
    const same =
      old === before && copy.length === old.length && copy.every((item, index) => Object.is(item, old[index]));
    return (same ? before : copy) as T;
  }
  if (isPlain(after)) {
    const old = isPlain(before) ? before : {};
    const keys = Object.keys(after);
    const copy: Record<string, unknown> = Object.create(Object.getPrototypeOf(after));
    ancestors.push(after);
    for (const key of keys) copy[key] = reuseEqualParts(old[key], after[key], ancestors);
    ancestors.pop();
    const same =
      old === before && keys.length === Object.keys(old).length && keys.every((key) => Object.is(copy[key], old[key]));
    return (same ? before : copy) as T;
  }
  return after;
}

/** Like `useStores`, for screens with memoized components: parts of the state that are equal keep their identity. */
export function useStableStores<T>(stores: readonly AnyStore[], build: () => T, inputs: DependencyList): T {
  const latest = useRef<T>(undefined);
  latest.current = useStores(stores, () => reuseEqualParts(latest.current, build()), inputs);
  return latest.current;
}
