import { Text, View, type ViewStyle } from 'react-native';
import type { FoodBucket } from '@/shared/food';
import { HealthScoreHelpers } from '@/shared/healthscore';
import { ifSmall, lazySheet, medium, textSize } from '@/shared/styling';

interface Column {
  value: number;
  percent: number;
}

const USUAL_GAP = 20;

/** Returns a column for each step from the first bucket to the last, including steps without any meals. */
function columnsOf(data: readonly FoodBucket[], gap?: number): Column[] {
  const step = gap || USUAL_GAP;
  const last = Number(data.at(-1)?.score);
  const percents = new Map(data.map(({ score, percent }) => [Number(score), percent]));
  const columns: Column[] = [];
  for (let value = Number(data[0]?.score); value <= last; value += step)
    columns.push({ value, percent: percents.get(value) ?? 0 });
  return columns;
}

export interface HistogramScale {
  /** The difference between the values of two neighbouring columns. */
  gap?: number;
  /** Shown after the number in a column's label. */
  unit?: string;
  /** Labels the columns with letter grades in place of numbers. */
  grades?: boolean;
}

/** Columns up to this value have no label, because all of them have the worst grade. */
const LOWEST_GRADED = 40;

function labelOf({ value, percent }: Column, index: number, { unit = '', grades }: HistogramScale): string {
  if (index % 2 || percent <= 1 || (grades && value <= LOWEST_GRADED)) return '';
  return grades ? HealthScoreHelpers.getScoreGrade(1.14 * value, true) : `${value}${unit}`;
}

/**
 * A bar that contained all meals would be as high as the chart, so the top of the chart is usually empty. Moves the chart
 * up by the empty part, behind the text above it.
 */
function raised(columns: readonly Column[]): ViewStyle {
  const { height, marginTop } = styles.histogramAcross;
  const highest = Math.max(0, ...columns.map(({ percent }) => percent));
  return { marginTop: marginTop - height * (1 - highest / 100) };
}

/** Shows how all meals are distributed over the values of a scale, such as scores. */
export function BucketHistogram({ data, ...scale }: HistogramScale & { data?: readonly FoodBucket[] }) {
  if (!data?.length) return null;
  const columns = columnsOf(data, scale.gap);
  return (
    <View pointerEvents="none" style={[styles.histogramAcross, raised(columns)]}>
      {columns.map((column, index) => {
        // A value of 0 means that nothing was eaten, so its bar is left out. Its index still counts, because every second
        // index gets a label.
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

const styles = lazySheet({
  histogramAcross: { flexDirection: 'row', height: 200, marginTop: 14, marginBottom: 16 },
  bucketColumn: { flex: 1, height: '100%', alignItems: 'center', justifyContent: 'flex-end' },
  barFill: { width: '95%', borderRadius: 4, backgroundColor: '#2f50f1' },
  bucketBottomLabel: {
    fontFamily: medium,
    ...ifSmall(textSize(9, 10), textSize(11, 12)),
    position: 'absolute',
    bottom: -16,
    color: '#fff',
    textAlign: 'center',
  },
});
