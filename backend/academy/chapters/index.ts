import { baseline } from './baseline';
import { breathwork } from './breathwork';
import type { Chapter } from './chapter';
import { food } from './food';
import { glucose } from './glucose';
import { goals } from './goals';
import { meditation } from './meditation';
import { muscle } from './muscle';
import { quality } from './quality';
import { sleep } from './sleep';
import { steps } from './steps';
import { timing } from './timing';
import { workouts } from './workouts';

export type { Chapter } from './chapter';

/** The chapters in the order in which the academy shows them. */
export const chapters: readonly Chapter[] = [
  goals,
  baseline,
  sleep,
  food,
  steps,
  glucose,
  timing,
  muscle,
  breathwork,
  meditation,
  quality,
  workouts,
];
