/*
 * Draws the places of a day, either as a timeline of visits or on a map. The timeline merges
 * repeated visits, then gives each remaining one an icon, a name and, where it fits the date, a
 * start time. The map layouts come from `placeMaps`, and `placeLayouts` combines their drawings
 * and web pages with the two foregrounds defined here.
 */
import { View } from 'react-native';
import type { Visit } from '@/core/places/records';
import { HOME_ICON } from '@/core/places/visitIcon';
import { circle, lazySheet, paleBlue } from '@/shared/styling';
import type { Card, LayoutGroup } from '../layoutGroup';
import { CardText } from '../parts/CardText';
import { absoluteFromTop, CARD_SIZE, MARGIN, pt, row } from '../parts/measures';
import { MapOverlay, placeMaps, VenueIcon } from '../parts/placeMaps';
import { placeNameOf } from '../texts/figures';
import { NoPlaces } from './emptyStates';

/** Keeps only the first of consecutive visits with the same name: they are one stay that was recorded in parts. */
export const dedupeContiguous = <Named extends { name?: string }>(list: readonly Named[]): Named[] =>
  list.filter((entry, index) => index === 0 || placeNameOf(entry) !== placeNameOf(list[index - 1]));

/**
 * Looks for an icon from the most specific source to the least: the first category's, then the
 * visit's own. An empty prefix counts as missing. If both are missing, "Work" gets no icon and its
 * disc stays empty, while other visits get `HOME_ICON`.
 */
function iconOf({ name, categories, categoryIconPrefix }: Visit): string | undefined {
  if (name === 'Home') return HOME_ICON;
  return categories?.[0]?.iconPrefix || categoryIconPrefix || (name === 'Work' ? undefined : HOME_ICON);
}

function Timeline({ visits = [], date }: Card) {
  // Home, Home, Work, Home becomes Home, Work, Home. The first visit of a run is the one kept, so
  // the time shown is when the stay began.
  return (
    <View style={styles.timeline}>
      {dedupeContiguous(visits).map((visit) => {
        const [name, icon] = [placeNameOf(visit), iconOf(visit)];
        // More than five recorded visits, counted before merging, make all names small. Otherwise
        // a name of 16 characters or more gets size 15 and a shorter one 18. A visit that began on
        // the previous day shows no time, since it would read as a time on this day.
        return (
          <View key={visit.id} style={styles.visit}>
            <View style={styles.disc}>{icon && <VenueIcon prefix={icon} />}</View>
            <View style={styles.names}>
              <CardText
                kind="heading"
                size={visits.length > 5 ? 13.5 : name.length > 15 ? 15 : 18}
                quiet={!name}
                lines={1}
              >
                {name || 'Unknown place'}
              </CardText>
              {visit.categoryName ? (
                <CardText kind="note" size={10}>
                  {visit.categoryName}
                </CardText>
              ) : null}
            </View>
            {visit.startTime.dayKey() === date.dayKey() && (
              <CardText kind="note" size={12}>
                {visit.startTime.format('LT')}
              </CardText>
            )}
          </View>
        );
      })}
    </View>
  );
}

const maps = placeMaps(['map1', 'map2', 'map3', 'map3_global', 'map3_tighten']);

/** Needs an empty state, because today's and yesterday's cards offer this map even before there are any places. */
function SimpleMap(card: Card) {
  return card.visits?.length ? <MapOverlay {...card} /> : <NoPlaces />;
}

/**
 * `map1` has to come after the spread, because the later key wins and puts `SimpleMap` in place of
 * a `map1` drawing from `placeMaps`.
 */
export const placeLayouts: LayoutGroup<'places'> = {
  drawings: { timeline: { Foreground: Timeline }, ...maps.drawings, map1: { Foreground: SimpleMap } },
  pages: maps.pages,
};

const styles = lazySheet({
  timeline: { ...absoluteFromTop(0.04 * CARD_SIZE, 0.92 * CARD_SIZE, MARGIN, pt(70)), justifyContent: 'center' },
  visit: { ...row, flex: 1, maxHeight: pt(64), gap: pt(12) },
  disc: { ...circle(pt(34)), alignItems: 'center', justifyContent: 'center', backgroundColor: paleBlue(0.12) },
  names: { flex: 1 },
});
