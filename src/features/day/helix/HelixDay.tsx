/*
 * Puts a day's data together and shows it as a list of rows, with the current time laid over them
 * if the day is today. The props, the variability range, the meals and a function for goal buttons
 * are merged into one object, from which rowsOf makes the rows. FreezeWhenHidden wraps the output
 * only, so the hooks here still run for a hidden day.
 */
import { useCallback, useEffect, useMemo, useState } from 'react';
import { View } from 'react-native';
import { getSizes } from '@/core/screen/ScreenSizes';
import type { HrvSample } from '@/core/tarrow/records';
import { HourFormat } from '@/core/text/HourFormat';
import { now } from '@/core/time';
import { useTimers } from '@/shared/hooks/useTimers';
import { lazySheet } from '@/shared/styling';
import { List } from '@/shared/ui';
import { FreezeWhenHidden } from '../FreezeWhenHidden';
import { CurrentTimeOverlay } from './CurrentTimeOverlay';
import { GoalCreateButton } from './GoalCreateButton';
import { type RowsData, rowsOf } from './rows';
import type { HelixDayProps, RenderGoalCreateButton } from './types';

type Samples = readonly HrvSample[] | undefined;

interface HrvRange {
  minHrv: Partial<HrvSample>;
  maxHrv: Partial<HrvSample>;
}

const OPENING = 800;
/**
 * Shared, so the empty objects inside stay identical between renders and memoized rows see no
 * change.
 */
const UNKNOWN: HrvRange = { minHrv: {}, maxHrv: {} };

/** Returns the lowest and the highest sample. If several are equal, it is the first one. */
function rangeOf(samples: Samples): HrvRange {
  // A missing list and an empty one both leave `first` undefined, which leads to UNKNOWN.
  const [first, ...others] = samples ?? [];
  if (!first) return UNKNOWN;
  return {
    minHrv: others.reduce((min, sample) => (sample.hrv < min.hrv ? sample : min), first),
    maxHrv: others.reduce((max, sample) => (sample.hrv > max.hrv ? sample : max), first),
  };
}

/**
 * Returns the samples with the day's lowest and highest heart rate variability. Both are empty objects for the first 0.8
 * seconds after mounting, unless `samples` changes earlier.
 */
function useHrvRange(samples: Samples): HrvRange {
  const timers = useTimers();
  // Remembers the array present at mounting. It is compared by identity, so a parent that passes a
  // fresh array, even with equal values, ends the wait early.
  const [opening, setOpening] = useState<{ samples: Samples } | null>({ samples });
  useEffect(() => {
    timers.after(OPENING, () => setOpening(null));
  }, [timers]);
  const range = useMemo(() => rangeOf(samples), [samples]);
  return opening && opening.samples === samples ? UNKNOWN : range;
}

/** Everything that is known about a day, as rows that share a 24-hour axis. */
export function HelixDay(props: HelixDayProps) {
  const { meals, percent, light, fullscreen, demo, handleGoalCreatePress, handleRefresh } = props;
  const hrvRange = useHrvRange(props.hrv);
  // Breakfast, lunch and dinner keep this order; a missing meal adds nothing, and a meal given as
  // an array is spread into its items.
  const mealItems = useMemo(
    () => [meals?.breakfast, meals?.lunch, meals?.dinner].flatMap((meal) => meal ?? []),
    [meals],
  );

  // Keeps its identity until a dependency changes; a new function on each render would make
  // memoized rows draw again.
  const renderGoalCreateButton: RenderGoalCreateButton = useCallback(
    (kind, compact) =>
      fullscreen || demo ? null : (
        <GoalCreateButton kind={kind} compact={compact} light={light} onPress={handleGoalCreatePress} />
      ),
    [fullscreen, demo, light, handleGoalCreatePress],
  );

  // Fields after `props` win over those of the same name. The rows also get a rounded percent, 80
  // for 80.26, while the overlay below gets the exact value.
  const day: RowsData = { ...props, ...hrvRange, mealItems, wholePercent: Math.round(percent), renderGoalCreateButton };
  return (
    <FreezeWhenHidden showing={props.showing}>
      <View style={styles.frame}>
        <List
          data={rowsOf(day)}
          keyExtractor={({ id }) => id}
          renderItem={({ item }) => <>{item.content}</>}
          initialNumToRender={6}
          maxToRenderPerBatch={1}
          showsVerticalScrollIndicator={false}
          onRefresh={() => handleRefresh?.()}
          ListHeaderComponent={<View style={styles.header}>{props.tw && props.renderParagraph?.()}</View>}
          ListFooterComponent={<View style={styles.footer} />}
        />
        {props.today && (
          <CurrentTimeOverlay
            percent={percent}
            currentTime={now().format(HourFormat.is24HourFormat() ? 'HH:mm' : 'h:mma')}
            light={light}
          />
        )}
      </View>
    </FreezeWhenHidden>
  );
}

const styles = lazySheet({
  frame: { flex: 1 },
  header: { paddingTop: 24 },
  footer: { height: getSizes().windowHeight * 0.18 },
});
