import type { DataTopic } from '../gate';
import type { DayType, SeededRandom } from '../life';

export interface ChatItem {
  id: string;
  author_id: string;
  type: string;
  message: string;
  /** The id of the item to which this one replies. */
  subject_id?: string;
  created_time: string;
  video_link?: string;
  data?: object;
}

/**
 * Types of chat items, with the topics to which they belong. The topic decides who may see an item: see `gate.ts`. All
 * other types belong to "coaching": besides the member, only their chosen coach may see them.
 */
const openItems: readonly [topics: readonly DataTopic[], types: string][] = [
  [
    ['conversation'],
    'message support_message image video question answer coach_select consult_start consult_question goal data_review_request',
  ],
  [['conversation', 'nutrition'], 'food_feedback'],
  [['nutrition'], 'breakfast lunch dinner food'],
];
const topicsByType = new Map(openItems.flatMap(([topics, types]) => types.split(' ').map((type) => [type, topics])));

/** Access to one of these topics is enough to see an item of this type. */
export const topicsOfItem = (type: string): readonly DataTopic[] => topicsByType.get(type) ?? ['coaching'];

interface Line {
  /** Days before `referenceDay`. */
  ago: number;
  hour: number;
  by: 'member' | 'coach' | 'support';
  /** "~/" stands for the URL of this back end. */
  text: string;
  /** The item's type, if it is not a plain message. */
  type?: string;
  video?: string;
  /** The question that `text` answers, if it is an answer. */
  asked?: string;
}

/** What Maya and her coach have written to each other. */
export const sampleConversation: readonly Line[] = [
  {
    ago: 88,
    hour: 9.2,
    by: 'coach',
    text: 'Good morning, Maya! Ready for Portugal? Pack your running shoes, but promise me you won’t use them more than twice.',
  },
  { ago: 88, hour: 12.4, by: 'member', text: 'I promise. I’ll be walking so much that I won’t even miss it.' },
  {
    ago: 80,
    hour: 22.1,
    by: 'member',
    text: 'There isn’t a flat street in all of Lisbon. This counts as a strength workout, doesn’t it?',
  },
  { ago: 79, hour: 10.5, by: 'coach', text: 'It absolutely does. Have some protein for dinner and enjoy the view.' },
  {
    ago: 70,
    hour: 8.6,
    by: 'coach',
    text: 'Welcome home! Five hours of jet lag take about five days to wear off. Go outside before breakfast and you’ll get over it sooner.',
  },
  {
    ago: 69,
    hour: 21.3,
    by: 'member',
    text: 'Woke up at four, went for a walk at six. At least the bakery was open.',
  },
  {
    ago: 54,
    hour: 11.2,
    by: 'coach',
    text: 'I just went through your last month. Your steps and workouts are right where we want them. Sleep is what’s holding you back: you go to bed at a different time every night.',
  },
  { ago: 54, hour: 18.8, by: 'member', text: 'Guilty. It’s always “just one more episode”.' },
  {
    ago: 53,
    hour: 9.1,
    by: 'coach',
    text: 'Then keep the episode, but start it half an hour earlier. Can we try that for two weeks?',
  },
  { ago: 53, hour: 12.6, by: 'member', text: 'Deal.' },
  { ago: 36, hour: 8.9, by: 'member', text: 'I caught the cold that’s going around the office. No run today.' },
  {
    ago: 36,
    hour: 9.6,
    by: 'coach',
    text: 'I can see that: your resting heart rate has jumped. No workouts until it’s been back to normal for two days. Soup, water, sleep.',
  },
  { ago: 32, hour: 19.4, by: 'member', text: 'First day without a headache. Can I run on Thursday?' },
  { ago: 31, hour: 9, by: 'coach', text: 'Walk on Thursday. Run on the weekend, but slowly enough to sing.' },
  {
    ago: 19,
    hour: 20.2,
    by: 'member',
    text: 'Just finished the long run along the river, and my knee didn’t complain once!',
  },
  {
    ago: 18,
    hour: 9.3,
    by: 'coach',
    text: 'Best news of the week! Stick with that distance for two more Sundays before we add to it.',
  },
  { ago: 10, hour: 12.9, by: 'member', text: 'Quick question: coffee after lunch, yes or no?' },
  {
    ago: 10,
    hour: 14.1,
    by: 'coach',
    text: 'Yes, until 2 p.m. Half the caffeine is still in your system six hours later, and you want to be asleep by eleven.',
  },
  {
    ago: 4,
    hour: 9.4,
    by: 'coach',
    text: 'You’ve been in bed before eleven most nights this week. Do you notice a difference in the mornings?',
  },
  { ago: 4, hour: 13.2, by: 'member', text: 'I woke up before my alarm. Twice!' },
  {
    ago: 1,
    hour: 18.3,
    by: 'coach',
    text: 'Your last run was steady from start to finish. Next step: some protein at breakfast, so you make it to lunch without the cookies. Want to plan three breakfasts together?',
  },
  {
    ago: 46,
    hour: 10.3,
    by: 'support',
    text: 'Hi Maya, your scale is connected again. If a weight is missing, pull down on the weight page to fetch it.',
  },
  {
    ago: 89,
    hour: 8.5,
    by: 'member',
    type: 'goal',
    asked: 'What do you want to achieve?',
    text: 'Run a half marathon without stopping.',
  },
  { ago: 53, hour: 9.2, by: 'coach', text: '~/academy/sleep/habits/ has the rest of my tricks.' },
  { ago: 31, hour: 9.1, by: 'coach', text: '~/storage/content/breathwork/intro_before.mp4' },
  { ago: 26, hour: 19.5, by: 'member', type: 'data_review_request', text: 'Could you review my last month of data?' },
  { ago: 19, hour: 20.3, by: 'member', type: 'image', text: '~/media/images/landscapes/sea.jpg' },
  { ago: 15, hour: 8.2, by: 'member', type: 'video', text: '', video: 'storage/content/workouts/primal1.mp4' },
  {
    ago: 14,
    hour: 12.5,
    by: 'member',
    type: 'question',
    text: 'Does it matter if I have dinner late on days when I run?',
  },
  {
    ago: 14,
    hour: 15.2,
    by: 'coach',
    type: 'answer',
    text: 'Less than on other days. Keep it light, and finish two hours before bed.',
  },
  { ago: 10, hour: 14.2, by: 'coach', text: '~/media/images/food/oatmeal-berries.jpg' },
  { ago: 3, hour: 20.1, by: 'member', type: 'video_start', text: 'Evening Stretch' },
  { ago: 3, hour: 20.12, by: 'member', type: 'video_watch', text: 'Evening Stretch' },
  { ago: 3, hour: 20.3, by: 'member', type: 'video_finish', text: 'Evening Stretch' },
];

