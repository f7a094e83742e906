/*
 * Chooses a cover by the words in a guide's name and returns it as a picture. The checks run from
 * special to general: the clock, a landscape, workouts, dishes, then topics with an icon, and a
 * salad for whatever is left. The first match wins, both among the checks and within the tables,
 * so their order matters.
 */
import { icon } from '../drawing/icon';
import { circle, glow, line, path, rect, slantedGradient, svgDocument } from '../drawing/svg';
import { mealPicture } from './food';
import { workoutPicture } from './gear';
import { landscape } from './landscape';

/**
 * The dial has 24 marks, 15 degrees apart, with each sixth one bold. The orange wedge spans 120
 * degrees, from 60 left of the top to 60 right of it, which makes the 8 hours.
 */
const clock = () =>
  svgDocument(
    1000,
    700,
    slantedGradient('sky', [0, '#22386b'], [0.55, '#b5678a'], [1, '#f8b97f']),
    glow('sun', [0, '#fff3d2', 0.8], [1, '#fff3d2', 0]),
    rect(0, 0, 1000, 700, 'url(#sky)'),
    circle(500, 350, 340, 'url(#sun)'),
    circle(500, 350, 236, '#0c1626', { opacity: '.78' }),
    // The eating window of eight hours, as in intermittent fasting.
    path('M500 350L318 245A210 210 0 0 1 682 245Z', '#ffb45c', { opacity: '.85' }),
    Array.from({ length: 24 }, (_, i) =>
      line('M500 132V146', i % 6 ? '#91c9e6' : '#ffffff', i % 6 ? 3 : 7, { transform: `rotate(${i * 15} 500 350)` }),
    ).join(''),
    line('M500 350L590 230', '#ffffff', 12),
    line('M500 350L380 400', '#ffffff', 9),
    circle(500, 350, 14, '#ffffff'),
  );

/**
 * Each row holds a pattern, an icon name and the light and dark ends of the background. Patterns
 * match anywhere in the name, so "heart_steps" takes the heart, whose row comes first.
 */
const topics: readonly (readonly [RegExp, string, string, string])[] = [
  [/sleep|night/, 'moon', '#3b4bb8', '#0d1230'],
  [/breath|wind|lungs/, 'wind', '#2a8fb0', '#08202c'],
  [/brain|mind|hunger/, 'brain', '#7c4fb8', '#1d1030'],
  [/heart|hrv/, 'heart', '#c2405f', '#2b0c18'],
  [/steps|walk/, 'footprints', '#2e9a63', '#082318'],
  [/muscle|creatine/, 'dumbbell', '#3a6ea5', '#0a1626'],
  [/dna/, 'dna', '#3664de', '#0a1233'],
  [/fire/, 'flame', '#d9713f', '#2b0f0a'],
  [/glucose/, 'droplet', '#c2405f', '#2b0c18'],
  [/alcohol/, 'wine', '#8a3b6b', '#230b1c'],
  [/fiber/, 'wheat', '#b58a2f', '#2a1c08'],
  [/bodyfat/, 'weight', '#c98c26', '#2a1a06'],
  [/watch/, 'watch', '#2a8fb0', '#08202c'],
  [/team/, 'users', '#2e9a63', '#082318'],
  [/questions/, 'messages-square', '#3664de', '#0a1233'],
];

/** These covers are next to each other in the list of guides, so each shows a different dish. */
const dishes: readonly (readonly [RegExp, string])[] = [
  [/^protein/, 'steak'],
  [/^fat|^food4/, 'salmon'],
  [/^carbs/, 'oatmeal'],
  [/^food2/, 'yogurt'],
  [/processing/, 'pizza'],
  [/restaurant/, 'pasta'],
];

/** Covers of guides and chapters, by the topic in their name. */
export function guideCover(name: string): string {
  if (name.startsWith('clock')) return clock();
  if (/aurora/.test(name)) return landscape(name, 'aurora');
  if (/running|cardio/.test(name)) return workoutPicture('running');
  if (/resistance|workout/.test(name)) return workoutPicture('gym_1');
  // The anchored patterns keep "bodyfat" out of the salmon row, so that it reaches its own topic
  // below.
  const dish = dishes.find(([words]) => words.test(name));
  // The dish word goes in front of the full name, as in "steak protein2", so guides that share a
  // dish still ask for it under different names.
  if (dish) return mealPicture(`${dish[1]} ${name}`);
  const topic = topics.find(([words]) => words.test(name));
  if (!topic) return mealPicture(`salad ${name}`);
  const [, glyph, light, dark] = topic;
  return svgDocument(
    1000,
    700,
    slantedGradient('ground', [0, light], [1, dark]),
    glow('lamp', [0, '#ffffff', 0.3], [1, '#ffffff', 0]),
    rect(0, 0, 1000, 700, 'url(#ground)'),
    circle(500, 330, 400, 'url(#lamp)'),
    [150, 215, 290]
      .map((r) => circle(500, 350, r, 'none', { stroke: '#ffffff', opacity: '.16', 'stroke-width': 3 }))
      .join(''),
    icon(glyph, 390, 240, 220, '#ffffff', 1.5),
  );
}
