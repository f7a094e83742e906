/*
 * Draws one card from values that are already computed: a background, an icon, and then a number
 * with units, a list of visits or a note that there is no data. The `long` flag chooses the list
 * instead of the number, and a different background. At the right, a past day gets an arrow and a
 * current one the age of its value. The card is memoised with its own comparison, so a new prop
 * that can change alone has to be added there too.
 */
import { memo } from 'react';
import { Text, View } from 'react-native';
import type { Visit } from '@/core/places/records';
import { TextUtils } from '@/core/text/TextUtils';
import type { DateTime } from '@/core/time';
import type { PictureName } from '@/pictures';
import { Picture } from '@/shared/picture';
import { TimeAgo } from '@/shared/ticking';
import type { Tint } from '../../productivity/getProductivityTint';
import { cardStyles as styles } from './styles';

export interface TintedDayCardProps {
  tint: Tint;
  /**
   * `brain` and `brainsleep` are handled in `iconOf`. Other keys are looked up by
   * `TextUtils.getIconImage`.
   */
  icon: string;
  /** The big number. */
  title?: string;
  units?: string;
  /** The kind of the day's workout, which the card shows after the number of steps: "8,000 + RUN". */
  extra?: 'RUN' | 'RIDE' | 'GYM' | 'YOGA';
  /**
   * A further number after a plus sign, such as mindful minutes beside the hours of sleep.
   */
  secondTitle?: string;
  secondUnits?: string;
  /** The card has no value. */
  empty?: boolean;
  /** When the value was measured. */
  latest?: DateTime;
  /** The day is over, so the card doesn't say when its value was measured. */
  old?: boolean;
  /** The last card of the stack, which is fully visible because no other card covers it. */
  long?: boolean;
  /** The latest first. */
  visits?: readonly Visit[];
}

/**
 * A `long` card ignores its tint and uses its own picture. The `Record` type makes the compiler
 * demand a picture for every new tint.
 */
const GROUNDS: Record<Tint, PictureName> = {
  green: 'cards/card_green.png',
  yellow: 'cards/card_yellow.png',
  orange: 'cards/card_orange.png',
  red: 'cards/card_red.png',
  dark: 'cards/card_dark.png',
};

const BRAIN_AND_SLEEP: PictureName = 'icons/icon_brainsleep.png';
const BRAIN_AND_COMPUTER: PictureName = 'icons/icon_braincomputer.png';

function iconOf(icon: string): PictureName {
  if (icon === 'brain') return BRAIN_AND_COMPUTER;
  return icon === 'brainsleep' ? BRAIN_AND_SLEEP : TextUtils.getIconImage(icon);
}

/**
 * Skips re-renders while the card's value stays the same. Changes in other props appear together with the next new value.
 */
function isSame(before: TintedDayCardProps, after: TintedDayCardProps): boolean {
  // `had` is the array itself, so an empty list counts as present, and this check only notices a
  // list that was absent before. Other changes of the visits show through `latest`, which
  // `locationsCard` takes from the first visit. Times are compared by value, because two objects
  // for the same moment are not identical.
  const [had, has] = [before.visits, after.visits?.length];
  return (
    before.tint === after.tint &&
    before.title === after.title &&
    before.latest?.valueOf() === after.latest?.valueOf() &&
    before.icon === after.icon &&
    !(!had && has)
  );
}

export const TintedDayCard = memo(function TintedDayCard(props: TintedDayCardProps) {
  const { tint, icon, empty, extra, long } = props;
  // A workout without a step count still has something to show, so it doesn't count as nothing.
  const nothing = empty && !extra;
  return (
    <View style={[styles.card, long && styles.longCard]}>
      <Picture
        name={long ? 'cards/card_dark_bottom.png' : GROUNDS[tint]}
        style={[styles.ground, long && styles.longGround]}
      />
      <View style={styles.content}>
        <Picture name={iconOf(icon)} tint="#ffffff" style={styles.icon} />
        {nothing && <Text style={styles.nothing}>No data yet</Text>}
        {!nothing && (long ? <Visits {...props} /> : <Value {...props} />)}
        {!nothing && <Aside {...props} />}
      </View>
    </View>
  );
}, isSame);

/**
 * Stands in for the number when there is a workout but no steps. `YOGA` adds no text in that case.
 */
const CAPTIONS = { RIDE: 'Bike Ride', RUN: 'Went running', GYM: 'Workout', YOGA: undefined };

/**
 * Units of more than six characters get smaller type: "BPM" stays large, while "hours online" with
 * its twelve characters shrinks.
 */
function Value({ title, units = '', extra, empty, secondTitle, secondUnits }: TintedDayCardProps) {
  return (
    <View style={styles.values}>
      {!empty && <Text style={styles.title}>{title}</Text>}
      {extra && empty && CAPTIONS[extra] && <Text style={styles.caption}>{CAPTIONS[extra]}</Text>}
      {extra && !empty && <Text style={styles.units}>+ {extra}</Text>}
      {!extra && <Text style={[styles.units, units.length > 6 && styles.longUnits]}>{units.toUpperCase()}</Text>}
      {secondTitle && (
        <View style={styles.second}>
          <Text style={styles.units}>+</Text>
          <Text style={styles.title}>{secondTitle}</Text>
          <Text style={[styles.units, styles.longUnits]}>{secondUnits}</Text>
        </View>
      )}
    </View>
  );
}

function Visits({ visits = [] }: TintedDayCardProps) {
  // Among more than three visits, those without a name are dropped. Shorter lists keep them as
  // "Unidentified". Filtering comes before the cut to six, so nameless visits don't use up lines.
  const named = visits.length > 3 ? visits.filter(({ name }) => name?.trim()) : visits;
  return (
    <View style={styles.visits}>
      {named.slice(0, 6).map(({ id, name }) => (
        <Text key={id} numberOfLines={1} style={styles.visit}>
          {name?.trim() || 'Unidentified'}
        </Text>
      ))}
    </View>
  );
}

function Aside({ old, latest, secondTitle, long, visits }: TintedDayCardProps) {
  if (old) return <Picture name="arrows/arrow_white.png" style={styles.arrow} />;
  // The age is left out beside a second number, which shares the same row.
  if (!latest || secondTitle) return null;
  const how = visits?.[0]?.service === 'foursquare' ? 'checked in' : 'synced';
  return (
    <View style={[styles.aside, long && styles.longAside]}>
      <Text style={styles.asideText}>{long ? `Last ${how}` : 'Last measured'}</Text>
      <Text style={styles.asideTime}>
        <TimeAgo time={latest} />
      </Text>
    </View>
  );
}
