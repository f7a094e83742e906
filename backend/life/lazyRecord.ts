/** Creates an object whose fields are computed when they are first read, and then kept. */
export function lazyRecord<T extends object>(members: { [Name in keyof T]: () => T[Name] }): T {
  const record = {} as T;
  for (const name of Object.keys(members) as (keyof T)[])
    Object.defineProperty(record, name, {
      configurable: true,
      enumerable: true,
      get() {
        const value = members[name]();
        Object.defineProperty(record, name, { value, enumerable: true });
        return value;
      },
    });
  return record;
}
