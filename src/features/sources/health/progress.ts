import type { UploadEvents, UploadScope, UploadStage, UploadTotalField } from '@/platform/health/types';

/**
 * For each stage, the field of its events that has the total. The events of the steps have no total, but a first and a last
 * date: the total is the number of days between them.
 */
const STAGES: Record<UploadStage, UploadTotalField | undefined> = {
  sleep: 'sleepTotal',
  heartrate: 'heartTotal',
  weight: 'weightTotal',
  workout: 'workoutTotal',
  steps: undefined,
  bloodpressure: 'bloodPressureTotal',
  bloodsugar: 'bloodSugarTotal',
  menstrual: 'menstrualTotal',
  bodyfat: 'bodyFatTotal',
};

const isStage = (key: string): key is UploadStage => Object.hasOwn(STAGES, key);

export interface Progress {
  /** Whether the upload has sent its first `TotalUpdate` or `SyncUpdate` event. */
  syncing: boolean;
  finished: boolean;
  /** What the upload is reading at the moment. */
  currently: string;
  totals: Partial<Record<UploadStage, number>>;
  done: Partial<Record<UploadStage, boolean>>;
  /** The stages that ended without being completed. */
  failed: string[];
}

export type UploadStep =
  | { [Name in keyof UploadEvents]: { name: Name } & UploadEvents[Name] }[keyof UploadEvents]
  | { name: 'Started'; scope: UploadScope }
  /**
   * The upload has sent no event for a long time, so it is treated as finished. Stages that were only partly uploaded are
   * added to `failed`. Stages without any event are not, because a stage without data may never send one.
   */
  | { name: 'Silence' };

export const NOT_STARTED: Progress = {
  syncing: false,
  finished: false,
  currently: '',
  totals: {},
  done: {},
  failed: [],
};

const EXPECTED_DAYS: Record<UploadScope, number> = { quick: 30, full: 365 };

function withTotal(before: Progress, event: UploadEvents['TotalUpdate']): Progress {
  const { stage, firstStepDate = '', lastStepDate = '' } = event;
  if (!isStage(stage)) return before;
  const field = STAGES[stage];
  const total = field ? event[field] : Math.trunc((Date.parse(lastStepDate) - Date.parse(firstStepDate)) / 86_400_000);
  return {
    ...before,
    totals: { ...before.totals, [stage]: total },
    done: field && total === 0 ? { ...before.done, [stage]: true } : before.done,
  };
}

function withCount(before: Progress, { stage, count, totalCount }: UploadEvents['SyncUpdate']): Progress {
  if (!isStage(stage)) return before;
  return {
    ...before,
    currently: stage === 'workout' ? 'fitness' : stage,
    done: stage === 'steps' ? before.done : { ...before.done, [stage]: !totalCount || count >= totalCount },
  };
}

function withEnd(before: Progress, { stage, completed }: UploadEvents['Completed']): Progress {
  const others = before.failed.filter((key) => key !== stage);
  if (completed !== 'true') return { ...before, failed: [...others, stage] };
  return { ...before, failed: others, done: isStage(stage) ? { ...before.done, [stage]: true } : before.done };
}

const halfWay = ({ done, failed }: Progress): string[] =>
  Object.keys(done).filter((stage) => isStage(stage) && done[stage] === false && !failed.includes(stage));

function apply(before: Progress, step: UploadStep): Progress {
  switch (step.name) {
    case 'Started':
      return { ...NOT_STARTED, totals: { steps: EXPECTED_DAYS[step.scope] } };
    case 'CurrentUpdate':
      return { ...before, currently: step.current };
    case 'TotalUpdate':
      return before.finished ? before : { ...withTotal(before, step), syncing: true };
    case 'SyncUpdate':
      return before.finished ? before : { ...withCount(before, step), syncing: true };
    case 'Completed':
      return withEnd(before, step);
    case 'Silence':
      return { ...before, finished: true, failed: [...before.failed, ...halfWay(before)] };
  }
}

export function progressReducer(before: Progress, step: UploadStep): Progress {
  const after = apply(before, step);
  const allDone = Object.values(after.done).filter(Boolean).length === Object.keys(STAGES).length;
  return allDone ? { ...after, finished: true } : after;
}
