/*
 * Holds the questions of the profile in one record, keyed by the slug under which each answer is
 * stored. The shared coaching questions are spread in first, so an entry below with the same key
 * replaces the shared one. Three of them spread the shared entry once more and change only its
 * help or the ends of its scale. Options are plain texts, or pairs of a stored value and a label
 * where the two differ. The small functions at the top build such pairs from numbers, so that a
 * label can be reworded without touching stored answers.
 */
import { COACHING_QUESTIONS, ONE_TO_TEN, type QuestionEntry, range } from '@/shared/questionnaire';

/**
 * In seconds, the unit in which times of day, bedtimes and sleep durations are stored. Eight in
 * the evening is 20 × 3600 = 72000.
 */
const HOUR = 3600;

/**
 * Pairs each number, turned into text for storing, with the label that the user reads. For the
 * hours of a fast, 16 becomes the value "16" with the label "16 hours". The order of the numbers
 * is the order of the options.
 */
const labelled = (values: number[], labelOf: (value: number) => string) =>
  values.map((value) => ({ value: String(value), label: labelOf(value) }));

/**
 * The plus sign belongs to the label alone: the stored value stays "500". Only the carbohydrate
 * list goes that high, and there 500 is the last option, standing for everything above it too. A
 * list that went on past 500 would need another rule.
 */
const grams = (values: number[]) => labelled(values, (value) => (value === 500 ? '500g+' : `${value}g`));

/**
 * Expects whole hours, counted in seconds from midnight, after midnight and before the next one.
 * The options run from 6 to 20: 21600 gives "6 am" and 72000 gives "8 pm".
 */
function hourLabel(seconds: number): string {
  const hour = seconds / HOUR;
  // Has to come before the comparison below, which would turn noon into "0 pm".
  if (hour === 12) return '12 pm (Noon)';
  return hour < 12 ? `${hour} am` : `${hour - 12} pm`;
}

/**
 * Takes seconds relative to midnight, negative for the evening before, so that the options sort in
 * the order of a night. They run from -14400, "8:00", to 7200, "2:00". Labels carry no am or pm,
 * which stays clear because the range is much shorter than twelve hours.
 */
function bedtimeLabel(fromMidnight: number): string {
  // Zero is a real choice here, stored as "0". Without this line it would read "12:00".
  if (!fromMidnight) return 'Midnight';
  // Rounds down, also below zero: -1800 is hour -1, and adding 12 makes it 11, for "11:30".
  // Cutting off the fraction instead would give hour 0 and so "12:30". For 1800 the hour is 0,
  // which the last part turns into 12.
  const hour = (Math.floor(fromMidnight / HOUR) + 12) % 12 || 12;
  // The remainder keeps the sign of a negative time, but -1800 counts as true just like 1800. This
  // tells full hours from half ones and nothing finer, which fits steps of `HOUR / 2`.
  return `${hour}:${fromMidnight % HOUR ? '30' : '00'}`;
}

/**
 * Shared by the calories burned and the calories eaten, so both questions offer the same steps.
 * `range` includes its end, so the list goes from "1000" to "3600".
 */
const CALORIES = range(1000, 3600, 200).map(String);

