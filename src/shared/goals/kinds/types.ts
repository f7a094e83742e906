import type { UserWithUnits } from '@/core/text/units';
import type { PictureName } from '@/pictures';

/** Green is for moving, yellow for the body, blue for work, purple for rest. */
export type GoalColor = 'green' | 'yellow' | 'blue' | 'purple';

/** The values from which a goal's texts and progress are computed, in the unit of the goal's type. */
export interface GoalValues {
  goal: number;
  /** The value when the goal was set. */
  start?: number;
  viewer: UserWithUnits;
}

export interface GoalProgress {
  /** The field of `goalProgress` that holds the progress of this type. */
  field: string;
  /** Progress up to this value counts as not measured. */
  above?: number;
  /** Writes an amount as the texts of the goal do. It is missing if these don't round. */
  write?(amount: number, viewer: UserWithUnits): string;
  /** How much of the goal is reached; 1 is all of it. */
  share(done: number, terms: GoalValues): number;
  text(done: number, terms: GoalValues, lastWeek?: boolean): string;
  /** The text while there is no progress. */
  none: string;
}

/** Everything that sets one type of goal apart. */
export interface GoalKind {
  /** Needed where the type itself is not a readable name. */
  name?: string;
  color: GoalColor;
  icon: PictureName;
  sentence(terms: GoalValues): string;
  /** A second line under the sentence. */
  subtitle?(terms: GoalValues): string;
  /** The text in rows of lists. Defaults to the sentence. */
  target?(terms: GoalValues): string;
  /** If this is missing, goals of the type are shown without progress. */
  progress?: GoalProgress;
}
