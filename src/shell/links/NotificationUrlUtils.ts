import { type LinkOptions, linkKinds } from './kinds';

/** Relative path segments, which are never a valid id or name. */
const isRelative = (segment: string) => segment === '.' || segment === '..';

/** Splits an in-app link into its kind and the segments after it: "quorvel://run/2026-01-31/12" or "/run/2026-01-31/12". */
function partsOf(link: string): [kind: string, segments: string[]] {
  const [kind = '', ...segments] = link.replace('quorvel://', '/').replace(/^\//, '').split('/');
  return [kind, segments.map((segment) => (isRelative(segment) ? '' : segment))];
}

/** Opens the screen that an in-app link names. Ignores unknown links. */
export function openUrlWithParams(link: string, options: LinkOptions): void {
  const [kind, segments] = partsOf(link);
  const open = linkKinds.get(kind);
  if (!open) {
    console.log('invalid params for notifications', link);
    return;
  }
  console.log('NotificationUrlUtils > Opening route');
  open(segments, options);
}
