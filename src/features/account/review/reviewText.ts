/*
 * Turns the attributes of a user and the fetched numbers into the content of a review, as plain
 * data without any views. `introduction` gives the opening paragraphs, and `REVIEW_TOPICS` lists
 * the boxes, whose `blocks` functions are called with the current review. Much of it depends on
 * the coach's notes: most graphs and the lists of meals are left out if there is no note for them.
 */
import type { Dictionary } from '@/core/dictionary';
import { TextUtils } from '@/core/text/TextUtils';
import { weighsInKilograms } from '@/core/text/units';
import type { Attribute, User } from '@/core/user/records';
import { UserHelpers } from '@/core/user/UserHelpers';
import type { PictureName } from '@/pictures';
import type { DataReviewResponse, Subscore } from './reviewResponse';

export interface Review {
  user: User;
  attributes: Dictionary<Attribute>;
  /**
   * Empty until the numbers are fetched, so no field may be taken for granted.
   */
  response: DataReviewResponse;
}

/** A part of a box. A string is a paragraph. */
export type ReviewBlock =
  | string
  | { kind: 'subtitle' | 'note'; text: string }
  | { kind: 'trend'; key: string }
  | { kind: 'tip'; slot: number; text: string }
  | { kind: 'score' | 'repeatMeals' | 'bestMeals' | 'worstMeals' };

/**
 * `id` serves as the React key, and `subscore` names the field of the response that holds the
 * grade. `blocks` runs again on each render of the box, so it should stay free of side effects.
 */
export interface ReviewTopic {
  id: string;
  title: string;
  icon: PictureName;
  subscore?: Subscore;
  blocks(review: Review): ReviewBlock[];
}

/**
 * The items are evaluated before the condition is tested, so they must not throw when it fails.
 * Besides false, the conditions undefined, '', 0 and NaN give an empty list.
 */
const when = <T>(condition: unknown, ...items: T[]): T[] => (condition ? items : []);

/** Returns the `lead` blocks and then the coach's note for `key`, or nothing if there is no such note. */
function noted({ attributes }: Review, key: string, ...lead: ReviewBlock[]): ReviewBlock[] {
  // The key 'hrv' reads datareview_hrv. An empty note counts as none, and then the lead disappears
  // too.
  const text = attributes[`datareview_${key}`]?.value;
  return text ? [...lead, { kind: 'note', text }] : [];
}

/**
 * With a note for 'hrv' alone, the keys 'hrv' and 'rhr' give two blocks: the graph of hrv and its
 * note.
 */
const notedTrends = (review: Review, ...keys: string[]): ReviewBlock[] =>
  keys.flatMap((key) => noted(review, key, { kind: 'trend', key }));

export function introduction({ user, attributes }: Omit<Review, 'response'>): string[] {
  // A missing answer gives NaN, which fails both comparisons below. The limits differ: an 8
  // mentions muscle, but bodyfat needs at least a 9.
  const interest = (slug: string) => Number.parseInt(attributes[slug]?.value ?? '', 10);
  const goal = TextUtils.xGoalText(attributes.x_goal?.value, true).toLowerCase();
  // NaN, from a missing or unreadable value, and 0 are both falsy, so the sentence about the
  // weight is left out.
  const change = Number.parseFloat(attributes.weight_delta?.value ?? '');
  // Drops the sign, which the sentence expresses as 'up' or 'down'. A stored -2.5 is in pounds and
  // reads 'down 1.1 kg' for a metric user. Without a change this gets NaN, and the result isn't
  // used.
  const amount = TextUtils.getFormattedWeight(Math.abs(change), weighsInKilograms(user), 1, true);
  return [
    `Hi ${user.firstName ?? ''},`,
    `You started on Quorvel ${Math.round(user.daysSinceSignup ?? 0)} days ago! You are using Quorvel to ${goal}. `,
    ...when(
      interest('xw_bodyfat_interest') > 8,
      'You said you are very interested in losing bodyfat, so this data review will help make sure you achieve this.',
    ),
    ...when(
      interest('xw_muscle_interest') >= 8,
      'You said you are interested in gaining muscle, so we will review your nutrition, exercise and sleep to ensure you get the best results.',
    ),
    ...when(
      change,
      `Your weight went ${change > 0 ? 'up' : 'down'} ${amount} in the last ${attributes.weight_delta?.title ?? ''}.`,
    ),
    ...when(
      UserHelpers.hasStrictGrades(attributes),
      'Tough love setting is on, meaning stricter and more accurate grades across Quorvel.',
    ),
    'Let’s start your data review...',
  ];
}

/**
 * Depends on the goal weight: a goal for bodyfat alone gives no sentence. With 150 and 18 it ends
 * in '150 pounds and 18% bodyfat.'
 */
function goalSentence({ attributes: { goal_weight, goal_bodyfat } }: Review): string[] {
  const bodyfat = goal_bodyfat?.value ? ` and ${goal_bodyfat.value}% bodyfat` : '';
  return when(
    goal_weight?.value,
    `For your goal weight and bodyfat you said you wanted to reach ${goal_weight?.value} pounds${bodyfat}.`,
  );
}

/**
 * The order here is the order on the screen, which starts with the first two boxes and adds its
 * closing buttons when all topics are shown.
 */
