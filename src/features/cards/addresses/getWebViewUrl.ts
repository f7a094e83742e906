import { ApiClient, path } from '@/core/api';
import { createLookupTable } from '@/core/text/tables/lookupTable';
import type { DateTime } from '@/core/time';
import type { User } from '@/core/user/records';
import { type MapWebPage, mapWebPages } from './mapWebPages';
import { defaultWorkoutWebPage, workoutWebPages } from './workoutWebPages';

/** Charts of the days that a card covers. */
const charts = createLookupTable<readonly [page: string, type: string]>({
  glucose_week: ['blood_webview', 'glucose'],
  ketones_week: ['blood_webview', 'ketone'],
  hrv_trend: ['trend_webview', 'hrv'],
  rhr_trend: ['trend_webview', 'rhr'],
  steps_trend: ['trend_webview', 'steps'],
});

function daysBelow(date: DateTime, span: MapWebPage['span'], days: number): string {
  switch (span) {
    case 'day':
      return date.format('YYYY/MM/DD/');
    case 'days':
      return `${date.format('YYYY/MM/DD')}/${days}/`;
    case 'year':
      return `${date.format('YYYY')}/01/01/365/`;
    case 'autumn':
      return `${date.format('YYYY')}/09/01/120/`;
  }
}

/**
 * Replaces the no-break spaces in the name of a city, of which there are two at most. The website only finds names with
 * normal spaces.
 */
const cityOf = (name = ''): string => path`${name.replace('\u00A0', ' ').replace('\u00A0', ' ')}`;

/**
 * Returns the URL of the web page with a card's map or chart, or an empty text if there is none. `kind` is the card's
 * layout or one of the pictures on it. `item` is a workout, or a city whose name is its `id`.
 */
export function getWebViewUrl(
  kind: string,
  user: Pick<User, 'username'> | null | undefined,
  date: DateTime,
  item?: { id?: string } | null,
  satellite = false,
  color?: string | null,
  days = 1,
  cluster = 0,
): string {
  const base = ApiClient.getWebviewBase();
  const person = path`${user?.username}/`;

  const map = mapWebPages.get(kind);
  if (map) {
    const city = cityOf(item?.id);
    if (!person || (kind === 'city_cluster' && !city)) return '';
    const query = typeof map.query === 'string' ? map.query : map.query({ cluster, city });
    const look = satellite ? map.photographed : map.drawn;
    return `${base}${person}map_webview/${daysBelow(date, map.span, days)}?${query}${look}`;
  }

  const chart = charts.get(kind);
  if (chart) {
    const [page, type] = chart;
    return person && `${base}${person}${page}/${daysBelow(date, 'days', days)}?type=${type}`;
  }

  const workout = path`${item?.id}/`;
  if (!workout) return '';
  const { page, query } = workoutWebPages.get(kind) ?? defaultWorkoutWebPage;
  return `${base}${page}/${workout}${query(path`${color?.replace('#', '') || 'fff'}`, satellite)}`;
}
