/*
 * Renders the exercise section: a list of workout types with their totals, the time since the last
 * workout of one type, and a calendar of active days with streak figures. Counts, days and streaks
 * arrive ready-made as props, so the code here formats them and reports presses through handlers.
 * The calendar cuts the days into rows of seven that begin on Monday, which lines them up with the
 * weekday names above and the "Today" marker below. Within a row, the disc of a day grows with the
 * time exercised.
 */
import { memo } from 'react';
import { Text, View } from 'react-native';
import { type DayRangeEntry, TextUtils } from '@/core/text/TextUtils';
import type { DateTime } from '@/core/time';
import { Picture } from '@/shared/picture';
import {
  bold,
  circle,
  defineSheet,
  iconStyle,
  ifSmall,
  paleBlue,
  textSize,
  textStyle,
  useSheet,
} from '@/shared/styling';
import { Deferred, Touchable } from '@/shared/ui';
import { getWorkoutTypeName } from '../frame/heading';
import { Panel, panelStyle } from '../parts/Panel';
import { STREAK_GREEN } from '../parts/StreakRow';
import type { DayPress } from '../usePressHandlers';

export interface ExerciseCategoryTotals {
  type: string;
  /**
   * Must be at least 1, because the typical duration is `duration / count`. Three workouts of 5400
   * seconds in total are shown as typically 1800 seconds.
   */
  count: number;
  /** The seconds of all workouts of this type. */
  duration: number;
}

interface CategoriesProps {
  categories: readonly ExerciseCategoryTotals[];
  handleCategoryPress: (type: string) => void;
}

/**
 * Returns an array without a wrapper, so an empty list of categories renders nothing.
 */
export const ExerciseCategories = memo(function ExerciseCategories({
  categories,
  handleCategoryPress,
}: CategoriesProps) {
  const styles = useSheet(sheet);
  return categories.map(({ type, count, duration }) => {
    // Shortens the name for display: "Traditional " is dropped and "Other" becomes "General". The
    // handler still gets the unchanged `type`.
    const name = getWorkoutTypeName(type).replace('Traditional ', '').replace('Other', 'General');
    return (
      <Touchable key={type} label={name} onPress={() => handleCategoryPress(type)} style={styles.category}>
        <Text aria-hidden style={styles.emoji}>
          {TextUtils.getEmojiForWorkout(type).trim()}
        </Text>
        <View style={styles.grown}>
          <Text style={styles.name}>{name}</Text>
          <Text style={styles.detail}>{`${count === 1 ? 'Once' : `${count} times`} in last 70 days`}</Text>
          <Text style={styles.detail}>{`Typically for ${TextUtils.durationFormat(duration / count)}`}</Text>
        </View>
        <Picture name="arrows/arrow_right.png" style={styles.onward} />
      </Touchable>
    );
  });
});

/**
 * Without `lastEnd`, the label says that there was no such workout in the last 70 days.
 */
export const ExerciseCategory = memo(function ExerciseCategory(props: { category: string; lastEnd?: DateTime }) {
  const styles = useSheet(sheet);
  const kind = getWorkoutTypeName(props.category).toLowerCase();
  return (
    <View style={styles.since}>
      <Text style={styles.sinceValue}>{TextUtils.daysSince(props.lastEnd)}</Text>
      <Text style={styles.sinceLabel}>{props.lastEnd ? `since you did ${kind}` : `No ${kind} in last 70 days`}</Text>
    </View>
  );
});

/** For most types, `getWorkoutVerb` returns a noun. */
function inPastTense(type: string): string {
  // Lower case comes first because the comparisons below expect it. "Workout" becomes "worked
  // out", "Ran" stays "ran", and a noun such as "Yoga" becomes "did yoga".
  const verb = TextUtils.getWorkoutVerb(type).toLowerCase();
  if (verb === 'workout') return 'worked out';
  return ['ran', 'cycled', 'swam'].includes(verb) ? verb : `did ${verb}`;
}

