import type { PassportCity } from '@/core/places/records';
import type { PlaceCityGroup, SeenCity } from '@/core/places/summaries';
import { TextUtils } from '@/core/text/TextUtils';

type Seen = Pick<PlaceCityGroup, 'firstSeen' | 'lastSeen'>;

const spanOf = ({ firstSeen, lastSeen }: Seen): number => lastSeen.diff(firstSeen) / 86_400_000;

/** Returns false for a city that the user only passed through, because its map would be nearly empty. */
export const hasEnoughPlaces = (city: Seen & { places: readonly unknown[] }): boolean =>
  city.places.length >= (spanOf(city) < 1 ? 4 : 2);

/** Returns the dates, such as "Mar 3–5". If the stay was longer than a day, also returns its length, such as "3 days". */
export function describeStay(city: Seen): string[] {
  const { firstSeen, lastSeen } = city;
  const sameMonth = firstSeen.month() === lastSeen.month();
  const dates = `${firstSeen.format('MMM D')}–${lastSeen.format(sameMonth ? 'D' : 'MMM D')}`;
  return spanOf(city) > 1 ? [dates, `${Math.trunc(spanOf(city)) + 1} days`] : [dates];
}

/** Describes a single stay by its dates, and several stays by their number. */
export function describeStays(
  { firstSeen, lastSeen = firstSeen, daysSeen }: Partial<SeenCity>,
  stays: number,
): string[] {
  if (stays > 1) return daysSeen ? [`${stays} times`, `${daysSeen.length} days`] : [`${stays} times`];
  if (!stays || !firstSeen || !lastSeen) return [];
  if (firstSeen.dayKey() === lastSeen.dayKey()) return [`On ${firstSeen.format('dddd, MMMM\u00a0D\u00a0YYYY')}`];
  return [`${firstSeen.format('MMMM D')} – ${lastSeen.format('MMMM\u00a0D,\u00a0YYYY')}`];
}

export const cityWithState = ({ city = '', state }: PassportCity): string =>
  state ? `${city}, ${state.replace(' ', '\u00a0')}` : city;

/**
 * Joins the names of the first three places, but leaves out names of one or two letters. Appends `more` if there are other
 * places.
 */
export function formatTopPlaces({ topPlaces }: PassportCity, more: string): string {
  const names = (topPlaces ?? []).slice(0, 3).map(({ name }, index) => {
    if (!name || name.length <= 2) return '';
    return (index ? ' · ' : '') + TextUtils.placeNameFormat(name);
  });
  return names.join('') + ((topPlaces?.length ?? 0) > 3 ? more : '');
}
