import { ApiClient, path } from '@/core/api';
import type { DateTime } from '@/core/time';
import { getWebViewUrl as addressOf } from '../addresses/getWebViewUrl';
import type { CardProps } from '../CardProps';
import { mapColor } from './palette';

/** Returns the URL of a map or chart, for this card or for one of its items. */
export function getWebViewUrl(card: CardProps, name: string, item?: { id?: string }): string {
  const { viewer, date, satellite, days } = card;
  const subject = item?.id ? item : card.item;
  return addressOf(name, viewer, date, subject, satellite, mapColor(card), days?.length || 1);
}

type Chart = 'productivity' | 'heartday' | 'weight' | 'mindmap';

/**
 * Returns the URL of one of the viewer's charts. Leave `day` out for a chart that always ends today. `rest` is appended to
 * the path.
 */
export function chartUrl({ viewer }: CardProps, chart: Chart, day: DateTime | undefined, rest = ''): string {
  if (!viewer.username) return '';
  const below = day ? day.format('YYYY/MM/DD/') : '';
  return `${ApiClient.getWebviewBase()}${path`${viewer.username}/`}${chart}_webview/${below}${rest}`;
}

/** The heart rate during a workout. */
export const workoutHeartUrl = ({ id }: { id?: string }, query = '?base=dark'): string =>
  id ? `${ApiClient.getWebviewBase()}${path`heartsport_webview/${id}/`}${query}` : '';
