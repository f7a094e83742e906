/*
 * Builds the week view of steps, one row for each day, by combining the bars with the workout
 * labels. Both use the same day start and the same ROW_WIDTH, so a workout lies over the steps
 * taken during it.
 */
import type { ReactElement } from 'react';
import { View } from 'react-native';
import type { StepChunk } from '@/core/steps/records';
import type { Sport } from '@/core/tarrow/records';
import type { DayRangeEntry } from '@/core/text/TextUtils';
import { StatCardStyles as styles } from '@/shared/statcard';
import { renderStepChunksForDay } from './stepChunks';
import { ROW_WIDTH, renderBikeLabel, renderGymLabel, renderRunLabel, type SportPressHandler } from './weekLabels';

/**
 * A missing list draws no labels, and the steps still appear.
 */
type Sports = readonly Sport[] | null | undefined;

/** A row of steps for each day, with the workouts on it. */
export function renderWeeklyStepChunks(
  days: readonly DayRangeEntry[],
  chunksByDate: Record<string, StepChunk[] | undefined> | null | undefined,
  runs: Sports,
  bikes: Sports,
  gyms: Sports,
  onSportPress: SportPressHandler,
): ReactElement[] {
  // Each row gets the workouts of the whole week, and the label renderers return null for those of
  // other days. `date` is also the key into `chunksByDate`, so both must be written alike. The
  // labels come after the bars and therefore lie on top of them.
  return days.map(({ date, moment }) => (
    <View key={`weekstepchunkline-${date}`} style={styles.weekChunkRow}>
      <View style={styles.weekChunkRowCenterLine} />
      {renderStepChunksForDay(
        chunksByDate?.[date],
        moment,
        ROW_WIDTH,
        styles.stepChunkBarBright,
        16,
        'center',
        styles.stepChunkBarLow,
        styles.stepChunkBarHigh,
      )}
      {runs?.map((run) => renderRunLabel(moment, onSportPress, run))}
      {bikes?.map((bike) => renderBikeLabel(moment, onSportPress, bike))}
      {gyms?.map((gym) => renderGymLabel(moment, onSportPress, gym))}
    </View>
  ));
}
