/*
 * Draws the days of an experiment as a wrapping strip of round marks, with a line about its end
 * below. Each day opens the Day screen for its own date, and a guest is passed along so that the
 * screen knows whose day it is. The strip keeps no state: which days exist, which were logged and
 * whether the experiment has ended all come from the caller.
 */
import { Text, View } from 'react-native';
import { type DateTime, now } from '@/core/time';
import { type RouteParams, useNavigation } from '@/shared/navigation';
import { Picture } from '@/shared/picture';
import { centred, circle, defineSheet, iconStyle, ifSmall, useSheet } from '@/shared/styling';
import { TickingTime } from '@/shared/ticking';
import { Touchable } from '@/shared/ui';
import { DONE_BACKGROUND } from '../parts';
import type { ExperimentState } from './experimentState';

/** An experiment of two weeks covers 15 days, which fit into two rows of up to 8 days. */
const MOST_IN_A_ROW = 8;

interface Props {
  days: ExperimentState['days'];
  /**
   * If this is missing and the experiment has not ended, no line is shown below the days.
   */
  endTime?: DateTime;
  /**
   * Switches the line below from a countdown to the range of dates. It is passed in rather than
   * worked out here, so the strip agrees with the rest of the screen.
   */
  ended: boolean;
  /** The owner of the days, if that isn't the viewer. */
  guest?: RouteParams['Day']['guest'];
}

export function ExperimentDayStrip({ days, endTime, ended, guest }: Props) {
  const styles = useSheet(sheet);
  const navigation = useNavigation();
  // Has the same form as the `date` of a day, so the two can be compared as strings.
  const today = now().dayKey();
  // Rounded down to a tenth of a percent. Seven days give 14.2%, together 99.4%, whereas 14.3%
  // would add up to 100.1% and push the seventh day to the next row. Fifteen days count as 8 and
  // give 12.5%. With no days the division gives Infinity, but then no day uses the width.
  const width = `${Math.floor(1000 / Math.min(days.length, MOST_IN_A_ROW)) / 10}%` as const;
  return (
    <View>
      <View style={styles.days}>
        {days.map(({ date, moment, logged }) => {
          const isToday = date === today;
          return (
            <Touchable
              key={date}
              label={`${moment.format('dddd, MMMM D')}${logged ? ', logged' : ''}`}
              onPress={() => navigation.navigate('Day', { date: moment, title: 'day', from: 'experiment', guest })}
              style={[styles.day, { width }]}
            >
              <View
                style={[styles.mark, logged && styles.logged, isToday && (logged ? styles.loggedToday : styles.today)]}
              >
                {logged && <Picture name="check.png" style={styles.check} />}
              </View>
              <Text style={[styles.weekday, isToday && styles.todayText]}>
                {isToday ? 'Today' : moment.format('ddd')}
              </Text>
            </Touchable>
          );
        })}
      </View>
      {ended ? (
        <Text
          style={styles.end}
        >{`${days[0]?.moment.format('MMMM D') ?? ''} – ${days.at(-1)?.moment.format('MMMM D, YYYY') ?? ''}`}</Text>
      ) : (
        endTime && (
          <>
            <Text style={styles.end}>Ends {endTime.format('dddd, h:mm a')}</Text>
            <TickingTime until={endTime} unit="day" precision={8} suffix="remaining" style={styles.remaining} />
          </>
        )
      )}
    </View>
  );
}

/**
 * Order matters where these are combined: `logged` follows `mark` and replaces its background.
 * `loggedToday` is used instead of `today`, not on top of it.
 */
const sheet = defineSheet(({ colors, text }) => ({
  days: { flexDirection: 'row', flexWrap: 'wrap', rowGap: 12, marginBottom: 18 },
  day: { alignItems: 'center', gap: 6 },
  mark: { ...centred, ...circle(ifSmall(32, 38)), backgroundColor: colors.panelSoft },
  logged: { backgroundColor: DONE_BACKGROUND },
  today: { borderWidth: 2, borderColor: colors.selected },
  loggedToday: { borderWidth: 2, borderColor: '#9af2bf' },
  check: iconStyle(18),
  weekday: { ...text.caption, color: colors.textMuted },
  todayText: { color: colors.selected },
  end: { ...text.label, textAlign: 'center' },
  remaining: { ...text.detail, textAlign: 'center' },
}));
