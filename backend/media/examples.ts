/*
 * Finds the picture file that answers a request for an example screenshot. The table is written
 * from file to requested names, as that is easier to keep up, and is turned around once when the
 * module loads. A lookup then takes the last part of the requested path, without its extension,
 * and searches the turned table for it.
 */
import { join } from 'node:path';

/**
 * Screenshots of the app and its website, for the screens that explain a service: each file below examples/, with the names
 * by which the app requests it. scripts/drawExamples.ts takes them from the running app.
 */
export const exampleScreenshots = {
  'day-cards': ['preview-zero'],
  'day-sleep': ['daycard_sleep'],
  'day-helix': ['helix_2', 'helix_3', 'preview-helix2'],
  'day-computer': ['daycard_computer'],
  'day-apps': ['daycard_comp2'],
  'day-heart': ['daycard_heart'],
  'day-photo': ['daycard_photo2'],
  'day-meditation': ['med'],
  'day-water': ['water'],
  'day-friends': ['leaderboard'],
  'meal-calories': ['meals'],
  'weight-month': ['monthcard_weight'],
  'weight-helix': ['helix_weight'],
  'bodyfat-quarter': ['bodyfat'],
  'week-report': ['weekcard_report', 'workouts8', 'preview-seven'],
  'week-sleep': ['weekcard_sleep'],
  'week-mindmap': ['weekcard_mindmap', 'computer-mindmap'],
  'week-computer': ['computer_week'],
  'week-heart': ['workouts3'],
  'week-places': ['weekcard_motion'],
  'week-runs': ['workouts9'],
  'week-mood': ['mood'],
  'month-sleep': ['monthcard_sleep'],
  'month-computer': ['computer_month'],
  'month-steps': ['monthcard_steps2'],
  'month-places': ['monthcard_motion'],
  'city-map': ['monthcard_rome'],
  'run-heart': ['avatar'],
  'run-photo': ['run1'],
  'run-photo-heart': ['run2'],
  'run-donuts': ['run10'],
  'run-pizza': ['run13'],
  'run-map': ['run16'],
  'run-map-dark': ['run14', 'preview-satellite'],
  'gym-heart': ['workouts1'],
  'gym-photo': ['workouts7'],
  'gym-cookies': ['workouts5'],
  'gym-donuts': ['workouts6'],
  'ride-photo': ['bike6'],
  'ride-photo-heart': ['bike4'],
  'ride-heart': ['bike5'],
  'ride-stats': ['bike1'],
  'ride-map': ['bike7'],
  'ride-map-dark': ['bike12'],
  'ride-map-satellite': ['bike8'],
  'ride-cookies': ['bike11'],
  'site-sleep': ['brain'],
  'site-heart': ['helix-heart'],
  'site-computer': ['helix-brain'],
  'site-weight': ['weight-helix'],
  'site-steps': ['sport-lowres'],
  'site-workouts': ['fitness'],
  'site-rides': ['moves-sport'],
  'site-day': ['moves-zero'],
  'site-places': ['moves-identify'],
  'site-travels': ['places'],
  'site-runs': ['run-annual'],
  'site-donuts': ['run-donuts'],
  'songs-latest': ['music-zero'],
  'songs-year': ['music-report-list'],
  'songs-albums': ['music-report'],
  'dna-pairs': ['dna'],
  'dna-bands': ['dna2'],
  book: ['book'],
} as const;

/**
 * Taken from the keys of the table, so a new row extends the type by itself, and code that uses
 * the type fails to compile on a misspelt name.
 */
export type ExampleScreenshotName = keyof typeof exampleScreenshots;

/**
 * The path starts at the working directory, so the process has to be started in the folder that
 * contains backend/. Whether the file exists is not checked here.
 */
export const exampleFile = (name: string) => join(process.cwd(), 'backend/media/examples', `${name}.webp`);

/**
 * A row with three names gives three entries with the same file. Requested names must be unique
 * across the table, since a later entry would replace an earlier one. The folders between the
 * first and the last part of a path are ignored, and so is the extension: "tour/med.png" and
 * "themes/dark/med.jpg" both lead to day-meditation.webp.
 */
const files = new Map(
  Object.entries(exampleScreenshots).flatMap(([name, asked]) =>
    asked.map((one): [string, string] => [one, exampleFile(name)]),
  ),
);

/** The example file for a URL of the media host, if there is one. */
export const exampleScreenshotFile = (path: string): string | undefined =>
  files.get(/^(?:tarrow|tour|themes)\/(?:.+\/)?([^/]+)\.\w+$/.exec(path)?.[1] ?? '');
