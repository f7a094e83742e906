export type Dictionary<T> = Record<string, T>;

/**
 * An object whose keys come from outside the app. It inherits nothing, so "constructor" is undefined until it is set, and
 * "__proto__" is a key like any other.
 */
export const createDictionary = <T>(): Dictionary<T> => Object.create(null) as Dictionary<T>;
