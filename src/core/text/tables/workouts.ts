/*
 * Finds how a workout type is shown: its name, the verb that opens a sentence, an emoji and the
 * address of a picture. The getters all read one table and differ in what they return when the row
 * or its field is missing. The verb falls back to the name, and the name to the type itself, so a
 * type outside the table still gets a readable text.
 */
import { titleCase } from '../words';
import { createLookupTable, type LookupKey } from './lookupTable';
import { mediaAddress } from './media';

interface Workout {
  name?: string;
  /** Begins a sentence: "Ran 5 km". If missing, the name is used. */
  verb?: string;
  emoji?: string;
  thumbnail?: string;
}

/**
 * The parts differ in name but share one verb. Parts IV to VI pass no emoji, so
 * `getEmojiForWorkout` returns 🔥 for them.
 */
const primalPump = (part: string, thumbnail: string, emoji?: string): Workout => ({
  name: `Primal Pump ${part}`,
  verb: 'Primal Pump',
  thumbnail,
  emoji,
});

/** The sports that trackers report, then the app's own programmes. */
const WORKOUTS = createLookupTable<Workout>({
  Other: { name: 'Strength Training', verb: 'Workout' },
  gym: { name: 'Gym', verb: 'Workout' },
  Running: { verb: 'Ran', emoji: ' 🏃' },
  Cycling: { verb: 'Cycled', emoji: ' 🚴' },
  Swimming: { verb: 'Swam', emoji: '💦' },
  Yoga: { emoji: '🧘‍♀️' },
  'Traditional Strength Training': { verb: 'Strength Training', emoji: '🏋️‍♀️' },
  'American Football': { verb: 'Football', emoji: '🏈' },
  Basketball: { emoji: '🏀' },
  Softball: { emoji: '⚾️' },
  Soccer: { emoji: '⚽️' },
  Tennis: { emoji: '🎾' },
  Volleyball: { emoji: '🏐' },
  Hockey: { emoji: '🏒' },
  Cricket: { emoji: '🏏' },
  Golf: { emoji: '⛳️' },
  Badminton: { emoji: '🏸' },
  Boxing: { emoji: '🥊' },

  core: { name: 'Core Builder', thumbnail: '10.jpg', emoji: '⚡️' },
  primal1: primalPump('I', '2.jpg', '🦎'),
  primal2: primalPump('II', '3.jpg', '🦎'),
  primal3: primalPump('III', '4.jpg', '🦎'),
  primal4: primalPump('IV', '5.jpg'),
  primal5: primalPump('V', '6.jpg'),
  primal6: primalPump('VI', '7.jpg'),
  dumbbells_1: { name: 'Dumbbell Training', thumbnail: 'dumbbells_1.jpg' },
  dumbbells_2: { name: 'Dumbbell Training', thumbnail: 'dumbbells_2.jpg' },
  dumbbells_3: { name: 'Dumbbell Training', thumbnail: 'dumbbells_3.jpg' },
  gym_1: { name: 'Gym Training', thumbnail: 'gym_1.jpg' },
  gym_2: { name: 'Gym Training', thumbnail: 'gym_2.jpg' },
  gym_3: { name: 'Gym Training', thumbnail: 'gym_3.jpg' },
  bodyweight_1: { name: 'Bodyweight Training', thumbnail: 'bodyweight_1.jpg' },
  bodyweight_2: { name: 'Bodyweight Training', thumbnail: 'bodyweight_2.jpg' },
  bodyweight_3: { name: 'Bodyweight Training', thumbnail: 'bodyweight_3.jpg' },
});

/**
 * A row needs no `name` where its key already is one: "Running" has none, so the key is returned.
 * `titleCase` raises only the first letter.
 */
export const getWorkoutName = (type: LookupKey): string => WORKOUTS.get(type)?.name ?? titleCase(type);

/**
 * "Yoga" has neither verb nor name and gives "Yoga"; `core` has only a name and gives "Core
 * Builder".
 */
export const getWorkoutVerb = (type: LookupKey): string => WORKOUTS.get(type)?.verb ?? getWorkoutName(type);

export const getEmojiForWorkout = (type: LookupKey): string => WORKOUTS.get(type)?.emoji ?? '🔥';

export function getWorkoutThumbnail(type: LookupKey): string | undefined {
  const thumbnail = WORKOUTS.get(type)?.thumbnail;
  // Without a thumbnail, `&&` returns undefined before an address is built.
  return thumbnail && mediaAddress(`images/workouts/${thumbnail}`);
}

export const getWorkoutThumbUrl = getWorkoutThumbnail;
