import type { AppUse } from './records';

/** A day's apps come as a list, or as a map from their names to seconds. */
export type ReceivedAppUse = readonly AppUse[] | Record<string, number>;

const wholeSeconds = ({ seconds }: AppUse): number => Math.trunc(seconds);

/** Sorts by duration, longest first. Of apps with the same duration, the last one comes first. */
export const longestFirst = (apps: readonly AppUse[]): AppUse[] =>
  [...apps].sort((a, b) => wholeSeconds(a) - wholeSeconds(b)).reverse();

/**
 * Returns the apps as a list, in the order of the response, whether `received` is a list or a map. A map contains no
 * productivity, so its apps get `level`.
 */
export const readApps = (received: ReceivedAppUse | null | undefined, level = 0): AppUse[] =>
  Array.isArray(received)
    ? received.map(({ activity, seconds, productivity }: AppUse) => ({ activity, seconds, productivity }))
    : Object.entries(received ?? {}).map(([activity, seconds]) => ({ activity, seconds, productivity: level }));

/** Returns one entry for each app, with the sum of its whole seconds. */
export function sumApps(apps: readonly AppUse[]): AppUse[] {
  const byName = new Map<string, AppUse>();
  for (const app of apps) {
    const { activity, productivity } = app;
    const seconds = (byName.get(activity)?.seconds ?? 0) + wholeSeconds(app);
    byName.set(activity, { activity, seconds, productivity: byName.get(activity)?.productivity ?? productivity });
  }
  return [...byName.values()];
}
