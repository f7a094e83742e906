/**
 * Returns the key of a stack entry. The same route with the same parameters has the same key, so opening it again goes back
 * to that entry. Parameters that are plain objects all become the same text, so entries that differ only in them share a
 * key.
 */
export function buildRouteKey(route: string, params?: object): string {
  return `${route}-${Object.values(params ?? {})
    .map((value) => String(value ?? ''))
    .join('-')}`;
}
