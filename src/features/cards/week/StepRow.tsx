import { View } from 'react-native';
import type { StepChunk } from '@/core/steps/records';
import type { Sport } from '@/core/tarrow/records';
import { TextUtils } from '@/core/text/TextUtils';
import type { DateTime } from '@/core/time';
import { ActivityHelpers, type SportName } from '@/shared/activities';
import { lazySheet, paleBlue } from '@/shared/styling';
import { Touchable } from '@/shared/ui';
import type { CardProps } from '../CardProps';
import { CardText, textColors } from '../parts/CardText';
import { absoluteFromTop, pt } from '../parts/measures';
import { type AxisRange, axisRangeOf } from '../parts/timeline';

const HOUR = 3600;

function nameOfPlace(name: string, categoryName: string | undefined, isShort: boolean): string {
  if (categoryName === 'Yoga') return 'Yoga';
  return isShort ? 'Gym' : name;
}

function gymText({ workoutType, name, categoryName, visit, duration = Number.NaN }: Sport): string {
  let text = workoutType && workoutType !== 'Other' ? TextUtils.getWorkoutName(workoutType) : 'Workout';
  if (visit?.name) text = nameOfPlace(visit.name, visit.categoryName, duration < HOUR);
  if (name && categoryName) text = nameOfPlace(name, categoryName, duration < 2 * HOUR);
  if (text.length <= 15) return text;
  return categoryName ? 'Gym' : 'Workout';
}

/** Returns the distances from the left and from the right edge of the row, in points. */
function placeOn({ start, end }: AxisRange, width: number): { left: number; right: number } {
  let left = (start / 100) * width;
  let right = ((100 - end) / 100) * width;
  // Short workouts are widened, so that they are easy to tap. Those just after midnight are moved away from the day's name.
  if (width - left - right < 12) {
    left -= 8;
    right -= 8;
  }
  return left < 10 ? { left: left + 5, right: right - 6 } : { left, right };
}

interface Props extends Pick<CardProps, 'runs' | 'bikes' | 'gyms' | 'onSportPress'> {
  day: DateTime;
  width: number;
  chunks?: StepChunk[];
}

const HEIGHT = pt(20);
// The names are small, and need brighter colours than the frames.
const colors = {
  run: { frame: '#72f1f1', name: textColors.ice },
  bike: { frame: '#ff7200', name: textColors.orange },
  gym: { frame: '#0cc867', name: textColors.green },
};

/** The steps of one day of a week as bars. Each workout is a frame around the bars of its time. */
export function StepRow({ day, width, chunks, runs, bikes, gyms, onSportPress }: Props) {
  function label(workout: Sport, kind: SportName, text: string) {
    const stretch = axisRangeOf(workout, day);
    if (!stretch || stretch.end - stretch.start < 0.5 || stretch.end < 0 || stretch.start >= 100) return null;
    const span = ((stretch.end - stretch.start) / 100) * width;
    return (
      <Touchable
        key={`${kind}-${workout.id}`}
        label={`${text}, ${workout.startTime.format('dddd')}`}
        onPress={() => onSportPress?.(workout, kind, 'week')}
        style={[styles.workout, placeOn(stretch, width)]}
      >
        <View style={[styles.frame, { borderColor: colors[kind].frame }]} />
        {(span > 15 || (span > 5 && text !== 'Workout')) && (
          <CardText
            size={span < 10 && text.length > 5 ? 7.5 : 8.5}
            color={colors[kind].name}
            centered
            style={styles.name}
          >
            {text}
          </CardText>
        )}
      </Touchable>
    );
  }
  return (
    <View style={styles.row}>
      <View style={styles.line} />
      {ActivityHelpers.renderStepChunksForDay(
        chunks,
        day,
        width,
        styles.bar,
        HEIGHT,
        'center',
        styles.low,
        styles.high,
      )}
      {runs?.map((run) => label(run, 'run', 'Run'))}
      {bikes?.map((ride) => label(ride, 'bike', 'Bike'))}
      {gyms?.map((gym) => label(gym, 'gym', gymText(gym)))}
    </View>
  );
}

const styles = lazySheet({
  row: { height: HEIGHT },
  line: { ...absoluteFromTop(HEIGHT / 2 - 0.5, 1), backgroundColor: paleBlue(0.14) },
  bar: { borderRadius: 2, backgroundColor: 'rgba(188,234,255,0.88)' },
  low: { backgroundColor: 'rgba(97,158,214,0.75)' },
  high: { backgroundColor: 'rgba(202,236,251,0.92)' },
  workout: { position: 'absolute', top: -2, alignItems: 'center' },
  frame: { alignSelf: 'stretch', height: HEIGHT + 4, borderRadius: pt(5), borderWidth: 1 },
  // Wider than a short workout, but still centred on it.
  name: { width: pt(80) },
});
