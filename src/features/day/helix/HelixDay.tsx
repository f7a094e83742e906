import { useState } from 'react';
import { FlatList, RefreshControl, StyleSheet, View } from 'react-native';
import { getSizes } from '@/core/screen/ScreenSizes';
import { useTimers } from '@/shared/useTimers';
import { WhileShowing } from '@/shared/WhileShowing';
import { type DrawnDay, type Row, rows } from './rows';
import type { HelixDayProps } from './types';
import { useHrvRange } from './useHrvRange';

const REFRESHING = 1200;

/** One day: everything that is known about it, row under row on the same 24 hours. */
export function HelixDay(props: HelixDayProps) {
  const { showing, percent, handleRefresh, renderParagraph, tw } = props;
  const timers = useTimers();
  const [refreshing, setRefreshing] = useState(false);
  const { minHrv, maxHrv } = useHrvRange(props.hrv);
  const day: DrawnDay = { ...props, wholePercent: Math.round(percent), minHrv, maxHrv };

  const refresh = () => {
    setRefreshing(true);
    handleRefresh?.();
    timers.after(REFRESHING, () => setRefreshing(false));
  };

  return (
    <WhileShowing showing={showing}>
      <View style={styles.frame}>
        <FlatList
          data={rows.filter(({ listed }) => listed?.(day) ?? true)}
          keyExtractor={({ id }) => id}
          renderItem={({ item }) => drawRow(item, day)}
          extraData={day}
          initialNumToRender={6}
          showsVerticalScrollIndicator={false}
          refreshControl={
            <RefreshControl refreshing={refreshing} onRefresh={refresh} tintColor="#15c0ff" colors={['#15c0ff']} />
          }
          ListHeaderComponent={<View style={styles.header}>{tw && renderParagraph?.()}</View>}
          ListFooterComponent={<View style={styles.footer} />}
        />
      </View>
    </WhileShowing>
  );
}

function drawRow({ from = 0, draw }: Row, day: DrawnDay) {
  return <>{day.percent >= from && draw(day)}</>;
}

const styles = StyleSheet.create({
  frame: { flex: 1 },
  header: { paddingTop: 24 },
  footer: { height: getSizes().windowHeight * 0.18 },
});
