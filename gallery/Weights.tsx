/*
 * Shows the weight forecast chart three times from one set of store data: for the viewer, in
 * metric units and with no forecast. An effect requests past weights and the forecast, and a store
 * subscription turns them into the chart's range and extremes.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useStores } from '@/core/flux';
import { TarrowActionCreators } from '@/core/tarrow/TarrowActionCreators';
import { TarrowStore } from '@/core/tarrow/TarrowStore';
import { now } from '@/core/time';
import { UserStore } from '@/core/user/UserStore';
import { WeightForecastChart } from '@/shared/weight';
import type { SectionProps } from '.';
import { Specimen } from './Specimen';

const STORES = [TarrowStore];

export default function Weights(_props: SectionProps) {
  const viewer = UserStore.getViewer();
  const userId = viewer?.id;
  // Skipped without a user. The 400 days requested reach well beyond the 31 that the charts
  // display.
  useEffect(() => {
    if (!userId) return;
    const today = now();
    TarrowActionCreators.fetchWeightDateRangeData(userId, today.subtract(400, 'days').dayKey(), today.dayKey());
    TarrowActionCreators.fetchWeightForecast(userId);
  }, [userId]);
  const chart = useStores(STORES, () => {
    const today = now();
    const startTime = today.subtract(31, 'days').startOf('day');
    const past = TarrowStore.getWeightsBetweenDays(userId, startTime, today);
    const future = TarrowStore.getFutureWeights(userId);
    // The spread makes a new array, so sorting leaves the store's lists in order. An entry without
    // pounds counts as 0 and therefore sorts to the front.
    const byWeight = [...past, ...future].sort((a, b) => (a.pounds ?? 0) - (b.pounds ?? 0));
    const endTime = today.add(3, 'months').endOf('day');
    // With no weights at all, both min and max are undefined.
    return { startTime, endTime, past, future, min: byWeight[0], max: byWeight.at(-1) };
  }, [userId]);
  // Props after the spread replace those from it. The last chart thus loses its forecast points
  // but keeps the min, max and end date worked out with them.
  return (
    <>
      <Specimen name="WeightForecastChart">
        <View style={styles.card}>
          <WeightForecastChart {...chart} viewer={viewer} />
        </View>
      </Specimen>
      <Specimen name="WeightForecastChart in kilograms">
        <View style={styles.card}>
          <WeightForecastChart {...chart} viewer={{ displayPreferences: { units: 'metric' } }} />
        </View>
      </Specimen>
      <Specimen name="WeightForecastChart without a forecast">
        <View style={styles.card}>
          <WeightForecastChart {...chart} future={[]} viewer={viewer} />
        </View>
      </Specimen>
    </>
  );
}

const styles = StyleSheet.create({
  card: { paddingVertical: 14, borderRadius: 14, backgroundColor: '#171e30' },
});