/**
 * These strings must match what `format('ddd')` returns and the keys of `countsByWeekday`, since
 * both are compared with them or looked up by them. The order must start with Monday, like the
 * rows of days.
 */
const WEEKDAYS = ['Mon', 'Tue', 'Wed', 'Thu', 'Fri', 'Sat', 'Sun'];

type Day = DayRangeEntry & { duration: number };

interface StreaksProps {
  /**
   * Without a category, the title speaks of working out in general.
   */
  category?: string;
  /** Oldest first. The last day is today. */
  days: readonly Day[];
  /**
   * Keyed by short weekday names such as 'Mon'. A weekday that is missing or 0 shows a
   * non-breaking space, which keeps the line at its height.
   */
  countsByWeekday: Record<string, number>;
  currentStreak: number;
  longestStreak: number;
  /**
   * If missing, both streak figures are left out.
   */
  lastEnd?: DateTime;
  handleDayPress: DayPress;
}

export const ExerciseStreaks = memo(function ExerciseStreaks(props: StreaksProps) {
  const { category, days, countsByWeekday, currentStreak, longestStreak, lastEnd, handleDayPress } = props;
  const styles = useSheet(sheet);
  // Drops the days before the first Monday, so that the columns match the weekdays. If 70 days
  // begin on a Wednesday, the first Monday has index 5 and 65 days remain. `days` must contain a
  // Monday, as seven days in a row do: for an index of -1, `slice` would keep just the last day.
  const shown = days.slice(days.findIndex(({ moment }) => moment.format('ddd') === 'Mon'));
  // The last week may be shorter, as `slice` stops at the end: 65 days give nine full rows and one
  // with Monday and Tuesday.
  const weeks = Array.from({ length: Math.ceil(shown.length / 7) }, (_, week) => shown.slice(7 * week, 7 * week + 7));
  // The last day is today, so its weekday tells under which column the arrow and "Today" belong.
  const today = shown.at(-1)?.moment.format('ddd');
  return (
    <Panel
      centred
      title={`Days you ${category ? inPastTense(category) : 'worked out'}`}
      subtitle="Keep a consistent streak for the best results"
    >
      <View style={[styles.week, styles.spaced]}>
        {WEEKDAYS.map((weekday) => (
          <View key={weekday} style={styles.cell}>
            <Text style={styles.count}>{countsByWeekday[weekday] ? `${countsByWeekday[weekday]}x` : '\u00a0'}</Text>
            <Text style={styles.detail}>{weekday}</Text>
            <Picture name="arrows/arrow-down.png" style={styles.pointer} />
          </View>
        ))}
      </View>
      <Deferred>
        {weeks.map((week) => (
          <View key={week[0]?.date} style={styles.week}>
            {week.map((day) => (
              <DayCircle key={day.date} day={day} handleDayPress={handleDayPress} />
            ))}
          </View>
        ))}
      </Deferred>
      <View style={styles.week}>
        {WEEKDAYS.map((weekday) => (
          <View key={weekday} style={styles.cell}>
            {weekday === today && <Picture name="arrows/arrow-up.png" style={styles.pointer} />}
            {weekday === today && <Text style={styles.detail}>Today</Text>}
          </View>
        ))}
      </View>
      {lastEnd && (
        <View style={[styles.week, styles.spaced]}>
          {currentStreak ? (
            <Figure label="CURRENT STREAK" value={`${currentStreak} days`} />
          ) : (
            <Figure label="LAST WORKOUT" value={`${TextUtils.daysSince(lastEnd)} ago`} />
          )}
          <Figure label="LONGEST STREAK" value={`${longestStreak} days in a row`} />
        </View>
      )}
    </Panel>
  );
});

/**
 * Seconds. The longer the user has exercised, the larger the disc of the day. After this time the disc would fill its
 * circle, but its size is limited to 95 percent.
 */
const FULL = 4320;

/**
 * A day without exercise shows a small dot but can still be pressed.
 */
