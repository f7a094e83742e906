export type Query = Record<string, string | number | boolean | null | undefined>;

/** Half of an emoji, as a cut-off text may end in, cannot be encoded: it goes as the replacement character. */
export const encode = (text: string): string => encodeURIComponent(text.replace(/[\uD800-\uDFFF]/gu, '\uFFFD'));

/**
 * Writes the path of a request: `path` followed by a template whose variables are percent-encoded.
 * Ids come from links and from other people too, and the requests carry the token. A variable that is
 * missing, empty, "." or ".." would lead somewhere else: the path is then empty, and nothing is sent.
 */
export function path(texts: TemplateStringsArray, ...variables: (string | number | null | undefined)[]): string {
  let address = texts[0] ?? '';
  for (const [i, variable] of variables.entries()) {
    const segment = String(variable ?? '');
    if (segment === '' || segment === '.' || segment === '..') return '';
    address += encode(segment) + (texts[i + 1] ?? '');
  }
  return address;
}

/** "a=1&b=2", encoded; what has no value stays out. */
export function toQueryString(query: Query | null | undefined): string {
  return Object.entries(query ?? {})
    .filter(([, value]) => value !== undefined && value !== null)
    .map(([key, value]) => `${encode(key)}=${encode(String(value))}`)
    .join('&');
}

export function buildUrl(base: string, path: string, query?: Query | null): string {
  const joined = base + path;
  const text = toQueryString(query);
  return `${joined}${joined.endsWith('/') ? '' : '/'}${text ? `?${text}` : ''}`;
}
