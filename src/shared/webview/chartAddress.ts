import { ApiClient, path, type Query } from '@/core/api';
import { DateTime } from '@/core/time';

/** The day of the canned data that the website has for the demo account. */
export const DEMO_DAY = DateTime.local(2019, 9, 4);

/** Formats a day for the website's URLs. */
export const formatDayForUrl = (day: DateTime): string => day.format('YYYY/MM/DD');

/** Returns the URL of a chart of a user's day on the website, or nothing without a username. */
export function chartAddress(
  username: string | undefined,
  chart: 'productivity_webview' | 'heartday_webview',
  days: string,
  query: Query,
): string | undefined {
  const owner = path`${username}/`;
  return owner ? ApiClient.quorvelUri(`${owner}${chart}/${days}/`, query) : undefined;
}