function DayCircle({ day: { date, moment, duration }, handleDayPress }: { day: Day; handleDayPress: DayPress }) {
  const styles = useSheet(sheet);
  // Percent of the circle, kept between 50 and 95 so that a short workout still has room for its
  // text. 1800 seconds would be 41.7 and become 50, 2700 seconds give 62.5, and 5400 seconds would
  // be 125 and become 95.
  const size = Math.max(50, Math.min(95, (100 * duration) / FULL));
  // Below 70 percent the text gets the small style, and below 60 percent "min" is also cut to "m".
  // So 2700 seconds, at 62.5, are small but keep "min".
  const time = TextUtils.durationFormat(duration, true, true);
  return (
    <Touchable label={moment.format('dddd, MMMM D')} onPress={() => handleDayPress(date)} style={styles.cell}>
      <View style={styles.circle}>
        <View style={duration > 0 ? [styles.disc, { width: `${size}%`, height: `${size}%` }] : styles.dot} />
        {duration > 0 && (
          <Text allowFontScaling={false} style={[styles.time, size < 70 && styles.smallTime]}>
            {size < 60 ? time.replace('min', 'm') : time}
          </Text>
        )}
      </View>
    </Touchable>
  );
}

/**
 * `grown` lets two figures side by side share the width equally.
 */
function Figure({ label, value }: { label: string; value: string }) {
  const styles = useSheet(sheet);
  return (
    <View style={styles.grown}>
      <Text style={styles.figureLabel}>{label}</Text>
      <Text style={styles.figure}>{value}</Text>
    </View>
  );
}

/**
 * Kept outside the sheet because three styles depend on it: the circle, the corner radius of the
 * disc and the width of the small text. The disc is at most 95 percent of this size, so a radius
 * of half the circle makes it round at any size.
 */
const CIRCLE = ifSmall(37, 44);

/**
 * `cell` is a seventh of the width in all three kinds of row, which keeps the columns aligned even
 * when the last week is incomplete.
 */
const sheet = defineSheet(({ colors, text }) => ({
  grown: { flex: 1 },
  detail: { ...text.caption, color: colors.textMuted },
  category: { ...panelStyle, flexDirection: 'row', alignItems: 'center', gap: 14, marginVertical: 3 },
  emoji: { ...textSize(32, 40), minWidth: 44, textAlign: 'center', color: colors.text },
  name: text.label,
  onward: iconStyle(18, colors.textQuiet),
  since: { alignItems: 'center', paddingBottom: 20 },
  sinceValue: { ...text.value, fontSize: ifSmall(20, 24) },
  sinceLabel: { ...text.detail, fontSize: ifSmall(14, 16), textAlign: 'center' },
  week: { flexDirection: 'row' },
  spaced: { marginTop: 14 },
  cell: { width: `${100 / 7}%`, alignItems: 'center', paddingVertical: 2 },
  count: textStyle(bold, 15, colors.text),
  pointer: { ...iconStyle(10, colors.textQuiet), marginVertical: 3 },
  circle: { ...circle(CIRCLE), alignItems: 'center', justifyContent: 'center', backgroundColor: paleBlue(0.06) },
  disc: { borderRadius: CIRCLE / 2, backgroundColor: STREAK_GREEN },
  dot: { ...circle(2), backgroundColor: paleBlue(0.4) },
  time: { ...textStyle(bold, ifSmall(8.5, 10), colors.onSelected), position: 'absolute' },
  // Dark text cannot be read outside the disc. So if the text is too wide for a small disc, the unit wraps below the
  // number.
  smallTime: { ...ifSmall(textSize(7, 7), textSize(8.5, 8.5)), width: 0.56 * CIRCLE, textAlign: 'center' },
  figureLabel: { ...text.overline, textAlign: 'center' },
  figure: { ...text.value, ...ifSmall(textSize(16, 22), textSize(20, 27)), textAlign: 'center' },
}));
