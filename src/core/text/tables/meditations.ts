/*
 * Finds titles and pictures for meditation sessions, both the app's own recordings and sessions
 * from other apps. Recordings are looked up by slug and other apps by name. Unknown input gets a
 * general title or picture, and the picture addresses are built by `mediaAddress`.
 */
import { createLookupTable, type LookupKey } from './lookupTable';
import { mediaAddress } from './media';

/** The app's own recordings: title and number of the picture. */
const RECORDINGS = createLookupTable<readonly [title: string, picture: number]>({
  stress: ['Stress', 7],
  stress2: ['Work', 8],
  sleep: ['Bedtime', 4],
  sleep2: ['Deep Sleep', 5],
  sleep3: ['Sleep', 6],
  fasting: ['Fasting', 31],
  mindful_eating: ['Mindful Eating', 18],
  food_cravings: ['Food Cravings', 32],
  morning: ['Morning', 28],
  gratitude: ['Gratitude', 5],
  gratitude2: ['Gratitude', 14],
  emotions: ['Emotions', 2],
  mantra: ['Mantra', 38],
  walking: ['Walking', 16],
  box1: ['Box Breathing', 49],
  stream: ['Stream', 47],
  breathwork1: ['Quick', 10],
  breathwork2: ['Medium', 21],
  breathwork3: ['Full', 9],
  breathwork4: ['Energizing', 19],
  breathwork5: ['Gentle', 25],
  clear_mind: ['Clear Mind', 40],
  bodyscan_1: ['Body Scan', 45],
});

/**
 * Titles aren't unique: `gratitude` and `gratitude2` have the same one, so a title can't identify
 * a recording.
 */
export const getMeditationTitle = (slug: LookupKey): string => RECORDINGS.get(slug)?.[0] ?? 'Meditation';

/**
 * "stress" gives `images/meditations/7.jpg`. An unknown slug gets `1.jpg`, a number that no row
 * uses.
 */
export const getMeditationThumbUrl = (slug: LookupKey): string =>
  mediaAddress(`images/meditations/${RECORDINGS.get(slug)?.[1] ?? 1}.jpg`);

/**
 * The keys must equal the apps' names exactly, including capitals, spaces and the accent in
 * "loóna".
 */
const APP_LOGOS = createLookupTable({
  Calm: 'calm.jpg',
  Forest: 'forest.jpg',
  'UPRIGHT GO': 'go.jpg',
  Headspace: 'headspace.jpg',
  'Insight Timer': 'insight_timer.jpg',
  loóna: 'loona.jpg',
  Muse: 'muse.jpg',
  Oak: 'oak.jpg',
  Oura: 'oura.jpg',
  'Waking Up': 'wakingup.jpg',
});

/** Returns the logo of the app that a session came from, or this app's own for any other name. */
export function getMeditationAppUrl(app: LookupKey): string {
  const logo = APP_LOGOS.get(app);
  // The logos of other apps lie in the same folder as the numbered pictures, but the default lies
  // elsewhere, so the whole path is chosen here.
  return mediaAddress(logo ? `images/meditations/${logo}` : 'images/tarrow/180x180.png');
}
