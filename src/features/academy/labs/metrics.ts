import type { HealthScoreRecord } from '@/core/insights/records';
import { TextUtils } from '@/core/text/TextUtils';
import { createLookupTable } from '@/core/text/tables/lookupTable';
import type { Experiment } from '@/core/user/records';
import { HealthScoreHelpers } from '@/shared/healthscore';

export interface Metric {
  label: string;
  value?: string;
  unit?: string;
  /** Nothing was measured, and the value is "??". */
  unknown?: boolean;
  change?: { text: string; rose: boolean };
}

/** "grade" shows a letter in place of the number, and "h" turns seconds into hours. */
type Unit = 'grade' | 'h' | 'ms' | 'bpm' | 'lbs' | '%' | '';

function written(amount: number, unit: Unit): Pick<Metric, 'value' | 'unit'> {
  if (unit === 'grade') return { value: HealthScoreHelpers.getScoreGrade(amount, true) };
  return { value: unit === 'h' ? (amount / 3600).toFixed(1) : String(amount), unit };
}

/** The keys are the names in `Benefit.metrics`. `factor` is the field of the health score that contains the value. */
const BASELINE = createLookupTable<readonly [factor: string, unit: Unit]>({
  hrv: ['hrvMs', 'ms'],
  mood: ['mood', '%'],
  stress: ['stress', 'grade'],
  energy: ['moodEnergy', 'grade'],
  focus: ['digitalFocus', '%'],
  productive: ['digitalDuration', 'grade'],
  weight: ['pounds', 'lbs'],
  bodyfat: ['bodyfatPercent', '%'],
  healthscore: ['totalScore', ''],
  steps: ['activitySteps', 'grade'],
  workouts: ['activityWorkouts', 'grade'],
  vo2max: ['vo2max', 'grade'],
  sleepscore: ['sleep', 'grade'],
  rhr: ['rhrBpm', 'bpm'],
  duration: ['sleepSeconds', 'h'],
});

export function baselineMetrics(keys: string, score: HealthScoreRecord | null | undefined): Metric[] {
  const factors: Record<string, number | undefined> = { ...score?.scoreBreakdown, totalScore: score?.totalScore };
  return keys
    .split(',')
    .filter((key) => key !== 'speed')
    .map((key) => {
      const label = TextUtils.getCategoryDisplayName(key);
      const [factor, unit = ''] = BASELINE.get(key) ?? [];
      const amount = factor && factors[factor];
      return amount ? { label, ...written(amount, unit) } : { label, value: '??', unknown: true };
    });
}

/** The values whose changes an experiment shows, with their units. */
const CHANGES = createLookupTable<Unit>({
  digital: 'grade',
  steps: '',
  activitySteps: 'grade',
  activity: 'grade',
  stress: 'grade',
  mood: '%',
  moodEnergy: 'grade',
  bodyfatPercent: '',
  pounds: '',
  sleep: 'grade',
  sleepSeconds: 'h',
  hrvMs: 'ms',
  rhrBpm: 'bpm',
  total: '',
  vo2maxValue: '',
});

/** Highest change first, so decreases come last. `sleepSeconds` changes by seconds, all other values by percent. */
export function changedMetrics({ startValues, endValues, deltaValues }: Experiment): Metric[] {
  return Object.entries(deltaValues ?? {})
    .filter(([key, delta]) => CHANGES.has(key) && delta)
    .sort(([, a], [, b]) => a - b)
    .reverse()
    .map(([key, delta]) => {
      const unit = CHANGES.get(key) ?? '';
      const amount = endValues?.[key] || (startValues?.[key] ?? endValues?.[key]);
      const known = typeof amount === 'number' && (amount !== 0 || unit === 'h');
      const size = unit === 'h' ? `${Math.round(delta / 60)} min` : `${delta}%`;
      return {
        label: TextUtils.getCategoryDisplayName(key),
        ...(known && written(amount, unit)),
        change: { text: `${delta > 0 ? '+' : ''}${size}`, rose: delta > 0 },
      };
    });
}
