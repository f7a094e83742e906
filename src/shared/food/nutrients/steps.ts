import type { FoodBucket } from '../records';

export interface Column {
  value: number;
  percent: number;
}

const USUAL_GAP = 20;

/** One column for each step from the first bucket to the last, also where nothing was counted. */
export function columnsOf(data: readonly FoodBucket[], gap?: number): Column[] {
  const step = gap || USUAL_GAP;
  const last = Number(data.at(-1)?.score);
  const percents = new Map(data.map(({ score, percent }) => [Number(score), percent]));
  const columns: Column[] = [];
  for (let value = Number(data[0]?.score); value <= last; value += step)
    columns.push({ value, percent: percents.get(value) ?? 0 });
  return columns;
}
