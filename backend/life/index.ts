/**
 * Generates the lives of the sample people. `planOf(day)` returns what happened on a day, and every domain derives its
 * records from it, so that places, steps, heart rate and food fit together. Nothing is stored: a day is generated from a
 * seed when it is first needed, the same at every start.
 *
 * The sample person's life has 420 days up to `referenceDay`, the day on which the data file was created: ordinary weeks,
 * a journey through Portugal (83 to 72 days before), two short ones (214 and 333 days), a cold (37 to 33 days) and days on
 * which the phone was off (260 and 121 to 119 days). Two days are for trying the screens of a day, see `fullAndShortDay`:
 * one has data for every row, the other hardly any. New days are added as time passes, and most events repeat.
 *
 * - outline.ts: the outline of a day: its special events, when it began and ended, and its journeys (plannedTrips.ts)
 * - movement.ts: places, travels, workouts and steps; route.ts draws the trips
 * - body.ts, mind.ts, meals.ts, music.ts, sky.ts: the rest, each derived from the ones before
 * - life.ts: puts a day together, up to now
 */
export { venues } from './atlas';
export * from './calendar';
export { type Character, createCharacter, fullAndShortDay, SAMPLE_DAYS, wrapDaysAgo } from './character';
export { createLife, NEWCOMER_DAYS } from './life';
export { overlapDuration } from './outline';
export { metersBetween } from './plannedTrips';
export { dayOfId, type SeededRandom, seededId, seededRandom } from './seed';
export type * from './types';
