/**
 * Returns the key of a stack entry. The same route with the same parameters has the same key, so opening it again goes back
 * to that entry. All plain objects become the same text here, so they never lead to a new entry.
 */
export function navigationKey(route: string, params?: object): string {
  return `${route}-${Object.values(params ?? {})
    .map((value) => String(value ?? ''))
    .join('-')}`;
}
