/** Keys come from the back end and from screens, so anything may arrive. */
export type Key = string | null | undefined;
export type Table<Value> = ReadonlyMap<Key, Value>;

export const table = <Value>(rows: Record<string, Value>): Table<Value> => new Map(Object.entries(rows));

/** For values that many keys share: written by value, looked up by key. */
export const sharedTable = <Value extends string>(rows: { [V in Value]?: readonly string[] }): Table<Value> =>
  new Map(
    Object.entries<readonly string[] | undefined>(rows).flatMap(([value, keys]) =>
      (keys ?? []).map((key) => [key, value as Value]),
    ),
  );
