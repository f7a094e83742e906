import { kinds, type LinkOptions } from './kinds';

/** Steps in a path, and never anybody's id or name. */
const isStep = (segment: string) => segment === '.' || segment === '..';

/** The kind of an in-app link and what follows it: "quorvel://run/2026-01-31/12" or "/run/2026-01-31/12". */
function partsOf(link: string): [kind: string, segments: string[]] {
  const [kind = '', ...segments] = link.replace('quorvel://', '/').replace(/^\//, '').split('/');
  return [kind, segments.map((segment) => (isStep(segment) ? '' : segment))];
}

/** Opens what an in-app link names, or nothing. */
export function openUrlWithParams(link: string, options: LinkOptions): void {
  const [kind, segments] = partsOf(link);
  const open = kinds.get(kind);
  if (!open) {
    console.log('invalid params for notifications', link);
    return;
  }
  console.log('NotificationUrlUtils > Opening route');
  open(segments, options);
}
