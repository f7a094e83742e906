import type { SportGroupType } from './records';

export type SportKind = 'runs' | 'bikes' | 'gyms';

interface Names {
  /** What screens and links call a single one. */
  one: string;
  /** The groups that answers send them in. */
  groups: readonly SportGroupType[];
  /** The type of a workout that names none. */
  workoutType?: string;
  /** What the back end calls it in the address of a delete. */
  deletedAs: string;
}

/** Each kind of sport under its name in the store's lists, with the names that others have for it. */
const SPORT_KINDS: Record<SportKind, Names> = {
  runs: { one: 'run', groups: ['runs', 'running_workouts'], workoutType: 'Running', deletedAs: 'run' },
  bikes: { one: 'bike', groups: ['bikes', 'biking_workouts'], workoutType: 'Cycling', deletedAs: 'bike' },
  gyms: { one: 'gym', groups: ['workouts', 'visits'], deletedAs: 'workout' },
};
const ALL = Object.keys(SPORT_KINDS) as SportKind[];

export const kindOfGroup = (group: string): SportKind | undefined =>
  ALL.find((kind) => SPORT_KINDS[kind].groups.some((name) => name === group));

export const kindOfOne = (name: string): SportKind | undefined => ALL.find((kind) => SPORT_KINDS[kind].one === name);

export const workoutTypeOf = (kind: SportKind): string | undefined => SPORT_KINDS[kind].workoutType;

/** "gym" becomes "workout"; other names stand in the address as they are. */
export function deletedAs(name: string): string {
  const kind = kindOfOne(name);
  return kind ? SPORT_KINDS[kind].deletedAs : name;
}
