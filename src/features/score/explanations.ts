/*
 * Holds the words that explain a Health Score: the verdict beside the number and the list of
 * frequently asked questions. The verdict depends on the total and, with strict grades, on the
 * user's age, while its colour can also depend on how accurate the score is. The last answer of
 * the list quotes the address of the trends page, which is derived from the settings when the
 * module loads.
 */
import { MIN_ACCURACY_FOR_SCORE } from '@/core/text/scores';
import { settings } from '@/settings';
import { HealthScoreHelpers } from '@/shared/healthscore';

/** The address of the website's page of trends, without "https://", as users would type it. */
export const TRENDS_ADDRESS = `${settings.websiteBase.replace(/^https?:\/\//, '')}trends`;

/**
 * What a verdict is based on. A missing accuracy counts as 0, and a missing age rules out the text
 * about the years left.
 */
interface Standing {
  total: number;
  accuracy?: number;
  strict: boolean;
  ageYear?: number;
}

/**
 * The upper two limits are exclusive and the lowest is inclusive: 80 still reads as "measured from
 * your habits", 60 as "some stats are below", and so does 45, while 44.9 calls for urgent changes.
 * The checks run from high to low, so their order matters.
 */
function inWords(total: number): string {
  if (total > 80) return 'Your recent stats indicate great physical health!';
  if (total > 60) return 'Your health score is measured from your habits every day';
  return total >= 45 ? 'Some stats are below recommended levels' : 'Urgent changes needed to improve your score';
}

/**
 * Returns the text beside the score. With strict grades, users under 40 read how many years they have left, if there are at
 * least 30.
 */
export function describeScore({ total, accuracy = 0, strict, ageYear }: Standing): { text: string; color: string } {
  const color = HealthScoreHelpers.getHealthScoreColor(total);
  // At 39 years a total of 69 leaves exactly 30 and qualifies, while 68.9 does not. An age that is
  // missing or 0 fails the second check and leads to the general words.
  if (strict && ageYear && ageYear < 40 && total - ageYear >= 30) {
    // Rounds to two decimals, and turning the result back into a number drops trailing zeros: 75.5
    // at the age of 35 gives "40.50", which is shown as 40.5.
    const years = Number((total - ageYear).toFixed(2));
    return { text: `You have about ${years}\u00a0years left to live with these metrics & daily\u00a0habits`, color };
  }
  // The colour of the score is kept for an accuracy above the minimum; at the minimum or below,
  // the text is dark grey. The text about the years left does not look at the accuracy.
  return { text: inWords(total), color: accuracy > MIN_ACCURACY_FOR_SCORE ? color : '#333' };
}

/**
 * Each entry is a question followed by any number of paragraphs. The screen uses these strings as
 * keys too, so a repeated question, or a paragraph repeated within an entry, would clash.
 */
export const SCORE_FAQ: [question: string, ...paragraphs: string[]][] = [
  [
    'How does it work?',
    'Your Health Score is an analysis of your daily habits and your recent health metrics. It gives no medical advice or recommendations.',
    'It becomes much more accurate when you wear a watch at night, and weigh yourself and check your bodyfat regularly.',
  ],
  [
    'How do I make my Health Score go up?',
    'Your score rises naturally as your health improves.',
    'You will feel it, too: more energy, a better mood and clearer thinking.',
    'Anything marked as an issue is the easiest thing to fix. Set new weekly goals each Monday to keep raising all of your stats in the app.',
  ],
  [
    'Can I still use it without any wearables?',
    'Yes. Your places, weight, mood and sleep can all be tracked with your phone alone, which gives a score that should be accurate in most cases.',
  ],
  [
    'How does it know if I am stressed?',
    'Stress is worked out from many data points: the heart rate from your watch, the mood scores that you report (at least once a day is best), and other factors, including the DNA that you have uploaded.',
  ],
  [
    'I am very healthy, but I have a low score',
    'Most likely there is too little data, or some of it was tracked wrongly.',
    'Check that your weight, bodyfat, sleep history, steps, workouts and mood of the last few weeks are logged accurately, and wear a heart rate monitor at night.',
    'Missing data can mislead the analysis. A few random heart rate readings during the day, for example, can make your resting heart rate look high and lower your score.',
  ],
  [
    'How can I see my score history?',
    `Graphs of all your trends and correlations, your Health Score among them, are on the website at ${TRENDS_ADDRESS}.`,
    'The score changes all the time as new data arrives. Its latest value and its general trend matter more than small swings.',
  ],
];
