/** A string is both the label and the stored value. */
export type QuestionOption = string | { value: string; label: string };

export interface QuestionEntry {
  /** Also stored, as the title of the answer. */
  title: string;
  help?: string;
  /** Without options, the user types the answer. */
  options?: readonly QuestionOption[];
  /** The options share the width of one row, which then doesn't scroll. */
  scale?: boolean;
  /** The labels at both ends of a scale. */
  ends?: readonly [string, string];
  multiline?: boolean;
}

export const range = (first: number, last: number, step = 1): number[] =>
  Array.from({ length: Math.floor((last - first) / step) + 1 }, (_, index) => first + index * step);

export const ONE_TO_TEN = range(1, 10).map(String);

const height = (inches: number, label: string) => ({ value: `${inches} inches`, label });
const feetAndInches = (inches: number) => `${Math.floor(inches / 12)}’${inches % 12 ? `${inches % 12}”` : ''}`;

/** Questions that several questionnaires share, by the slug under which the answer is stored. */
export const COACHING_QUESTIONS = {
  motivation: { title: 'What is your main motivation for being healthy?', multiline: true },
  referrer: { title: 'How did you find out about\u00a0Quorvel?' },
  xw_composition: { title: 'What is your ideal weight & bodyfat?' },
  height: {
    title: 'How tall are you?',
    options: [
      height(47, 'Less than 4’'),
      height(54, '4’–5’'),
      ...range(60, 83).map((inches) => height(inches, feetAndInches(inches))),
      height(84, '7’ or more'),
    ],
  },
  xw_coach: {
    title: 'What do you most want from your ideal coach?',
    options: ['Motivation', 'Accountability', 'Education', 'Insights'],
  },
  xw_bodyfat_interest: { title: 'How much would you like to lose bodyfat?', options: ONE_TO_TEN, scale: true },
  xw_muscle_interest: { title: 'How much would you like to gain muscle mass?', options: ONE_TO_TEN, scale: true },
  diet_quality: {
    title: 'How optimal do you think your current eating is?',
    options: ['Extremely unhealthy', 'Not great', 'Average', 'Usually great', 'Perfect'],
  },
  xw_workout: {
    title: 'What is the main thing preventing you from getting enough exercise?',
    options: [
      'Not sure what to do',
      'No gym access',
      'Not enough time',
      'Too tired to exercise',
      'Lack of motivation',
      'Injuries',
      'Nothing, I exercise often',
    ],
  },
} satisfies Record<string, QuestionEntry>;