export const welcomeMessage = (name: string): string =>
  `Welcome to Quorvel, ${name}! Connect a watch or just carry your phone for a day: your first report will be here tomorrow morning. Write to us anytime something doesn’t work.`;

export const consultationGreeting = (name: string): string =>
  `Hi ${name}, I’m Ines, and I’ll be doing your consultation. While I read your answers, tell me: what would you most like to change in the next three months?`;

const journal: Partial<Record<DayType, readonly string[]>> = {
  full: [
    'Went for a run before work. The river was like glass.',
    'Said no to a meeting and finished the drawings instead.',
  ],
  work: [
    'Long day, but the presentation went well.',
    'Called Mum on the way home.',
    'Too much coffee, too little lunch.',
    'Got to bed on time for once.',
  ],
  weekend: ['No plans, and it was perfect.', 'Farmers market, a book, a nap.', 'Dinner with Theo and Lina.'],
  trip: ['The light here in the evening!', 'Got lost and found the best café.', 'My feet hurt, and I’m so happy.'],
  cold: ['Slept most of the day.', 'Ginger tea and old movies.'],
};

/**
 * Returns the sample journal notes of a day: all of them on the full sample day (see `fullAndShortDay`), and at most one on
 * any other.
 */
export function sampleJournalOf(story: DayType, chance: SeededRandom): readonly string[] {
  const notes = journal[story] ?? [];
  if (story === 'full' || !notes.length) return notes;
  return chance.chance(0.35) ? [chance.pick(notes)] : [];
}

/** What the coach says about a meal, from the best to the worst. */
const feedback = [
  [
    'Great plate! I wouldn’t change a thing.',
    'That’s what a good lunch looks like.',
    'Lovely. This will keep you full until dinner.',
  ],
  ['Well done, that was a good choice.', 'Looks good! Keep it up.'],
  ['Looks delicious. How about a handful of greens with it next time?'],
  ['A treat is a treat. Enjoy it, and get back on track with your next meal.'],
] as const;

/**
 * Returns a comment on a meal. It suits the nutrition team's rating in stars or, without one, the `score`: how well
 * balanced the meal is, from 0 to 100.
 */
export function mealFeedback(score: number, stars: number | undefined, chance: SeededRandom): string {
  const rank = stars ? 5 - stars : [80, 65, 55].filter((least) => score < least).length;
  return chance.pick<string>(feedback[rank] ?? feedback[3]);
}
