/*
 * Draws the step charts and run totals that the activity helpers produce, from the viewer's own
 * data for the past week. useWeek asks for the data through the action creators and reads it back
 * from the stores, so the page renders first with whatever the stores hold and again when they
 * change. The charts use only the last day of the week, the totals all of it.
 */
import { useEffect } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { useStores } from '@/core/flux';
import { StepChunkActionCreators } from '@/core/steps/StepChunkActionCreators';
import { StepStore } from '@/core/steps/StepStore';
import { TarrowActionCreators } from '@/core/tarrow/TarrowActionCreators';
import { TarrowStore } from '@/core/tarrow/TarrowStore';
import { TextUtils } from '@/core/text/TextUtils';
import { now } from '@/core/time';
import { UserStore } from '@/core/user/UserStore';
import { ActivityHelpers as Helpers } from '@/shared/activities';
import { colors, fonts, lightColors } from '@/shared/theme';
import type { SectionProps } from '.';
import { Specimen } from './Specimen';

const stores = [StepStore, TarrowStore];
/**
 * Seven days that end yesterday: on the 10th they run from the 3rd to the 9th. They are worked out
 * once, when the module loads, so a gallery left open past midnight keeps the same week.
 */
const week = TextUtils.getDayRange(now().subtract(7, 'day'), now().subtract(1, 'day'));
const [first, last] = [week[0], week[6]];

function useWeek(id: string) {
  // Fetches again only when the id changes, as the week is fixed for the life of the module.
  useEffect(() => {
    StepChunkActionCreators.fetchChunkedStepsForDays(id, first?.date ?? '', last?.date ?? '');
    TarrowActionCreators.fetchTarrowDateRangeData(id, first?.date ?? '', last?.date ?? '');
  }, [id]);
  return useStores(
    stores,
    () => ({
      chunks: StepStore.getChunkedStepsForDays(week, id),
      runs: TarrowStore.getSportsForDays(id, week, 'runs'),
    }),
    [id],
  );
}

export default function Activities({ light }: SectionProps) {
  const viewer = UserStore.getViewer();
  const { chunks, runs } = useWeek(viewer?.id ?? '');
  const ink = { color: (light ? lightColors : colors).text };
  const day = last?.moment ?? now();
  // Has no entry until the steps of that day are in the store, so the helpers must cope with
  // undefined.
  const steps = chunks[last?.date ?? ''];
  const totals = Helpers.getActivityTotals(runs, 'run', viewer);

  return (
    <>
      <Specimen name="renderStepChunksForDay: center, bottom">
        <View style={[styles.panel, styles.day]}>{Helpers.renderStepChunksForDay(steps, day, 362)}</View>
        <View style={[styles.panel, styles.low]}>
          {Helpers.renderStepChunksForDay(steps, day, 362, undefined, 32, 'bottom')}
        </View>
      </Specimen>
      <Specimen name="renderStepChunksBetween">
        <View style={[styles.panel, styles.low]}>
          {Helpers.renderStepChunksBetween(steps, day.add(7, 'hour'), day.add(21, 'hour'), 362)}
        </View>
      </Specimen>
      <Specimen name="getActivityTotals of the runs">
        <Text style={[styles.text, ink]}>
          {totals.count} runs, {TextUtils.formattedDistance(totals.distance, true, viewer)}, {totals.calories} kcal
        </Text>
      </Specimen>
    </>
  );
}

/**
 * The panels are dark in both themes; only the text of the totals takes its colour from the theme,
 * through ink.
 */
const styles = StyleSheet.create({
  panel: { backgroundColor: '#12222f', borderRadius: 12, overflow: 'hidden' },
  day: { height: 100 },
  low: { height: 32 },
  text: { fontFamily: fonts.medium, fontSize: 15 },
});
