/**
 * The lives of the sample people. `planOf(day)` tells what happened on a day, and every domain derives
 * its records from it, so that a day's places, steps, heart and food tell the same story. Nothing is
 * stored: a day is made from a seed when it is first asked for, the same at every start.
 *
 * The sample person's life had 420 days when it was first told (`told`): a rhythm of weeks, a journey
 * through Portugal (83 to 72 days before), two short ones (214 and 333 days), a cold (37 to 33 days) and
 * days on which the phone was off (260 and 121 to 119 days). Two days have all that the screens of a day
 * need, see `sampleDays`: a full one and a short one. Later days are added, and most of it happens again.
 *
 * - frame.ts      a day's bones: its chapter, when it began and ended, and its ways (outline.ts)
 * - movement.ts   places, travels, workouts and steps; route.ts draws the ways
 * - body.ts, mind.ts, meals.ts, music.ts, sky.ts   the rest, each part from the ones before
 * - life.ts       puts a day together, up to now
 */
export { venues } from './atlas';
export * from './calendar';
export { type Character, character, DAYS, repeats, sampleDays } from './character';
export { overlap } from './frame';
export { createLife, NEWCOMER } from './life';
export { metersBetween } from './outline';
export { type Dice, dayOfId, dice, idOf } from './seed';
export type * from './types';
