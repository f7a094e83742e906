export type Query = Record<string, string | number | boolean | null | undefined>;

/**
 * Writes the path of a request: `path` followed by a template whose variables are percent-encoded.
 * Ids come from links and from other people too, and the requests carry the token. A variable that is
 * empty, "." or ".." would lead somewhere else: the path is then empty, and the client sends nothing.
 */
export function path(texts: TemplateStringsArray, ...variables: (string | number)[]): string {
  let address = texts[0] ?? '';
  for (const [i, variable] of variables.entries()) {
    const segment = String(variable ?? '');
    if (segment === '' || segment === '.' || segment === '..') return '';
    address += encodeURIComponent(segment) + (texts[i + 1] ?? '');
  }
  return address;
}

/** "a=1&b=2", encoded; what has no value stays out. */
export function queryText(query: Query | null | undefined): string {
  return Object.entries(query ?? {})
    .filter(([, value]) => value !== undefined && value !== null)
    .map(([key, value]) => `${encodeURIComponent(key)}=${encodeURIComponent(String(value))}`)
    .join('&');
}

export function addressOf(base: string, path: string, query?: Query | null): string {
  const joined = base + path;
  const text = queryText(query);
  return `${joined}${joined.endsWith('/') ? '' : '/'}${text ? `?${text}` : ''}`;
}