/** Other screens read the stored values, so these must not change in any character. */
export const QUESTIONS = {
  ...COACHING_QUESTIONS,
  motivation: {
    ...COACHING_QUESTIONS.motivation,
    help: 'Read a guide on finding your reason why, then keep your final answer here.',
  },
  healthgoal: {
    title: 'What are your long-term health and life goals?',
    help: 'Where do you want to be after a year with Quorvel?',
  },
  goal5: {
    title: 'What do you hope to have achieved in five years?',
    help: 'Picture where you want to be five years from now.',
  },
  resolution: {
    title: 'What is your New Year’s resolution?',
    help: 'For example a new habit to start, or a milestone to reach.',
  },
  nps: {
    title: 'How likely are you to recommend Quorvel to a friend or colleague?',
    options: ONE_TO_TEN,
    scale: true,
    ends: ['Not likely', 'Very likely'],
  },
  testimonial: {
    title: 'How would you review your experience with Quorvel? Your testimonial may be shared publicly.',
    multiline: true,
  },

  bodyfat_estimate: {
    title: 'What do you estimate your bodyfat level to be?',
    help: 'Not sure? A guide to measuring bodyfat percentage will show you how.',
    options: ['Less than 10%', ...range(10, 40, 5).map((from) => `${from}–${from + 5}%`), 'More than 45%'],
  },
  bloodtype: { title: 'What is your blood type?', options: ['O+', 'O-', 'A+', 'A-', 'B+', 'B-', 'AB+', 'AB-'] },
  hand: { title: 'Which hand do you write with?', options: ['Right', 'Left', 'Ambidextrous'] },
  shirt: { title: 'What is your T-shirt size?' },
  shoe: { title: 'What is your shoe size (US)?' },

  coach_steps: {
    title: 'How many steps do you want to take each day, at least?',
    options: range(1, 20).map((thousands) => `${thousands},000`),
  },
  xw_muscle_interest: {
    ...COACHING_QUESTIONS.xw_muscle_interest,
    ends: ['Already have too much muscle', 'Really need to add more muscle'],
  },
  injuries: { title: 'Do you have any injuries or limitations?' },

  mbti: {
    title: 'What is your Myers-Briggs personality type?',
    options: ['IN', 'IS', 'EN', 'ES'].flatMap((first) => ['FJ', 'FP', 'TJ', 'TP'].map((second) => first + second)),
  },
  enneagram: { title: 'What is your Enneagram personality type?', options: range(1, 9).map(String) },

  diet: {
    title: 'What is your current diet plan?',
    options: [
      'No limitations',
      'Low carb',
      'Keto',
      'Paleo',
      'Vegetarian',
      'Vegan',
      'Intermittent Fasting',
      'OMAD',
      'Caloric Restriction',
    ],
  },
  food: { title: 'What is your favorite food?' },
  allergies: { title: 'Do you have any food allergies?' },
  coach_fasting_duration: {
    title: 'How long do you want to fast each day?',
    help: 'A guide to intermittent fasting can help you choose. 14–18 hours is common.',
    options: labelled(range(10, 23), (hours) => `${hours} hours`),
  },
  eating_window_start: {
    title: 'When does your eating window start?',
    help: 'The time of day at which you usually start eating. Drinks without calories, like water or plain coffee, don’t count.',
    options: labelled(range(6 * HOUR, 20 * HOUR, HOUR), hourLabel),
  },
  tdee: {
    title: 'How many calories do you burn in a day?',
    help: 'Your total energy expenditure. The calories page of the website estimates it from your recent history.',
    options: CALORIES,
  },
  coach_calories: {
    title: 'How many calories do you take in each day from food and drink?',
    help: 'Estimated from everything that you eat in a day.',
    options: CALORIES,
  },
  target_energy_balance: {
    title: 'What is your daily energy balance target?',
    help: 'What you take in, less what you burn: below zero is a deficit, above zero a surplus.',
    options: range(-700, 700, 100).map(String),
  },
  coach_carbs: {
    title: 'What is your daily carbohydrate limit?',
    help: 'Net carbs count sugar and starch, but not fiber. Each gram has about 4 calories.',
    options: grams([20, 25, ...range(30, 100, 10), ...range(120, 200, 10), 250, 300, 400, 500]),
  },
  coach_fiber: {
    title: 'What is your daily fiber target?',
    help: 'Fiber influences hunger, blood sugar and gut health: see the Academy’s chapter on meal quality. 30–40g is a common target.',
    options: grams([20, 25, 30, 40, 45, 50, 60]),
  },
  coach_sugar: {
    title: 'What is your daily sugar maximum?',
    help: 'See the Academy’s chapter on meal quality. 40–50g is a common daily limit.',
    options: grams([...range(10, 80, 10), 100, 120]),
  },
  coach_protein: {
    title: 'What is your daily protein target?',
    help: 'A guide to protein targets can help you find the amount for your weight and training.',
    options: grams([...range(60, 200, 10), 220, 240]),
  },
  coach_fat: {
    title: 'What is your daily fat target?',
    help: 'Some fat is necessary, but any excess is very energy dense, at 9 calories a gram.',
    options: grams([...range(30, 180, 10), 200, 220, 240]),
  },

  school: { title: 'Where did you go to school?' },
  major: { title: 'What was your major or concentration?' },
  company: { title: 'Which company do you work at?' },
  job: { title: 'What is your job title?' },
  languages: { title: 'How many languages do you speak?', options: ['1', '2', '3', '4', '5', '6+'] },
  laurel: { title: 'Which word do you hear in that famous audio clip?', options: ['Laurel', 'Yanny', 'Both'] },
  dress: {
    title: 'Which colors did you see in that famous photo of a dress?',
    options: ['Black & blue', 'White & gold'],
  },

  coach_sleep_duration: {
    title: 'How long do you want to sleep each night?',
    options: labelled(range(7 * HOUR, 9 * HOUR, HOUR / 2), (seconds) => `${seconds / HOUR} hours`),
  },
  coach_bedtime: {
    title: 'What is your target bedtime?',
    options: labelled(range(-4 * HOUR, 2 * HOUR, HOUR / 2), bedtimeLabel),
  },

  xw_bodyfat_interest: {
    ...COACHING_QUESTIONS.xw_bodyfat_interest,
    ends: ['Already have too little bodyfat', 'Losing bodyfat is the most important thing'],
  },
  tl: {
    title: 'How strict should your grades and coaching be?',
    options: [
      { value: 'vacation', label: 'Vacation Mode' },
      { value: 'no', label: 'Optimistic Mode' },
      { value: 'yes', label: 'Strict Mode, detailed grading' },
    ],
  },
  obstacle: {
    title: 'What do you feel is the main thing holding you back?',
    options: [
      'Not sure what to do',
      'Not enough time',
      'Lack of motivation',
      'Eating unhealthily',
      'Traveling too much',
      'Bad habits',
      'Not enough energy',
    ],
  },
  coach_interest: {
    title: 'Which type of coaching interests you most?',
    options: ['AI Coach', 'Food Analysis', 'Human Coach'],
  },
  commitment: {
    title: 'How much time will you commit to working with a new coach?',
    options: ['1–2 months', '3–6 months', '1 year', '2 years', 'Until I reach my goal', 'Lifelong'],
  },
  xw_budget: {
    title: 'What is your monthly budget for reaching your health goals?',
    options: ['$20–50', '$50–100', '$100–500', '$500+'],
  },
} satisfies Record<string, QuestionEntry>;

/**
 * The record is checked with `satisfies` and not given a type annotation, because an annotation as
 * `Record<string, QuestionEntry>` would widen the keys to any string. This way the rows in tabs.ts
 * can only name questions that exist, and removing a question shows up there as a type error.
 */
export type QuestionSlug = keyof typeof QUESTIONS;
