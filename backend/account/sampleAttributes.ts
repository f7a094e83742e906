import { addDays, type Day, seededId } from '../life';
import type { Attribute } from './person';

type Answer = [slug: string, title: string, value: string];

/**
 * The permanent habits of sample members. In the app, members "install" a habit after successful experiments with it. The
 * sample experiments refer to the habits by the same ids.
 */
const sampleHabits = ['Morning Sunshine', 'Breathwork', 'Avoiding Snacking'].map((title) => ({
  id: seededId('2020-01-01', 'habit', title),
  title,
}));

const answers: Answer[] = [
  ...sampleHabits.map(({ id, title }, i): Answer => [`habit${i + 1}`, title, id]),
  ['food_tracking_strategy', 'Food Tracking', 'camera'],
  ['eating_window_start', 'Eating window', '36000'],
  ['coach_fasting_duration', 'Fasting duration', '14'],
  ['coach_calories', 'Calories', '2000'],
  ['tdee', 'Energy expenditure', '2200'],
  ['target_energy_balance', 'Energy balance', '-200'],
  ['coach_protein', 'Protein', '110'],
  ['coach_carbs', 'Carbohydrates', '200'],
  ['coach_fat', 'Fat', '70'],
  ['coach_fiber', 'Fiber', '30'],
  ['coach_sugar', 'Sugar', '50'],
  ['coach_steps', 'Steps', '8,000'],
  ['coach_sleep_duration', 'Sleep duration', '28800'],
  ['coach_bedtime', 'Bedtime', '-3600'],
  ['x_goal', 'Main goal', 'bodyfat'],
  ['tl', 'Strictness', 'no'],
  ['diet', 'Diet', 'No limitations'],
  ['diet_quality', 'Eating', 'Usually great'],
  ['height', 'Height', '66 inches'],
  ['motivation', 'Motivation', 'To still be running along the river when I’m eighty.'],
  ['healthgoal', 'Health goal', 'Run a half marathon without stopping.'],
  ['workouts', 'Workouts', 'run,gym'],
  ['devices', 'Devices', 'apple_watch,withings_scale,glucose'],
  ['x_unread', 'Unread', '1'],
];

const media = 'media/images';

/** The profile of a coach. The photos are on the media host. */
const portrait: Answer[] = [
  ['intro', 'Intro', 'I help busy people eat, sleep and move better, in a way that lasts.'],
  ['personal', 'Personal', 'Sea swimmer, rye baker, mother of two.'],
  ['city', 'City', 'Cambridge, Massachusetts'],
  ['workout', 'Workout', 'A long walk with a heavy backpack.'],
  ['specialty', 'Specialty', 'Nutrition and sleep.'],
  ['fitness', 'Fitness', 'A knee injury taught me that training is mostly recovery.'],
  ['change', 'Change', 'No screens after nine. I sleep an hour longer than I did at thirty.'],
  ['advice', 'Advice', 'Pick one small habit and stick with it for a month before you add another.'],
  ['bio', 'Bio', 'Registered dietitian with fifteen years of practice.'],
  ['photo1', 'Photo', `${media}/landscapes/sea.jpg`],
  ['photo2', 'Photo', `${media}/food/oatmeal-berries.jpg`],
];

export const coachProfileSlugs = portrait.map(([slug]) => slug);

const profiles = { member: answers, coach: portrait };

/**
 * Returns the attributes of a profile. The first is dated three days after `since`, and each of the others one day later
 * than the one before, but none later than `latest`.
 */
export const profileAttributes = (profile: keyof typeof profiles, since: Day, latest: Day): Attribute[] =>
  profiles[profile].map(([slug, title, value], i) => {
    const day = addDays(since, 3 + i);
    const created_time = `${day < latest ? day : latest}T18:30:00Z`;
    return { id: seededId(since, 'attribute', slug), slug, title, value, created_time };
  });
