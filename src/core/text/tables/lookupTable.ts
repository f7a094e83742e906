/** Keys come from the back end and from screens, so any value may occur. */
export type LookupKey = string | null | undefined;
export type LookupTable<Value> = ReadonlyMap<LookupKey, Value>;

export const createLookupTable = <Value>(rows: Record<string, Value>): LookupTable<Value> =>
  new Map(Object.entries(rows));

/** For values that many keys share: takes the keys of each value, and returns a map from key to value. */
export const invertToLookupTable = <Value extends string>(
  rows: { [V in Value]?: readonly string[] },
): LookupTable<Value> =>
  new Map(
    Object.entries<readonly string[] | undefined>(rows).flatMap(([value, keys]) =>
      (keys ?? []).map((key) => [key, value as Value]),
    ),
  );
