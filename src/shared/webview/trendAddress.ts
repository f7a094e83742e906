import { ApiClient, path } from '@/core/api';
import { type DateTime, now } from '@/core/time';

interface Trend {
  username: string | null | undefined;
  days: number;
  /** The first day; without it, `days` days before today. */
  start?: DateTime;
  /** What is drawn ("sleep", "rhr", "calories" …), and switches of the page such as `unlabeled: 'true'`. */
  query: { type: string } & Record<string, string>;
}

/** Returns the URL of the website's small chart of one measure over some days; empty without a username. */
export function trendAddress({ username, days, start = now().subtract(days, 'days'), query }: Trend): string {
  const page = path`${username}/trend_webview/`;
  const pairs = Object.entries(query).map(([key, value]) => `${key}=${encodeURIComponent(value)}`);
  return page && `${ApiClient.getWebviewBase()}${page}${start.format('YYYY/MM/DD')}/${days}/?${pairs.join('&')}`;
}