export const REVIEW_TOPICS: ReviewTopic[] = [
  {
    id: 'health',
    title: 'HEALTH & LONGEVITY',
    icon: 'icons/icon_hex.png',
    blocks: () => [
      'Your Health Score measures your current longevity. With enough data, it also estimates your lifespan.',
      { kind: 'score' },
      'Let’s take a look at how it was calculated...',
      'The score looks at your data of the last few months. Consistent habits change it, single days do not.',
    ],
  },
  {
    id: 'weight',
    title: 'BODY COMPOSITION',
    icon: TextUtils.getDataImage('weight'),
    subscore: 'weight',
    // The graph of the weight shows even without a note, so `noted` gets no lead here. A gender
    // other than 'male', or none, gets the range 20-25.
    blocks: (review) => [
      ...goalSentence(review),
      `For someone of your height and age, staying around ${review.user.gender === 'male' ? '15-20' : '20-25'} percent bodyfat is recommended. Going much higher than this can put you at risk of obesity, diabetes and other health risks.`,
      { kind: 'trend', key: 'weight' },
      ...noted(review, 'weight'),
      'The more often you weigh yourself, the more accurate this graph gets: the app averages all points into your true trend.',
      ...notedTrends(review, 'bodyfat'),
    ],
  },
  {
    id: 'exercise',
    title: 'EXERCISE',
    icon: TextUtils.getDataImage('steps'),
    subscore: 'activity',
    // The list is joined into one string, which makes it a single paragraph with blank lines
    // inside.
    blocks: (review) => [
      'According to the latest science, your ideal fitness should have a balance of...',
      [
        '• At least 150 minutes per week of aerobic activity',
        '• At least 2 days per week of resistance and strength training',
        '• Walking, with high daily steps (5–10,000)',
        '• Less time seated at a stretch: move at least every few hours',
      ].join('\n\n'),
      ...notedTrends(review, 'steps', 'workouts', 'runs', 'bikes', 'vo2max'),
    ],
  },
  {
    id: 'sleep',
    title: 'SLEEP',
    icon: TextUtils.getDataImage('sleep'),
    subscore: 'sleep',
    // Two calls, so that hrv and rhr follow the paragraph that explains them. That paragraph stays
    // even if neither has a note.
    blocks: (review) => [
      'Sleep affects everything related to your health, including your bodyfat levels and diet.',
      'Get at least 7 hours every night, and ideally 8-9 hours on average with a consistent schedule. Here is how you have slept recently.',
      ...notedTrends(review, 'sleep'),
      'Your heart rate at night also shows how well you sleep: a resting heart rate below 50 is great, and a higher HRV is better. Together these make up the sleep score that you see each morning, once your data has synced.',
      ...notedTrends(review, 'hrv', 'rhr'),
    ],
  },
  {
    id: 'stress',
    title: 'STRESS & MOOD',
    icon: TextUtils.getDataImage('mood'),
    subscore: 'mood',
    blocks: (review) => [
      'Try to track your mood every day. It is as important as your steps or your weight.',
      ...notedTrends(review, 'mood', 'stress', 'energy'),
      'Exercise, good nutrition and meditation are all ways to keep stress under control.',
      ...notedTrends(review, 'meditation'),
    ],
  },
  {
    id: 'food',
    title: 'NUTRITION',
    icon: 'icons/icon_food_hollow.png',
    subscore: 'food',
    // The lists of meals appear with the coach's notes, and each note follows its list. The meals
    // themselves come from the response, so a note may show before its meals do.
    blocks: (review) => [
      'Your nutrition is the final (and often most challenging, but impactful) part of your life to start improving.',
      'Eating well is not about calories alone: it means balanced, high-quality meals with all your micronutrients. You will find guides in the Academy and in the Food tab.',
      `You have tracked ${review.response.subscores?.foodTracked ?? ''}% of your food photos for the month before this data review. Keeping this history as complete as possible will help to make your data in Quorvel more accurate and actionable.`,
      ...noted(
        review,
        'repeatmeals',
        'Your most repeated meals will have the biggest impact on your health. Let’s see the patterns in what you are eating most often...',
        { kind: 'repeatMeals' },
      ),
      ...noted(
        review,
        'topmeals',
        { kind: 'subtitle', text: 'Your Top Meals' },
        'Let’s take a look at some of your top rated meals recently. You should keep having these often!',
        { kind: 'bestMeals' },
      ),
      ...noted(
        review,
        'worstmeals',
        { kind: 'subtitle', text: 'Meals to Limit' },
        'Some of your meals were imbalanced. These should only be eaten rarely or combined with a more balanced plate.',
        { kind: 'worstMeals' },
      ),
      { kind: 'subtitle', text: 'Nutrient Trends' },
      'These trends show how your meals add up. You can follow each target in your Trends and in the Food tab, too.',
      ...notedTrends(review, 'protein', 'calories', 'sugar', 'fiber', 'alcohol'),
    ],
  },
  {
    id: 'summary',
    title: 'FINAL REVIEW',
    icon: 'icons/icon_hex.png',
    blocks: ({ attributes }) => [
      'We went through a lot of sections and tips in your data review. Let’s recap with the most important insights to remember.',
      'These can help you know what to focus on for the next few months...',
      ...[1, 2, 3].flatMap((slot): ReviewBlock[] => {
        // Missing tips leave a gap in the numbers: if only tip2 is set, the box shows a single tip
        // with the number 2.
        const text = attributes[`tip${slot}`]?.value;
        return text ? [{ kind: 'tip', slot, text }] : [];
      }),
    ],
  },
];
