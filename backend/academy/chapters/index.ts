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

/** In the order of the academy. */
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
