import { useCallback, useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { getSizes } from '@/core/screen/ScreenSizes';
import { HourFormat } from '@/core/text/HourFormat';
import { now } from '@/core/time';
import { List } from '@/shared/ui';
import { WhileShowing } from '@/shared/WhileShowing';
import { CurrentTimeOverlay } from './CurrentTimeOverlay';
import { GoalCreateButton } from './GoalCreateButton';
import { type DrawnDay, rowsOf } from './rows';
import type { HelixDayProps, RenderGoalCreateButton } from './types';
import { useHrvRange } from './useHrvRange';

/** One day: everything that is known about it, row under row on the same 24 hours. */
export function HelixDay(props: HelixDayProps) {
  const { meals, percent, light, fullscreen, demo, handleGoalCreatePress, handleRefresh } = props;
  const hrvRange = useHrvRange(props.hrv);
  const mealItems = useMemo(
    () => [meals?.breakfast, meals?.lunch, meals?.dinner].flatMap((meal) => meal ?? []),
    [meals],
  );

  const renderGoalCreateButton: RenderGoalCreateButton = useCallback(
    (kind, compact) =>
      fullscreen || demo ? null : (
        <GoalCreateButton kind={kind} compact={compact} light={light} onPress={handleGoalCreatePress} />
      ),
    [fullscreen, demo, light, handleGoalCreatePress],
  );

  const day: DrawnDay = { ...props, ...hrvRange, mealItems, wholePercent: Math.round(percent), renderGoalCreateButton };
  return (
    <WhileShowing showing={props.showing}>
      <View style={styles.frame}>
        <List
          data={rowsOf(day)}
          keyExtractor={({ id }) => id}
          renderItem={({ item }) => <>{item.content}</>}
          initialNumToRender={6}
          maxToRenderPerBatch={3}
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
    </WhileShowing>
  );
}

const styles = StyleSheet.create({
  frame: { flex: 1 },
  header: { paddingTop: 24 },
  footer: { height: getSizes().windowHeight * 0.18 },
});
