/*
 * Turns the key of a workout or a meditation into what its player needs, such as an address, a
 * title and a picture. The tables hold the known keys, and the two find functions combine an entry
 * with the values that the caller passes. An unknown key is not an error: the caller's values or
 * general defaults fill the gaps.
 */
import { ApiClient } from '@/core/api';
import { TextUtils } from '@/core/text/TextUtils';
import { createLookupTable } from '@/core/text/tables/lookupTable';
import type { PictureName } from '@/pictures';
import { settings } from '@/settings';

/**
 * The page is the part of the address between `exercise/` and the query, without slashes at its
 * ends; `findWorkout` adds those.
 */
const GUIDED = createLookupTable<readonly [page: string, thumbnail: PictureName]>({
  dumbbells_1: ['dumbbells/1', 'workouts/dumbbells_1.jpg'],
  dumbbells_2: ['dumbbells/2', 'workouts/dumbbells_2.jpg'],
  dumbbells_3: ['dumbbells/3', 'workouts/dumbbells_3.jpg'],
  bodyweight_1: ['bodyweight/1', 'workouts/bodyweight_1.jpg'],
  bodyweight_2: ['bodyweight/2', 'workouts/bodyweight_2.jpg'],
  bodyweight_3: ['bodyweight/3', 'workouts/bodyweight_3.jpg'],
  gym_1: ['gym/1', 'workouts/gym_1.jpg'],
  gym_2: ['gym/2', 'workouts/gym_2.jpg'],
  gym_3: ['gym/3', 'workouts/gym_3.jpg'],
});

const PRIMAL_PUMP = 'Primal Pump with Rowan';

/**
 * File names are relative to the `workouts/` folder, which `findWorkout` puts in front. A key that
 * is also in `GUIDED` would be shown as a video, because this table is searched first.
 */
const VIDEOS = createLookupTable<readonly [title: string, file: string]>({
  core: ['Core Builder', 'core15.mp4'],
  mobility: ['Mobility Guide', 'mobility.mp4'],
  primal1: [PRIMAL_PUMP, 'primal1.mp4'],
  primal2: [PRIMAL_PUMP, 'primal2.mp4'],
  primal3: ['Primal Pump III', 'primal3.mp4'],
  primal4: ['Primal Pump IV', 'primal4.mp4'],
  primal5: ['Primal Pump V', 'primal5.mp4'],
  primal6: ['Primal Pump VI', 'primal6.mp4'],
});

/**
 * Paths include their folder here, since the recordings lie in more than one. Either field may be
 * absent and is then filled in on its own: `stress` has a title but takes its audio from the
 * fallback, while `clear_mind` has a file but takes its title from elsewhere.
 */
const MEDITATIONS = createLookupTable<{ title?: string; file?: string }>({
  mindful_eating: { title: 'Mindful Eating', file: 'meditation/mindful_eating.mp3' },
  food_cravings: { title: 'Food Cravings', file: 'meditation/cravings.mp3' },
  gratitude: { title: 'Gratitude Meditation 1', file: 'meditation/gratitude.mp3' },
  gratitude2: { title: 'Gratitude Meditation 2', file: 'meditation/gratitude2.mp3' },
  emotions: { title: 'Emotions Meditation', file: 'meditation/emotions.mp3' },
  sleep: { title: 'Bedtime Meditation', file: 'meditation/sleep.mp3' },
  sleep2: { title: 'Deep Sleep', file: 'meditation/sleep2.mp3' },
  sleep3: { title: 'Sleep Waves', file: 'meditation/sleep-wave.mp3' },
  stress: { title: 'Managing Stress' },
  stress2: { title: 'Stress at Work?', file: 'meditation/stress2.mp3' },
  breathwork1: { title: 'Mini Breathwork', file: 'meditation/breathwork1.mp3' },
  breathwork2: { title: 'Short Breathwork', file: 'meditation/breathwork2.mp3' },
  breathwork3: { title: 'Strong Breathwork', file: 'meditation/breathwork3.m4a' },
  breathwork4: { title: 'Energizing Breathwork', file: 'breathwork/energizing.mp3' },
  breathwork5: { title: 'Gentle Breathwork', file: 'breathwork/gentle.mp3' },
  fasting: { title: 'Fasting & Cravings', file: 'meditation/fasting.mp3' },
  morning: { title: 'Morning Meditation', file: 'meditation/morning.mp3' },
  clear_mind: { file: 'meditation/clear_mind.mp3' },
  bodyscan_1: { file: 'meditation/bodyscan_1.mp3' },
  box1: { file: 'meditation/box1.mp3' },
  walking: { title: 'Walking Meditation', file: 'meditation/walking.mp3' },
  mantra: { title: 'Mantra Meditation', file: 'meditation/mantra.mp3' },
  stream: { title: 'Stream of Consciousness', file: 'meditation/stream.mp3' },
});

/**
 * The parts are joined as they are, so any separator before `content/` has to come from the
 * setting.
 */
const recording = (file: string) => `${settings.mediaStorage}content/${file}`;

/**
 * The content screen chooses the component by `kind`. Only a video is sure to have a source; a
 * guided workout without one still shows its stopwatch, above an empty page.
 */
export type Workout =
  { kind: 'video'; source: string; title: string } | { kind: 'guided'; source?: string; thumbnail?: PictureName };

/** If the key is unknown, returns a guided workout with the web page at `url`. */
export function findWorkout(key: string, url?: string): Workout {
  const video = VIDEOS.get(key);
  if (video) return { kind: 'video', title: video[0], source: recording(`workouts/${video[1]}`) };
  // The empty array leaves both names undefined for an unknown key, which selects `url` below and
  // shows no thumbnail.
  const [page, thumbnail] = GUIDED.get(key) ?? [];
  // For a known key the caller's `url` is ignored: `gym_2` gives the base followed by
  // `exercise/gym/2/?in_app=true&embedded=true`.
  const source = page ? `${ApiClient.getWebviewBase()}exercise/${page}/?in_app=true&embedded=true` : url;
  return { kind: 'guided', source, thumbnail };
}

export interface Meditation {
  audio: string;
  title: string;
  thumbnail: string;
}

/**
 * For audio and title the table goes before the caller's values, but the picture comes from the
 * caller first, as the table has none. `clear_mind` with the given title "Calm" plays its own file
 * under the title "Calm". An unknown key without a `url` plays the stress recording. `||` makes an
 * empty string count as missing too.
 */
export function findMeditation(key: string, given: { url?: string; title?: string; image?: string }): Meditation {
  const { title, file } = MEDITATIONS.get(key) ?? {};
  return {
    audio: file ? recording(file) : given.url || recording('meditation/stress.mp3'),
    title: title || given.title || TextUtils.getMeditationTitle(key),
    thumbnail: given.image || TextUtils.getMeditationThumbUrl(key),
  };
}
