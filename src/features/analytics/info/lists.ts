import type { Night } from '@/core/sleep/records';
import { SleepStore } from '@/core/sleep/SleepStore';
import type { MindfulnessEntry, Weight } from '@/core/tarrow/records';
import { TarrowStore } from '@/core/tarrow/TarrowStore';
import { TextUtils } from '@/core/text/TextUtils';
import type { User } from '@/core/user/records';
import type { ViewerAndDateRange } from './range';

export type DataRow = { id: string } & (
  | { kind: 'weight'; weight: Weight }
  | { kind: 'night'; night: Night }
  | { kind: 'meditation'; entry: MindfulnessEntry }
  | { kind: 'steps'; count: number }
);

/** The list on the "Data" tab of `InfoScreen`, which shows one kind of data, such as weight. */
export interface DataListConfig {
  title(viewer: User): string;
  /** The title of an empty list. If given, nothing else is shown then. */
  emptyTitle?: string;
  rows(range: ViewerAndDateRange): DataRow[];
  editable?: boolean;
  /** Places the edit button below the title, which is too long to share a line with "Done editing". */
  toggleBelow?: boolean;
  /** How many rows are shown before and after a press on the button. If missing, all rows are shown. */
  more?: { label: string; before: number; after: number };
}

const weightRows = (readings: readonly Weight[]): DataRow[] =>
  readings.map((weight) => ({ kind: 'weight', id: weight.id, weight }));

export const DATA_LIST_CONFIGS = {
  weight: {
    title: () => 'Your Latest Weight Data',
    rows: ({ userId }) => weightRows(TarrowStore.getLatestWeightsForUser(userId)),
    editable: true,
    toggleBelow: true,
    more: { label: 'See older history', before: 5, after: 500 },
  },
  bodyfat: {
    title: () => 'Latest Bodyfat Measurements',
    rows: ({ userId }) => weightRows(TarrowStore.getLatestBodyfatsForUser(userId)),
    editable: true,
    toggleBelow: true,
    more: { label: 'See more weight history', before: 10, after: 500 },
  },
  sleep: {
    title: () => 'Latest Sleep Data',
    rows: ({ userId, days }) =>
      SleepStore.getSleepForDays(userId, days)
        .nights.filter(({ duration }) => duration)
        .reverse()
        .map((night) => ({ kind: 'night', id: night.key ?? '', night })),
    editable: true,
    more: { label: 'See more sleep history', before: 10, after: 365 },
  },
  meditation: {
    title: () => 'Recent Meditation Data',
    emptyTitle: 'No recent mindfulness time',
    rows: ({ userId, days }) =>
      TarrowStore.getMindfulnessForDays(userId, days)
        .items.map((entry): DataRow => ({ kind: 'meditation', id: entry.id, entry }))
        .reverse(),
    editable: true,
    more: { label: 'See more meditation history', before: 10, after: 500 },
  },
  steps: {
    title: ({ stepsService }) => `Latest Steps from ${TextUtils.serviceName(stepsService)}`,
    rows: ({ userId, days }) =>
      Object.entries(TarrowStore.getDailyStepsForDays(userId, days)).map(([id, count]) => ({
        kind: 'steps',
        id,
        count,
      })),
  },
} satisfies Record<string, DataListConfig>;
