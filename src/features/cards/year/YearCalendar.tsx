/*
 * Draws a year as twelve small months whose dots are styled by each day's value for the chosen
 * purpose. `YearCalendar` works out the days once, and on each render `pathsOf` turns every month
 * into a few SVG paths, asking `lookOf` for the style of each date.
 */
import { useState } from 'react';
import { View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { type DayRangeEntry, TextUtils } from '@/core/text/TextUtils';
import type { DateTime } from '@/core/time';
import { lazySheet } from '@/shared/styling';
import type { CardData } from '../CardProps';
import { CardText } from '../parts/CardText';
import { absoluteFromTop, CARD_SIZE, pt } from '../parts/measures';
import { type DotStyle, dotStyles } from '../range/dots';

export type CalendarPurpose = 'steps' | 'runs' | 'bikes' | 'gyms' | 'computer';

/**
 * A purpose must have a field of its name plus "Data" in `CardData`, and also an entry in
 * `dotStyles`.
 */
interface Props extends Pick<CardData, `${CalendarPurpose}Data`> {
  purpose: CalendarPurpose;
  start: DateTime;
}

const MONTH = (CARD_SIZE - 24) / 3 - 20;
/**
 * At scale 1 a dot is `MONTH / 12` wide, just less than a row's `MONTH / 11`, so dots below each
 * other don't touch.
 */
const [COLUMN, ROW, RADIUS] = [MONTH / 7, MONTH / 11, MONTH / 24];
/**
 * A month of 31 days that starts on a Saturday takes 6 + 31 = 37 cells, which need a sixth row.
 */
const WEEKS = 6;

/**
 * Returns a month's dots as SVG paths, Sunday first. Dots of the same style share a path, because a separate view for each
 * day of a year renders too slowly.
 */
function pathsOf(days: readonly DayRangeEntry[], lookOf: (date: string) => DotStyle) {
  const paths = new Map<string, { fill: string; opacity: number; d: string }>();
  const blanks = days[0]?.moment.day() ?? 0;
  days.forEach(({ date }, index) => {
    const look = lookOf(date);
    // Steps of 0.05 let similar days share a path: 0.83 and 0.86 both become 0.85.
    const opacity = Math.round(look.opacity * 20) / 20;
    const key = `${look.color} ${opacity}`;
    const cell = blanks + index;
    // Cell 8 is in column 1 and row 1, so its center is at 1.5 columns and 1.5 rows.
    const [x, y, r] = [((cell % 7) + 0.5) * COLUMN, (Math.floor(cell / 7) + 0.5) * ROW, RADIUS * look.scale];
    // Two half circles, since an SVG arc that ends where it starts draws nothing.
    const dot = `M${x - r} ${y}a${r} ${r} 0 1 0 ${2 * r} 0a${r} ${r} 0 1 0 ${-2 * r} 0`;
    paths.set(key, { fill: look.color, opacity, d: (paths.get(key)?.d ?? '') + dot });
  });
  return [...paths];
}

/** Twelve months in which every day is a dot. */
export function YearCalendar({ purpose, start, ...data }: Props) {
  // Kept from the first render, so another year needs a new mount.
  const [months] = useState(() =>
    Array.from({ length: 12 }, (_, index) => {
      // Only the month is replaced, so `start` should be the first day of a month.
      const first = start.set('month', index);
      return { name: first.format('MMMM').toUpperCase(), days: TextUtils.getDayRange(first, first.endOf('month')) };
    }),
  );
  const lookOf = (date: string) =>
    purpose === 'computer'
      ? dotStyles.computer(data.computerData?.[date])
      : dotStyles[purpose](data[`${purpose}Data`]?.[date] ?? 0);
  return (
    <View style={styles.year}>
      {months.map(({ name, days }) => (
        <View key={name} style={styles.month}>
          <CardText color="#7f97a3" flat style={styles.name}>
            {name}
          </CardText>
          <Svg width={MONTH} height={WEEKS * ROW}>
            {pathsOf(days, lookOf).map(([key, path]) => (
              <Path key={key} {...path} />
            ))}
          </Svg>
        </View>
      ))}
    </View>
  );
}

const styles = lazySheet({
  year: { ...absoluteFromTop(pt(80), CARD_SIZE - pt(88), 12), flexDirection: 'row', flexWrap: 'wrap' },
  month: { width: '33.33%', height: '25%', alignItems: 'center' },
  name: { fontSize: 8, lineHeight: 13, letterSpacing: 1.5 },
});
