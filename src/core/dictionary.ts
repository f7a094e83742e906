export type Dictionary<T> = Record<string, T>;

/**
 * A map from texts to records whose keys come from outside: read and write it like any object.
 * Nothing is inherited, so "constructor" is absent until somebody files it, and "__proto__" is a key like others.
 */
export const dictionary = <T>(): Dictionary<T> => Object.create(null) as Dictionary<T>;
