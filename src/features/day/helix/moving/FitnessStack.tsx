/*
 * Draws a strip for the day with step bars along its bottom and a rounded, pressable mark for each
 * workout. Positions and widths of the marks are percentages of the day, and a mark's width also
 * decides whether and where its emoji is shown. The kind is worked out from the workout itself,
 * not from the list it arrived in, and is passed on when the mark is pressed.
 */
import { memo } from 'react';
import { Text, View } from 'react-native';
import { getSizes } from '@/core/screen/ScreenSizes';
import type { StepChunk } from '@/core/steps/records';
import type { Sport } from '@/core/tarrow/records';
import { TextUtils } from '@/core/text/TextUtils';
import type { DateTime } from '@/core/time';
import { ActivityHelpers } from '@/shared/activities';
import { defineSheet } from '@/shared/styling';
import { Touchable } from '@/shared/ui';
import { getSpanPercentOfDay } from '../axis';
import type { WorkoutKind } from '../types';
import { getWorkoutType, workoutKind } from './workoutKind';

interface Props {
  stepChunks?: readonly StepChunk[];
  runs?: readonly Sport[];
  bikes?: readonly Sport[];
  gyms?: readonly Sport[];
  date: DateTime;
  light?: boolean;
  handleWorkoutPress?: (workout: Sport, kind: WorkoutKind) => void;
}

const HIGHEST = 32;
/**
 * Read once when the module loads, so every render gives the step bars the same width to work
 * with.
 */
const { windowWidth } = getSizes();

/** The steps over the day, with the workouts at their times. */
export const FitnessStack = memo(function FitnessStack(props: Props) {
  const { stepChunks, runs = [], bikes = [], gyms = [], date, light, handleWorkoutPress } = props;
  const styles = sheet(light);
  // Later marks are drawn over earlier ones, so where workouts overlap, gym workouts cover rides,
  // and rides cover runs.
  const workouts = [...runs, ...bikes, ...gyms];
  if (!stepChunks?.length && !workouts.length) return null;

  const renderWorkoutTimelineItem = (workout: Sport) => {
    const { left, width } = getSpanPercentOfDay(workout, date);
    const kind = workoutKind(workout);
    const type = getWorkoutType(workout, kind);
    // 2% of a day is about 29 minutes and 3% about 43. So a workout of 10 minutes has no emoji,
    // one of 40 minutes (2.8%) has it above the mark, and one of 45 minutes (3.1%) inside.
    return (
      <Touchable
        key={workout.id}
        readOnly={!handleWorkoutPress}
        onPress={() => handleWorkoutPress?.(workout, kind)}
        label={`${TextUtils.getWorkoutVerb(type)} at ${TextUtils.displayTime(workout.startTime)}`}
        hitSlop={6}
        style={[styles.workout, { left: `${left}%`, width: `${width}%` }]}
        underlay="#f8c734"
      >
        {width > 2 && (
          <Text allowFontScaling={false} style={[styles.emoji, width > 3 && styles.emojiInside]}>
            {TextUtils.getEmojiForWorkout(type).trim()}
          </Text>
        )}
      </Touchable>
    );
  };

  return (
    <View style={styles.row}>
      <View style={styles.strip}>
        <View style={styles.ground} />
        {ActivityHelpers.renderStepChunksForDay(
          stepChunks,
          date,
          windowWidth,
          styles.bar,
          HIGHEST,
          'bottom',
          styles.lowBar,
        )}
        {workouts.map(renderWorkoutTimelineItem)}
      </View>
    </View>
  );
});

/**
 * A workout's mark starts 1 point above the strip and is 34 high, so it ends at the strip's bottom
 * (33). Its two borders of 1.5 leave 31 points inside, and half of that is the 15.5 in the emoji's
 * offsets. Change these numbers together.
 */
const sheet = defineSheet(({ pick }) => ({
  row: { marginTop: 8, marginBottom: -6, paddingTop: 6, paddingBottom: 10 },
  strip: { height: 33 },
  ground: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    height: 1.25,
    backgroundColor: pick('rgba(135,200,215,0.14)', 'rgba(20,50,80,0.1)'),
  },
  bar: { width: 4, borderRadius: 2, opacity: 0.8, backgroundColor: pick('rgba(135,200,215,0.95)', '#f1aa00') },
  lowBar: { backgroundColor: pick('rgba(70,150,155,0.95)', '#f6d41a') },
  workout: {
    position: 'absolute',
    top: -1,
    height: 34,
    minWidth: 8,
    alignItems: 'center',
    borderRadius: 17,
    borderWidth: 1.5,
    borderColor: '#ffb515',
    backgroundColor: pick('rgba(0,0,0,0.2)', 'rgba(255,255,255,0.35)'),
  },

  emoji: {
    position: 'absolute',
    // The middle of the mark is 15.5 points below its upper border. The emoji starts 32 points above that middle.
    top: 15.5 - 32,
    width: 50,
    height: 16,
    textAlign: 'center',
    fontSize: 9.5,
    lineHeight: 16,
    opacity: 0.8,
  },
  emojiInside: { top: 15.5 - 12 },
}));
