/*
 * Shows how far the tracking of meals has got: a panel with the days, two meters for meals added
 * and identified, and a button that opens the latest meal still waiting for its analysis. Counts
 * and percentages arrive ready-made in `MealTrackingProgress` and are only rounded and limited
 * here. The exported components don't depend on each other, but `Meter` and `MealsToAnalyze` share
 * one sheet.
 */
import { type ComponentProps, memo } from 'react';
import { Text, View } from 'react-native';
import type { Meal } from '@/core/tarrow/records';
import type { DateTime } from '@/core/time';
import { defineSheet, paleBlue, textSize, useSheet } from '@/shared/styling';
import { Button } from '@/shared/ui';
import { Panel } from '../parts/Panel';
import type { PressHandlers } from '../usePressHandlers';
import { FoodStreak } from './FoodStreak';

export interface MealTrackingProgress {
  totalMealsTracked: number;
  identified: number;
  unidentified: number;
  /** The latest meal that waits for its analysis. */
  lastUnread?: { moment: DateTime; meal: Meal };
  /**
   * This and `identifiedPercent` may be fractional or exceed 100, as both the text and the bar
   * limit them.
   */
  trackingPercent: number;
  identifiedPercent: number;
  trendsUnlocked: boolean;
}

/**
 * The props are derived from `FoodStreak`, so a prop added there is accepted and passed on here
 * without a change.
 */
type DaysProps = ComponentProps<typeof FoodStreak> & { title: string; subtitle?: string };

/**
 * A given `subtitle` wins over the hint, even an empty one, because `??` only replaces null and
 * undefined. The hint matters because `FoodStreak` renders nothing without days.
 */
export const FoodDays = memo(function FoodDays({ title, subtitle, ...days }: DaysProps) {
  return (
    <Panel title={title} subtitle={subtitle ?? (!days.foodStreaks?.length && 'No meals in these days')}>
      <FoodStreak {...days} />
    </Panel>
  );
});

export const FoodUnlock = memo(function FoodUnlock({ progress }: { progress: MealTrackingProgress }) {
  const { totalMealsTracked, identified, unidentified, trackingPercent, identifiedPercent } = progress;
  // Without any tracked meal the text stays empty instead of showing a percentage of nothing. The
  // limit comes before the rounding: 66.6 reads 67%, and 130 reads 100%.
  const share = (percent: number, word: string) =>
    totalMealsTracked ? `${Math.round(Math.min(100, percent))}% ${word}` : '';
  // The subtitle names the meals left only from three on; for fewer, the expression is `false`.
  return (
    <Panel
      title="Track all your meals for accurate graphs & averages"
      subtitle={unidentified > 2 && `${unidentified} meals left to analyze`}
    >
      <Meter
        percent={trackingPercent}
        color="#0b72ff"
        count={`${totalMealsTracked} meals added`}
        share={share(trackingPercent, 'coverage')}
      />
      <Meter
        percent={identifiedPercent}
        color="#14ea65"
        count={`${identified} identified`}
        share={share(identifiedPercent, 'analyzed')}
      />
    </Panel>
  );
});

/**
 * The bar's width stays between 2% and 100%, so 0 still shows a sliver and 130 doesn't leave the
 * track. `share` is a separate text, so it can read 0% next to that sliver.
 */
function Meter({ percent, color, count, share }: { percent: number; color: string; count: string; share: string }) {
  const styles = useSheet(sheet);
  return (
    <>
      <View style={styles.track}>
        <View style={[styles.bar, { width: `${Math.min(100, Math.max(2, percent))}%`, backgroundColor: color }]} />
      </View>
      <View style={styles.legend}>
        <Text style={styles.count}>{count}</Text>
        <Text style={styles.share}>{share}</Text>
      </View>
    </>
  );
}

type MealsToAnalyzeProps = { progress: MealTrackingProgress; loaded: boolean } & Pick<PressHandlers, 'handleMealPress'>;

export const MealsToAnalyze = memo(function MealsToAnalyze({ progress, loaded, handleMealPress }: MealsToAnalyzeProps) {
  const styles = useSheet(sheet);
  // `lastUnread` decides what is shown, not the count. A known meal can be opened even before
  // `loaded` is true. Without one, `loaded` keeps the message of completion from appearing while
  // data is still on its way.
  const { unidentified, lastUnread } = progress;
  return (
    <View style={styles.actions}>
      {lastUnread ? (
        <>
          <Text style={styles.title}>{`${unidentified} meals to analyze`}</Text>
          <Button
            label={`Open ${lastUnread.meal} on ${lastUnread.moment.format('dddd, MMMM D')}`}
            onPress={() => handleMealPress(lastUnread.moment, lastUnread.meal)}
          />
        </>
      ) : (
        <Text style={[styles.title, loaded && styles.done]}>{loaded ? 'All meals are analyzed!' : 'Loading...'}</Text>
      )}
    </View>
  );
});

/**
 * The sizes are spread after the shared text styles and must stay there to override them.
 */
const sheet = defineSheet(({ text }) => ({
  track: { height: 8, borderRadius: 4, marginTop: 16, backgroundColor: paleBlue(0.12) },
  bar: { height: 8, borderRadius: 4 },
  legend: { flexDirection: 'row', justifyContent: 'space-between', marginTop: 6 },
  count: { ...text.label, ...textSize(15, 19) },
  share: { ...text.detail, ...textSize(14, 19) },
  actions: { gap: 12, paddingHorizontal: 16, paddingTop: 12, paddingBottom: 20 },
  title: { ...text.title, textAlign: 'center' },
  done: { color: '#6cff76' },
}));
