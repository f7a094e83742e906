import { ApiClient, path, type Query } from '@/core/api';
import { DateTime } from '@/core/time';

/** The day whose canned data the demo account has on the website. */
export const DEMO_DAY = DateTime.local(2019, 9, 4);

/** How the website's addresses name a day. */
export const daySegment = (day: DateTime): string => day.format('YYYY/MM/DD');

/** A chart that the website draws of somebody's day. Nothing without a name to ask for. */
export function chartAddress(
  username: string | undefined,
  chart: 'productivity_webview' | 'heartday_webview',
  days: string,
  query: Query,
): string | undefined {
  const owner = path`${username}/`;
  return owner ? ApiClient.quorvelUri(`${owner}${chart}/${days}/`, query) : undefined;
}
