/*
 * Puts a line about the last workout and a calendar of the training days into a `StrengthBox`.
 * `calendarDays` turns the logged days into calendar entries, and the props that the panel does
 * not use itself go on to the box.
 */
import { Text } from 'react-native';
import { TextUtils } from '@/core/text/TextUtils';
import { type DateTime, parseDay } from '@/core/time';
import { type CalendarDay, StreakCalendar, StrengthBox, type StrengthProgram } from '@/shared/strength';
import { defineSheet, useSheet } from '@/shared/styling';
import { TimeAgo } from '@/shared/ticking';
import { type TrainingDay, type Workout, withoutMissing } from '../records';

/** In seconds. From this much training on, the circle of a day in the calendar is full. */
const FULL_WORKOUT = 2100;

/** Returns "2" for the workout type "gym_2". */
const numberOf = ({ workoutType }: Workout): string | undefined => workoutType?.split('_')[1];

export function calendarDays(days: readonly TrainingDay[]): CalendarDay[] {
  return days.flatMap((day) => {
    const date = day.date ?? parseDay(day.key ?? '');
    const logs = withoutMissing(day.logs);
    const seconds = logs.reduce((sum, log) => sum + (TextUtils.getDuration(log) ?? 0), 0);
    // 1,050 seconds in all fill half the circle, and 2,100 or more fill it. The label is the last
    // number found among the day's workouts: "gym_2" followed by "walk" gives "2".
    const fill = {
      percent: Math.min(100, (100 * seconds) / FULL_WORKOUT),
      label: logs.map(numberOf).findLast(Boolean),
    };
    // A day with neither a date nor a key that gives one is left out. A day without training time
    // stays in the calendar, but unfilled.
    return date ? [{ date, fill: seconds > 0 ? fill : undefined }] : [];
  });
}

interface Props {
  program: StrengthProgram;
  female: boolean;
  workoutLink?: string;
  last?: Workout;
  days: TrainingDay[];
  handleWorkoutProgramPress: (url: string, title: string, workout?: string) => void;
  handleDayPress: (day: DateTime) => void;
}

/**
 * The sentence goes on with "since workout", so "3 days ago" has to become "3 days".
 */
const lengthSince = (time?: DateTime | null): string => TextUtils.measureTimestamp(time).replace(' ago', '');

export function StrengthProgramPanel({ last, days, handleWorkoutProgramPress, handleDayPress, ...box }: Props) {
  const styles = useSheet(sheet);
  return (
    <StrengthBox {...box} onOpen={handleWorkoutProgramPress}>
      {last?.endTime && (
        <Text style={styles.since}>
          <TimeAgo time={last.endTime} text={lengthSince} /> since workout {numberOf(last)}
        </Text>
      )}
      <StreakCalendar days={calendarDays(days)} handleDayPress={handleDayPress} />
    </StrengthBox>
  );
}

const sheet = defineSheet(({ text }) => ({ since: { ...text.label, marginVertical: 4, textAlign: 'center' } }));
