export type Query = Record<string, string | number | boolean | null | undefined>;

/** Text that was cut off may end in half of an emoji, which can't be encoded. It is sent as the replacement character. */
export const encode = (text: string): string => encodeURIComponent(text.replace(/[\uD800-\uDFFF]/gu, '\uFFFD'));

/**
 * A tag for template literals that builds the path of a request and percent-encodes its variables. Ids may come from links
 * and from other users, and the requests carry the token. A variable that is missing, empty, "." or ".." would lead to
 * another URL: the path is then empty, and nothing is sent.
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

/** Returns "a=1&b=2", encoded. Leaves out null and undefined. */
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
