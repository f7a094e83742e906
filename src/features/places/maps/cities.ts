import type { PassportCity } from '@/core/places/records';
import type { PlaceCityGroup, SeenCity } from '@/core/places/summaries';
import { TextUtils } from '@/core/text/TextUtils';

type Seen = Pick<PlaceCityGroup, 'firstSeen' | 'lastSeen'>;

const spanOf = ({ firstSeen, lastSeen }: Seen): number => lastSeen.diff(firstSeen) / 86_400_000;

/** A city that was only passed through has nothing to show. */
export const isWorthAButton = (city: Seen & { places: readonly unknown[] }): boolean =>
  city.places.length >= (spanOf(city) < 1 ? 4 : 2);

/** "Mar 3–5", and "3 days" for more than one. */
export function describeStay(city: Seen): string[] {
  const { firstSeen, lastSeen } = city;
  const sameMonth = firstSeen.month() === lastSeen.month();
  const dates = `${firstSeen.format('MMM D')}–${lastSeen.format(sameMonth ? 'D' : 'MMM D')}`;
  return spanOf(city) > 1 ? [dates, `${Math.trunc(spanOf(city)) + 1} days`] : [dates];
}

/** The dates of a single stay; of several, how many they were. */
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

/** The first three names that say something; `more` follows where there are others. */
export function topPlacesLine({ topPlaces }: PassportCity, more: string): string {
  const names = (topPlaces ?? []).slice(0, 3).map(({ name }, index) => {
    if (!name || name.length <= 2) return '';
    return (index ? ' · ' : '') + TextUtils.placeNameFormat(name);
  });
  return names.join('') + ((topPlaces?.length ?? 0) > 3 ? more : '');
}
