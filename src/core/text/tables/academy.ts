/*
 * Picks the picture for a topic of the academy, in colour or in black and white. `TOPICS` is built
 * once on import and leads from a topic to the base name of its file.
 */
import type { PictureName } from '@/pictures';
import { invertToLookupTable, type LookupKey } from './lookupTable';

/**
 * Each property is a file name, and its list holds the topics that show it. Topics and file names
 * can differ: "glucose" uses `sugar`, and "quality" shares `food`.
 */
const TOPICS = invertToLookupTable({
  goals: ['goals'],
  baseline: ['baseline'],
  food: ['food', 'quality'],
  breathwork: ['breathwork'],
  meditation: ['meditation'],
  muscle: ['muscle'],
  sleep: ['sleep'],
  steps: ['steps', 'activity'],
  sugar: ['glucose'],
  timing: ['timing'],
  workouts: ['workouts'],
});

/**
 * With "glucose" and `blackWhite` true, the result is `academy/bw/sugar.png`. Without the flag,
 * the folder is `color`.
 */
export function getAcademyIconImage(topic: LookupKey, blackWhite?: boolean): PictureName | undefined {
  const file = TOPICS.get(topic);
  // An unknown or null topic has no file name, so `&&` passes on undefined instead of building a
  // path that contains "undefined".
  return file && `academy/${blackWhite ? 'bw' : 'color'}/${file}.png`;
}

/** Always empty: the chapters come from the back end, see `UserStore`. */
export const getChapterInfo = (_slug: LookupKey): Record<string, never> => ({});
