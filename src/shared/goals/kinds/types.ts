import type { Person } from '@/core/text/units';
import type { PictureName } from '@/pictures';

/** Green is for moving, yellow for the body, blue for work, purple for rest. */
export type GoalColor = 'green' | 'yellow' | 'blue' | 'purple';

/** A goal's amounts, in the unit of its type. */
export interface Terms {
  goal: number;
  /** The level when the goal was set. */
  start?: number;
  viewer: Person;
}

export interface GoalProgress {
  /** The field of the goal's progress that counts for the type. */
  field: string;
  /** Values up to this one count as not measured. */
  above?: number;
  /** How much of the goal is reached; 1 is all of it. */
  share(done: number, terms: Terms): number;
  text(done: number, terms: Terms, lastWeek?: boolean): string;
  /** The text while there is no progress. */
  none: string;
}

/** Everything that sets one type of goal apart. */
export interface GoalKind {
  /** Needed where the type itself is not a readable name. */
  name?: string;
  color: GoalColor;
  icon: PictureName;
  sentence(terms: Terms): string;
  /** A second line under the sentence. */
  subtitle?(terms: Terms): string;
  /** The text in rows of lists. Defaults to the sentence. */
  target?(terms: Terms): string;
  /** Goals of a type without it are shown, but not measured. */
  progress?: GoalProgress;
}
