/**
 * Names an entry of the stack: the same route with the same values is the same entry, so opening it
 * again returns to it. Records inside the parameters all read alike and never tell two entries apart.
 */
export function navigationKey(route: string, params?: object): string {
  return `${route}-${Object.values(params ?? {})
    .map((value) => String(value ?? ''))
    .join('-')}`;
}
