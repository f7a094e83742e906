import { ApiClient, path } from '@/core/api';
import { type DateTime, now } from '@/core/time';

interface Trend {
  username: string | null | undefined;
  days: number;
  /** The first day. Defaults to `days` days before today. */
  start?: DateTime;
  /**
   * `type` is the measure that the chart shows ("sleep", "rhr", "calories" …). Other entries are options of the page, such
   * as `unlabeled: 'true'`.
   */
  query: { type: string } & Record<string, string>;
}

/** Returns the URL of the website's small chart of one measure over some days; empty without a username. */
export function trendAddress({ username, days, start = now().subtract(days, 'days'), query }: Trend): string {
  const page = path`${username}/trend_webview/`;
  const pairs = Object.entries(query).map(([key, value]) => `${key}=${encodeURIComponent(value)}`);
  return page && `${ApiClient.getWebviewBase()}${page}${start.format('YYYY/MM/DD')}/${days}/?${pairs.join('&')}`;
}
