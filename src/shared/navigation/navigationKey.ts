/**
 * Names an entry of the stack: the same route with the same values is the same entry, so opening it
 * again returns to it. All plain objects turn into the same text here, so they never make a new entry.
 */
export function navigationKey(route: string, params?: object): string {
  return `${route}-${Object.values(params ?? {})
    .map((value) => String(value ?? ''))
    .join('-')}`;
}
