/*
 * Draws workouts as pressable labels on a day's row in the week view. The exported renderers fix
 * the kind and the text and pass the rest to one shared function, which converts the times to a
 * place on the row, rejects workouts outside the day and decides whether the text fits. Gym
 * workouts first have their text derived from the visit, the name and the type.
 */
import type { ReactElement } from 'react';
import { Text, View } from 'react-native';
import type { Sport } from '@/core/tarrow/records';
import { TextUtils } from '@/core/text/TextUtils';
import type { DateTime } from '@/core/time';
import { S, StatCardStyles as styles } from '@/shared/statcard';
import { Touchable } from '@/shared/ui';

/** What is left beside the names of the days. */
export const ROW_WIDTH = (322 / 390) * S;

export type SportName = 'run' | 'bike' | 'gym';
export type SportPressHandler = (activity: Sport, kind: SportName, period: 'week') => void;

/**
 * Gym labels have no entry of their own and keep the basic marker and text styles.
 */
const LOOKS = {
  run: { marker: styles.stepWeekAnnotationBright, text: styles.stepWeekAnnotationBrightText },
  bike: { marker: styles.stepWeekAnnotationBike, text: styles.stepWeekAnnotationBikeText },
  gym: { marker: undefined, text: undefined },
};

/**
 * In seconds, like the durations that it is compared with.
 */
const HOUR = 3600;

/**
 * Yoga keeps its name however short the workout was.
 */
function nameOfPlace(name: string, categoryName: string | undefined, isShort: boolean): string {
  if (categoryName === 'Yoga') return 'Yoga';
  return isShort ? 'Gym' : name;
}

/**
 * A missing duration becomes NaN, for which every "less than" is false. Such a workout therefore
 * counts as long and shows the name of the place.
 */
function gymText({ workoutType, name, categoryName, visit, duration = Number.NaN }: Sport): string {
  let text = workoutType && workoutType !== 'Other' ? workoutType : 'Workout';
  if (visit?.name) text = nameOfPlace(visit.name, visit.categoryName, duration < HOUR);
  // The workout's own name and category override the visit, and here "short" means under two
  // hours. A workout of 90 minutes with both thus ends up as "Gym", unless its category is "Yoga".
  if (name && categoryName) text = nameOfPlace(name, categoryName, duration < 2 * HOUR);
  // Longer texts do not fit: "Strength Training" has 17 characters and becomes "Workout" if the
  // workout has no category.
  if (text.length <= 15) return text;
  return categoryName ? 'Gym' : 'Workout';
}

/** From where to where on the row, in points from its left and from its right edge. */
function placeOn(start: number, end: number): { left: number; right: number } {
  let left = (start / 100) * ROW_WIDTH;
  let right = ((100 - end) / 100) * ROW_WIDTH;
  // A short workout gets room for a finger, and one after midnight stays clear of the day's name.
  if (ROW_WIDTH - left - right < 12) {
    // Both edges move outwards, so the label grows by 16 points. With a ROW_WIDTH of 322, half an
    // hour grows from 6.7 to 22.7 points.
    left -= 8;
    right -= 8;
  }
  // The left edge moves in by 5 and the right edge out by 6, so the label shifts to the right and
  // becomes one point wider.
  return left < 10 ? { left: left + 5, right: right - 6 } : { left, right };
}

function renderLabel(
  kind: SportName,
  text: string,
  dayStart: DateTime,
  onPress: SportPressHandler,
  activity: Sport,
): ReactElement | null {
  const start = TextUtils.getTimePercentOfDay(activity.startTime, dayStart);
  const end = TextUtils.getTimePercentOfDay(activity.endTime, dayStart);
  // Half a percent of a 24-hour day is 7.2 minutes. The caller may pass workouts of other days,
  // which end before 0 or start from 100 on.
  if (end - start < 0.5 || end < 0 || start >= 100) return null;
  // This is the true length, without the extra room for the finger. With a ROW_WIDTH of 322, any
  // text shows from about 67 minutes on, and a text other than "Workout" from about 22 minutes on.
  const span = ((end - start) / 100) * ROW_WIDTH;
  const look = LOOKS[kind];
  return (
    <Touchable
      key={`${kind}-${activity.id}`}
      label={`${text}, ${activity.startTime.format('dddd')}`}
      style={[styles.stepWeekAnnotationButton, placeOn(start, end)]}
      underlay="rgba(0,0,0,0.25)"
      onPress={() => onPress(activity, kind, 'week')}
    >
      <View style={[styles.stepWeekAnnotation, look.marker]} />
      {(span > 15 || (span > 5 && text !== 'Workout')) && (
        <Text
          numberOfLines={2}
          allowFontScaling={false}
          style={[
            styles.stepWeekAnnotationText,
            look.text,
            span < 10 && text.length > 5 && styles.stepWeekAnnotationTextSmall,
          ]}
        >
          {text}
        </Text>
      )}
    </Touchable>
  );
}

/**
 * These must stay the last three parameters of `renderLabel`, in this order, because runs and
 * rides pass them on unchanged.
 */
type RenderLabel = (dayStart: DateTime, onPress: SportPressHandler, activity: Sport) => ReactElement | null;

/** Each draws a workout on a day's row, or nothing when it did not happen then. */
export const renderRunLabel: RenderLabel = (...rest) => renderLabel('run', 'Run', ...rest);
export const renderBikeLabel: RenderLabel = (...rest) => renderLabel('bike', 'Bike', ...rest);
/**
 * The text depends on the workout, so the parameters are written out here.
 */
export const renderGymLabel: RenderLabel = (dayStart, onPress, activity) =>
  renderLabel('gym', gymText(activity), dayStart, onPress, activity);
