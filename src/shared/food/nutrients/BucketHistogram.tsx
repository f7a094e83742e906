import { Text, View, type ViewStyle } from 'react-native';
import { HealthScoreHelpers } from '@/shared/healthscore';
import type { FoodBucket } from '../records';
import { styles } from '../styles';
import { type Column, columnsOf } from './steps';

export interface HistogramScale {
  /** From one column to the next. */
  gap?: number;
  /** After the numbers. */
  unit?: string;
  /** Letters in place of numbers. */
  grades?: boolean;
}

/** Below this every grade is the worst one. */
const LOWEST_GRADED = 40;

function labelOf({ value, percent }: Column, index: number, { unit = '', grades }: HistogramScale): string {
  if (index % 2 || percent <= 1 || (grades && value <= LOWEST_GRADED)) return '';
  return grades ? HealthScoreHelpers.getScoreGrade(1.14 * value, true) : `${value}${unit}`;
}

/** Room for the labels of low bars, in percent. */
const LOWEST = 12;

/** The row is as high as all meals together, which no bar is: what stays empty lies behind the text above. */
function raised(columns: readonly Column[]): ViewStyle {
  const { height, marginTop } = styles.histogramAcross;
  const highest = Math.max(LOWEST, ...columns.map(({ percent }) => percent));
  return { marginTop: marginTop - height * (1 - highest / 100) };
}

/** How many meals lie at each value, in shares of all. */
export function BucketHistogram({ data, ...scale }: HistogramScale & { data?: readonly FoodBucket[] }) {
  if (!data?.length) return null;
  const columns = columnsOf(data, scale.gap);
  return (
    <View pointerEvents="none" style={[styles.histogramAcross, raised(columns)]}>
      {columns.map((column, index) => {
        // Nothing eaten is no meal; its place still counts for who gets a label.
        if (!column.value) return null;
        const label = labelOf(column, index, scale);
        return (
          <View key={column.value} style={styles.bucketColumn}>
            <View style={[styles.barFill, { height: `${column.percent}%` }]} />
            {label ? (
              <Text allowFontScaling={false} numberOfLines={1} style={styles.bucketBottomLabel}>
                {label}
              </Text>
            ) : null}
          </View>
        );
      })}
    </View>
  );
}
