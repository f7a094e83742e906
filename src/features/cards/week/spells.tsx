/*
 * Draws the week cards for sleep and for meditation, with a thin line for each day and bars on it
 * for the times. Both build their rows with `DayRow`, put an hour axis below and end with two
 * averages or totals if there is something to count. The bars of sleep are left to `NightBars`;
 * those of meditation are placed here, by turning each session into a stretch of its day's axis. A
 * change to the shared styles affects both cards.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import type { Night } from '@/core/sleep/records';
import { TextUtils } from '@/core/text/TextUtils';
import { lazySheet, paleBlue } from '@/shared/styling';
import type { Card } from '../layoutGroup';
import { Stat, Title } from '../parts/blocks';
import { CardText, textColors } from '../parts/CardText';
import { absoluteFromBottom, absoluteFromTop, CARD_SIZE, MARGIN, pt } from '../parts/measures';
import { AxisBar, axisRangeOf, HourAxis } from '../parts/timeline';
import { dayOfNight, NightBars } from '../range/nights';
import { NBSP, roundedDuration, totalDurationText } from '../texts/figures';

/** One day of a week: its name, and below it a line with bars for the times of sleep or meditation. */
function DayRow({ label, heart, children }: { label: string; heart?: string; children: ReactNode }) {
  // The name stands on the left and the heart values on the right of the same baseline. The second
  // text is present even without heart values, as on the meditation card. The caller supplies the
  // line and its bars as children.
  return (
    <View style={styles.day}>
      <View style={styles.labels}>
        <CardText size={10.5}>{label}</CardText>
        <CardText size={9} color="#ff9aa8">
          {heart}
        </CardText>
      </View>
      {children}
    </View>
  );
}

/**
 * Averages of 47.6 and 55.8 become "HRV 48ms · REST 56bpm". The spaces around the dot don't break,
 * which keeps the dot on the line with its neighbours.
 */
function heartOf({ hrv, rhr }: Night): string {
  const [variability, resting] = [hrv, rhr].map((measure) => (measure ? measure.average : undefined));
  // A missing or zero average is dropped together with its name, so one value stands without a dot
  // and none gives an empty string.
  return [variability && `HRV ${Math.round(variability)}ms`, resting && `REST ${Math.round(resting)}bpm`]
    .filter(Boolean)
    .join(`${NBSP}·${NBSP}`);
}

export function SleepWeek({ sleep }: Card) {
  // Without sleep data the title and the axis are still drawn, with no rows between them.
  const { nights = [], nightsTracked, averages } = sleep ?? {};
  // The averages appear once at least one night was tracked. The condition ends in null because a
  // bare 0 from `&&` would be rendered as text outside a text element, which React Native rejects.
  return (
    <>
      <Title icon="icons/icon_sleep.png" title="Sleep Tracking" subtitle={totalDurationText(averages?.totalDuration)} />
      <View style={styles.days}>
        {nights.map((night) => {
          // A night whose day can't be determined has no weekday, and its row is left out below.
          const weekday = dayOfNight(night)?.format('dddd');
          // With a duration the label reads "Tuesday · Slept" and the time. With none, or zero,
          // only the weekday remains.
          const slept = night.duration ? ` · Slept ${roundedDuration(night.duration)}` : '';
          return (
            weekday && (
              <DayRow key={night.date} label={weekday + slept} heart={heartOf(night)}>
                <NightBars night={night} line={styles.line} bar={[styles.bar, styles.sleep]} />
              </DayRow>
            )
          );
        })}
      </View>
      <HourAxis kind="numbers" frame={styles.axis} hideFirst night />
      {nightsTracked ? (
        <View style={styles.averages}>
          <Stat
            label={'average night'.toUpperCase()}
            value={TextUtils.durationFormat(averages?.averageDuration)}
            labelColor="#5cc2ff"
          />
          <Stat label={'Tracked'.toUpperCase()} value={`${nightsTracked} days`} labelColor="#5cc2ff" />
        </View>
      ) : null}
    </>
  );
}

/**
 * The defaults make a card without mindfulness data an empty week. They stand in for undefined,
 * not for null.
 */
export function MeditationWeek({ mindfulness: { days = [], duration, count } = {} }: Card) {
  // The average is the total divided by the number of sessions: 3000 seconds in 5 sessions give
  // 600. Both must be above zero for the block to appear, which also rules out a division by zero.
  return (
    <>
      <Title icon="mindfulness/icon.png" title="Mindfulness" subtitle={totalDurationText(duration)} />
      <View style={styles.days}>
        {days.map(({ date, moment, duration: seconds, items }) => (
          <DayRow key={date} label={`${moment.format('dddd')}${seconds ? ` · ${roundedDuration(seconds)}` : ''}`}>
            <View style={styles.line}>
              {items?.map((session) => {
                // The session is placed relative to its own day. Without a result there is no bar,
                // though the day keeps its line.
                const stretch = axisRangeOf(session, moment);
                return stretch && <AxisBar key={session.id} {...stretch} style={[styles.bar, styles.meditation]} />;
              })}
            </View>
          </DayRow>
        ))}
      </View>
      <HourAxis kind="numbers" frame={styles.axis} hideFirst />
      {duration && count ? (
        <View style={styles.averages}>
          <Stat label="AVERAGE TIME" value={TextUtils.durationFormat(duration / count)} labelColor="#d792ff" />
          <Stat label="COUNT" value={`${count} time${count > 1 ? 's' : ''}`} labelColor="#d792ff" />
        </View>
      ) : null}
    </>
  );
}

/**
 * A bar is pt(9) high and starts pt(4) above the line, so the line runs through its middle.
 * `maxHeight` keeps a few days from spreading over the whole area. `minWidth` keeps a very short
 * meditation visible.
 */
const styles = lazySheet({
  days: absoluteFromTop(0.2 * CARD_SIZE, 0.56 * CARD_SIZE),
  day: { flex: 1, maxHeight: pt(32) },
  labels: { flexDirection: 'row', justifyContent: 'space-between', alignItems: 'baseline', marginHorizontal: MARGIN },
  line: { height: 1, marginTop: pt(8), backgroundColor: paleBlue(0.12) },
  bar: { top: pt(-4), height: pt(9), borderRadius: pt(4.5) },
  sleep: { backgroundColor: textColors.sleep },
  meditation: { minWidth: 3, backgroundColor: textColors.mind },
  axis: { top: 0.77 * CARD_SIZE },
  averages: { ...absoluteFromBottom(pt(14)), flexDirection: 'row', gap: pt(40) },
});
