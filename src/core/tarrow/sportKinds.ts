import type { SportGroupType } from './records';

export type SportKind = 'runs' | 'bikes' | 'gyms';

interface Names {
  /** The name of a single workout on screens and in links. */
  one: string;
  /** The groups of a response that contain workouts of this kind. */
  groups: readonly SportGroupType[];
  /** The type of a workout whose record has none. */
  workoutType?: string;
  /** The name in the URL of a delete request. */
  deletedAs: string;
}

/** The keys are the names in the store. The values are the names that screens, responses and requests use. */
const SPORT_KINDS: Record<SportKind, Names> = {
  runs: { one: 'run', groups: ['runs', 'running_workouts'], workoutType: 'Running', deletedAs: 'run' },
  bikes: { one: 'bike', groups: ['bikes', 'biking_workouts'], workoutType: 'Cycling', deletedAs: 'bike' },
  gyms: { one: 'gym', groups: ['workouts', 'visits'], deletedAs: 'workout' },
};
const ALL = Object.keys(SPORT_KINDS) as SportKind[];

export const sportKindOfGroup = (group: string): SportKind | undefined =>
  ALL.find((kind) => SPORT_KINDS[kind].groups.some((name) => name === group));

export const kindOfSport = (name: string): SportKind | undefined => ALL.find((kind) => SPORT_KINDS[kind].one === name);

export const workoutTypeOf = (kind: SportKind): string | undefined => SPORT_KINDS[kind].workoutType;

/** Returns the name in the URL of a delete request: "workout" for "gym". Unknown names are returned as they are. */
export function nameInDeleteUrl(name: string): string {
  const kind = kindOfSport(name);
  return kind ? SPORT_KINDS[kind].deletedAs : name;
}
