import type { DateTime } from '@/core/time';
import type { User } from '@/core/user/records';

/** What a card shows and how, such as "map1" or "steps2". It may come from a link, so it can be any text. */
export type Layout = string | null | undefined;

const isOneOf = (...groups: readonly (readonly string[])[]) => {
  const known: ReadonlySet<Layout> = new Set(groups.flat());
  return (layout: Layout): boolean => known.has(layout);
};

/**
 * Maps with two variants: "_global" zooms out, and "_tighten" zooms in. `ZOOMED` contains the variants that are zoomed out.
 */
const ADJUSTABLE = ['steps2', 'map3', 'map3_week', 'map3_month', 'map2_month', 'map1_month'];
const ZOOMED = ADJUSTABLE.map((layout) => `${layout}_global`);
const TIGHTENED = ADJUSTABLE.map((layout) => `${layout}_tighten`);

export const isZoomableLayout = isOneOf(ADJUSTABLE, ZOOMED);
export const isZoomedLayout = isOneOf(ZOOMED);
export const isTightenableLayout = isOneOf(ADJUSTABLE, TIGHTENED);
export const isTightenedLayout = isOneOf(TIGHTENED);

export const isMapLayout = isOneOf(
  [...ADJUSTABLE, ...ZOOMED, ...TIGHTENED],
  ['map1', 'map2', 'map1_week', 'map2_week', 'map4_week', 'map4_month', 'steps_month'],
  ['running_map', 'cycling_map', 'runmap', 'bikemap', 'timesince_run', 'timesince_bike'],
  Array.from({ length: 10 }, (_, index) => `places_cluster_${index + 1}`),
);

export const isPhotoLayout = isOneOf(
  ['steps_photo', 'gymphoto', 'computer_photo'],
  ['sport_photo1', 'sport_photo2', 'sport_photo3', 'sport_photo4'],
);

const isCorrectable = isOneOf(
  ['sleep', 'weight_latest', 'helix_weight', 'weight_week', 'bodyfat_week'],
  ['weight30', 'weight90', 'weight365', 'bodyfat30', 'bodyfat90', 'bodyfat365'],
);

/** Another user's cards are never editable. */
export const isEditable = (layout: Layout, inSportSection?: boolean, guestId?: string | null): boolean =>
  !guestId && (inSportSection || isCorrectable(layout));

/** The card that is shown first in a section. */
export function getDefaultLayoutForSection(section?: string, title?: string, period?: string): string | undefined {
  switch (period) {
    case 'week':
    case 'month':
    case 'year':
      return period;
    case 'event':
      return 'sport_stats';
    case 'day':
      return firstOfDay(section, title);
  }
}

function firstOfDay(section: string | undefined, title: string | undefined): string {
  switch (section) {
    case 'brain':
      return 'computer1';
    case 'heart':
      return title === 'today' ? 'heart_latest' : 'heart1';
    case 'core':
      return 'weight_latest';
    case 'fitness':
      return 'leaderboard';
    case 'places':
      return 'map1';
    default:
      return 'cards';
  }
}

/** The name under which a user's photo for a day, a longer period or a workout is stored. */
export const getPageSlug = (
  user: Pick<User, 'id'> | null | undefined,
  date: DateTime,
  period: string,
  sportType?: string | null,
): string => `${user?.id ?? ''}_${date.dayKey()}_${sportType ? `day_fitness${sportType}` : `${period}_fitness`}`;
