/*
 * Holds the tiles for questions that allow several answers, and converts between the chosen keys
 * and the text that is stored for them. `parseTileKeys` turns the text into a list,
 * `toggleTileKey` changes that list with each tap, and `joinTileKeys` turns it back into text.
 * Joining follows `storedOrder` rather than the order of tapping, so the same choice gives the
 * same text. The main goals at the end are separate from this and have no tile set.
 */
import type { PictureName } from '@/pictures';

export interface Tile {
  /**
   * Becomes part of the stored text, so it must not contain a comma.
   */
  key: string;
  label: string;
  picture: PictureName;
  /** Its picture is drawn smaller than the others. */
  small?: boolean;
  /**
   * Just a mark: nothing in this module filters by it, so whoever draws the tiles has to.
   */
  iosOnly?: boolean;
}

/** A question with several answers, which are stored as one text. */
export interface TileSet {
  slug: 'workouts' | 'devices';
  /** Stored with the answer. */
  title: string;
  /** Shown above the tiles. */
  heading: string;
  hint: string;
  tiles: readonly Tile[];
  /** The order in which chosen keys are joined. */
  storedOrder: readonly string[];
}

const WORKOUT_TILES: Tile[] = [
  { key: 'walk', label: 'Walk', picture: 'icons/icon_steps.png', small: true },
  { key: 'run', label: 'Run', picture: 'icons/icon_run.png' },
  { key: 'cycle', label: 'Cycle', picture: 'icons/icon_bike.png' },
  { key: 'yoga', label: 'Yoga', picture: 'icons/icon_fire.png' },
  { key: 'gym', label: 'Weights', picture: 'icons/icon_gym.png' },
  { key: 'swim', label: 'Swim', picture: 'places/icons/swim.png' },
  { key: 'classes', label: 'Classes', picture: 'icons/icon_fire.png' },
  { key: 'crossfit', label: 'Crossfit', picture: 'icons/icon_gym.png' },
  { key: 'other', label: 'Other', picture: 'icons/icon_fire.png' },
];

export const WORKOUTS: TileSet = {
  slug: 'workouts',
  title: 'What type of exercise do you do?',
  heading: 'What type of workouts do\u00a0you\u00a0like\u00a0to\u00a0do?',
  hint: 'Tap to select your workouts',
  tiles: WORKOUT_TILES,
  storedOrder: WORKOUT_TILES.map(({ key }) => key),
};

/**
 * Here `storedOrder` differs from the order of the tiles, so it is written out. A new device must
 * be added to both lists, or `joinTileKeys` drops it. Its place among the tiles matters too:
 * `COMMON_DEVICES` takes the first nine, up to `blood_pressure`. It keeps the full `storedOrder`,
 * so a stored `whoop` survives joining there. Tapping Fitbit and then Apple Watch is stored as
 * `apple_watch,fitbit`.
 */
export const DEVICES: TileSet = {
  slug: 'devices',
  title: 'What type of devices do you use?',
  heading: 'What devices are you using\u00a0right\u00a0now?',
  hint: 'Tap to select your devices',
  tiles: [
    { key: 'apple_watch', label: 'Apple Watch', picture: 'devices/watch.jpg', iosOnly: true },
    { key: 'fitbit', label: 'Fitbit', picture: 'devices/fitbit.jpg' },
    { key: 'garmin', label: 'Garmin', picture: 'devices/garmin.jpg' },
    { key: 'withings_scale', label: 'Withings scale', picture: 'devices/withings.jpg' },
    { key: 'fitbit_scale', label: 'Fitbit scale', picture: 'devices/aria.jpg' },
    { key: 'other_scale', label: 'Other scale', picture: 'devices/offline_scale.jpg' },
    { key: 'oura', label: 'Oura Ring', picture: 'devices/oura.jpg' },
    { key: 'glucose', label: 'Glucose Monitor', picture: 'devices/glucose.jpg' },
    { key: 'blood_pressure', label: 'Blood pressure', picture: 'devices/bloodpressure.jpg' },
    { key: 'muse', label: 'Muse headset', picture: 'devices/muse.jpg' },
    { key: 'cgm', label: 'Dexcom CGM', picture: 'devices/dexcom.jpg' },
    { key: 'whoop', label: 'Whoop', picture: 'devices/whoop.jpg' },
  ],
  storedOrder: [
    'apple_watch',
    'fitbit',
    'fitbit_scale',
    'oura',
    'withings_scale',
    'other_scale',
    'garmin',
    'glucose',
    'blood_pressure',
    'cgm',
    'muse',
    'whoop',
  ],
};

/** For new users, who are not asked about the rarer devices. */
export const COMMON_DEVICES: TileSet = { ...DEVICES, tiles: DEVICES.tiles.slice(0, 9) };

/**
 * Missing or empty text gives an empty list, whereas splitting an empty text would give a list
 * with one empty key.
 */
export const parseTileKeys = (stored: string | null | undefined): string[] => (stored ? stored.split(',') : []);

/**
 * Returns the chosen keys as the text that is stored, with commas between them. Drops keys that the set doesn't contain.
 */
export const joinTileKeys = ({ storedOrder }: TileSet, keys: readonly string[]): string =>
  storedOrder.filter((key) => keys.includes(key)).join(',');

/**
 * Returns a new list and leaves the given one unchanged, so the result can be set as React state.
 * A new key goes to the end, since joining sorts the keys anyway.
 */
export const toggleTileKey = (keys: readonly string[], key: string): string[] =>
  keys.includes(key) ? keys.filter((other) => other !== key) : [...keys, key];

/**
 * `as const` keeps the keys and texts as literal types, while `satisfies` still checks that each
 * icon is an existing picture name.
 */
export const MAIN_GOALS = {
  bodyfat: {
    title: 'Lose Bodyfat',
    description: 'Reach and maintain your goal body composition',
    icon: 'icons/icon_core.png',
  },
  stronger: {
    title: 'Get Stronger',
    description: 'Gain muscle and increase\u00a0strength',
    icon: 'icons/icon_gym.png',
  },
  healthy: {
    title: 'Live Longer',
    description: 'Increase longevity and\u00a0avoid diseases',
    icon: 'icons/icon_clock2.png',
  },
  mind: {
    title: 'Be Productive',
    description: 'Improve your daily focus\u00a0&\u00a0productivity',
    icon: 'icons/icon_brain.png',
  },
} as const satisfies Record<string, { title: string; description: string; icon: PictureName }>;

/**
 * Follows from the keys above, so adding a goal there extends this type.
 */
export type MainGoal = keyof typeof MAIN_GOALS;
