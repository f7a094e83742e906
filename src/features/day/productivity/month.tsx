import { View } from 'react-native';
import type { ComputerDay } from '@/core/tarrow/summaries';
import { styles } from './styles';

type Day = Pick<ComputerDay, 'date' | 'productivity' | 'unproductive'>;
type Days = readonly (Day | null | undefined)[] | Readonly<Record<string, Day | null | undefined>>;

/** The time that fills one half of the graph. */
const TEN_HOURS = 36_000;
const heightOf = (seconds = 0) => ({ height: `${100 * Math.min(1, seconds / TEN_HOURS)}%` }) as const;

/** A column for each day: productive time goes up from the middle, all other time goes down. */
export const renderMonthGraph = (days: Days) =>
  Object.values<Day | null | undefined>(days).map((day) =>
    day ? (
      <View key={`${day.date}computermonth`} style={styles.computerMonthGraphBar}>
        <View style={styles.computerMonthBarTop}>
          <View style={[styles.computerMonthBarGreen, heightOf(day.productivity)]} />
        </View>
        <View style={styles.computerMonthBarBottom}>
          <View style={[styles.computerMonthBarRed, heightOf(day.unproductive)]} />
        </View>
      </View>
    ) : null,
  );
