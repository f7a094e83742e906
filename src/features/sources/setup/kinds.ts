/*
 * Defines the rows of the setup list, grouped in sections, and what each kind of data links to: a
 * graph, a part of the analytics screen and a help topic. The same keys name the findings in
 * setupState.ts, which is how a row is matched with its data. The platform is checked once, while
 * the table is built.
 */
import { isIos } from '@/platform/os';
import type { HelpTopic } from './helpContents';

export type DataKind =
  | 'steps'
  | 'sleep'
  | 'computer'
  | 'weather'
  | 'rhr'
  | 'hrv'
  | 'mood'
  | 'meditation'
  | 'run'
  | 'bike'
  | 'gym'
  | 'weight'
  | 'bodyfat'
  | 'music'
  | 'dna';

export interface DataKindRow {
  /**
   * Each kind has one row, 15 in all, and the setup test counts on that number.
   */
  key: DataKind;
  /** The website's name for the graph of this kind. */
  trend?: string;
  /** The section of the analytics screen that has this kind. */
  analytics?: { section: string; subsection?: string };
  /**
   * Without a topic, as for rhr, hrv, music and dna, there are no instructions in `HELP_CONTENTS`
   * to open.
   */
  help?: HelpTopic;
  smallIcon?: boolean;
  smallTitle?: boolean;
}

// biome-ignore format: a table, one kind to a line
export const SECTIONS: { header?: string; rows: DataKindRow[] }[] = [
  { rows: [
    { key: 'steps', trend: 'steps', analytics: { section: 'steps' }, smallIcon: true },
    { key: 'sleep', trend: 'sleep', analytics: { section: 'sleep' }, help: 'sleep', smallIcon: true },
    { key: 'computer', trend: 'computer', analytics: { section: 'computer' }, help: 'computer' },
    { key: 'weather', trend: isIos ? 'weather' : undefined, help: 'location' },
    { key: 'rhr', trend: 'rhr', analytics: { section: 'sleep' }, smallTitle: true },
    { key: 'hrv', trend: 'hrv', analytics: { section: 'sleep' }, smallTitle: true },
  ] },
  { header: 'MINDFULNESS', rows: [
    { key: 'mood', trend: 'mood', analytics: { section: 'mood' }, help: 'meditation' },
    { key: 'meditation', trend: 'meditation', analytics: { section: 'meditation' }, help: 'meditation', smallIcon: true },
  ] },
  { header: 'SPORTS', rows: [
    { key: 'run', trend: 'runs', analytics: { section: 'exercise', subsection: 'Running' }, help: 'workout' },
    { key: 'bike', trend: 'bikes', analytics: { section: 'exercise', subsection: 'Cycling' }, help: 'workout' },
    { key: 'gym', trend: 'workouts', analytics: { section: 'exercise' }, help: 'workout' },
  ] },
  { header: 'WEIGHT', rows: [
    { key: 'weight', trend: 'weight', analytics: { section: 'weight' }, help: 'weight' },
    { key: 'bodyfat', trend: 'bodyfat', analytics: { section: 'weight' }, help: 'weight' },
  ] },
  { header: 'OTHER', rows: [
    { key: 'music' },
    { key: 'dna', smallIcon: true },
  ] },
];
