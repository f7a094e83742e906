import { View } from 'react-native';
import type { Sport } from '@/core/tarrow/records';
import type { TimeSpan } from '@/core/text/durations';
import { TextUtils } from '@/core/text/TextUtils';
import { lazySheet, paleBlue } from '@/shared/styling';
import type { CardData, CardProps } from '../CardProps';
import { Icon } from '../parts/blocks';
import { BoldText, CardText, textColors } from '../parts/CardText';
import { CARD_SIZE, pt } from '../parts/measures';
import { type AxisRange, axisRangeOf, axisRangeOfNight } from '../parts/timeline';

/** The space to the left and right of the day's heart rate chart. The labels of the chart's scale are in the left one. */
export const HEART_CHART_MARGINS = { left: 32, right: 16 };
const WIDTH = CARD_SIZE - HEART_CHART_MARGINS.left - HEART_CHART_MARGINS.right;

type Day = Pick<CardData, 'sleep' | 'runs' | 'bikes' | 'gyms' | 'mindfulness'> & Pick<CardProps, 'date'>;

interface Label extends AxisRange {
  title: string;
  duration: string;
  color: string;
  /** Labels of different kinds have different heights, so that close ones stay readable. */
  raised: number;
}

function gymTitle({ categoryName, workoutType, visit }: Sport): string {
  const category = categoryName || (workoutType === 'gym' ? visit?.categoryName : undefined);
  return category === 'Yoga Studio' || category === 'Yoga & Pilates' ? 'YOGA' : 'GYM';
}

/** Returns the time slept. A night lasts from going to bed to getting up, which is longer. */
const timeSlept = ({ startTime, endTime, duration }: TimeSpan & { duration?: number }): string =>
  TextUtils.getHumanDuration({ startTime, endTime: duration ? startTime?.add(duration, 'seconds') : endTime });

export function activityLabels({ date, sleep, runs = [], bikes = [], gyms = [], mindfulness }: Day): Label[] {
  const labels: Label[] = [];
  const add = (
    spell: TimeSpan,
    title: string,
    color: string,
    raised: number,
    duration = TextUtils.getHumanDuration(spell),
  ) => {
    const stretch = title === 'SLEEP' ? axisRangeOfNight(spell, date) : axisRangeOf(spell, date);
    const shortest = title === 'SLEEP' ? 15 : 0.5;
    if (stretch && stretch.end >= 0 && stretch.end - stretch.start >= shortest)
      labels.push({ ...stretch, title, duration, color, raised });
  };
  if (sleep && sleep.sleepType !== 'InBed') add(sleep, 'SLEEP', textColors.green, 0, timeSlept(sleep));
  for (const run of runs) add(run, 'RUN', textColors.red, 24);
  for (const ride of bikes) add(ride, 'BIKE', textColors.red, 12);
  for (const session of mindfulness?.items ?? []) add(session, 'MIND', textColors.green, 0);
  for (const gym of gyms)
    add(gym, gymTitle(gym), textColors.red, 32, TextUtils.durationFormat(TextUtils.getDuration(gym), true, true));
  return labels;
}

/** The activities of the day under the heart chart: a bar for each one, with its name below. */
export function ActivityTimeline(day: Day) {
  return activityLabels(day).map(({ start, end, title, duration, color, raised }) => {
    const [left, width] = [(start / 100) * WIDTH, ((end - start) / 100) * WIDTH];
    // The text may be wider than the activity's bar. The extra width is the same on both sides, so that the text stays
    // centred on the bar.
    const room = width < 140 || left > 10 ? 25 : 0;
    const place = { left: HEART_CHART_MARGINS.left + left - room, width: width + 2 * room, paddingBottom: raised };
    return (
      <View key={`${title}${start}`} style={[styles.label, place]}>
        <View style={[styles.bar, { width, backgroundColor: color }]} />
        <Icon name="arrows/arrow-up.png" size={8} color={paleBlue(0.6)} />
        <View style={styles.words}>
          <CardText kind="strong" size={9} centered>
            {title}
            {title === 'SLEEP' ? '\n' : ' '}
            <BoldText color={color}>{duration}</BoldText>
          </CardText>
        </View>
      </View>
    );
  });
}

const styles = lazySheet({
  label: { position: 'absolute', bottom: pt(8), height: 32 + pt(28), alignItems: 'center' },
  bar: { height: pt(3), minWidth: 2, marginBottom: 1, borderRadius: 2 },
  words: { width: pt(90), marginTop: 'auto' },
});
