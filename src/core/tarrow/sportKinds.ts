import type { SportGroupType } from './records';

export type SportKind = 'runs' | 'bikes' | 'gyms';

interface Names {
  /** The name of a single workout on screens and in links. */
  one: string;
  /** The groups in which responses contain them. */
  groups: readonly SportGroupType[];
  /** The type of workouts that have none of their own. */
  workoutType?: string;
  /** The name in the URL of a delete request. */
  deletedAs: string;
}

/** The kinds of sports under their names in the store, with the names that screens, responses and requests use for them. */
const SPORT_KINDS: Record<SportKind, Names> = {
  runs: { one: 'run', groups: ['runs', 'running_workouts'], workoutType: 'Running', deletedAs: 'run' },
  bikes: { one: 'bike', groups: ['bikes', 'biking_workouts'], workoutType: 'Cycling', deletedAs: 'bike' },
  gyms: { one: 'gym', groups: ['workouts', 'visits'], deletedAs: 'workout' },
};
const ALL = Object.keys(SPORT_KINDS) as SportKind[];

export const kindOfGroup = (group: string): SportKind | undefined =>
  ALL.find((kind) => SPORT_KINDS[kind].groups.some((name) => name === group));

export const kindOfSport = (name: string): SportKind | undefined => ALL.find((kind) => SPORT_KINDS[kind].one === name);

export const workoutTypeOf = (kind: SportKind): string | undefined => SPORT_KINDS[kind].workoutType;

/** Returns the name in the URL of a delete request: "workout" for "gym". Unknown names are returned as they are. */
export function deletedAs(name: string): string {
  const kind = kindOfSport(name);
  return kind ? SPORT_KINDS[kind].deletedAs : name;
}
