import { idOf } from '../life';
import { type BenefitSlug, benefits } from './benefits';

interface Sketch {
  /** Of the habits that the app links to by their id. */
  id?: string;
  /** The app draws an icon for each of these. */
  title: string;
  icon: string;
  description: string;
  /** Numbered when the app shows them. */
  steps: string[];
  frequency: string;
  /** Seconds; 0 costs no time. */
  duration: number;
  /** The page on the science behind it. */
  page: string;
}

const sketches: Record<BenefitSlug, Sketch[]> = {
  get_stronger: [
    {
      title: 'Eat protein in every meal',
      icon: '🍗',
      description: 'Muscles are rebuilt all day long. Give them material three times a day instead of once.',
      steps: [
        'Choose the protein first when you plan a meal',
        'A palm-sized portion is enough',
        'Add yogurt, eggs or nuts to breakfast',
      ],
      frequency: 'Every meal',
      duration: 0,
      page: 'academy/food/protein/',
    },
    {
      title: 'Plank Daily',
      icon: '💪',
      description: 'A strong middle carries everything else: your back, your runs and the shopping.',
      steps: [
        'Lie on your forearms and toes, straight as a board',
        'Hold for as long as your back stays flat',
        'Rest for a minute and do it twice more',
      ],
      frequency: 'Daily',
      duration: 300,
      page: 'academy/exercise/resistance/',
    },
    {
      title: 'Add creatine',
      icon: '💊',
      description: 'The best examined supplement there is. It gives you one or two more repetitions.',
      steps: [
        'Stir 5 grams into water or yogurt',
        'Take it at any time of the day, but every day',
        'Expect a little more weight: it is water in your muscles',
      ],
      frequency: 'Daily',
      duration: 60,
      page: 'academy/muscle/creatine/',
    },
  ],
  stay_focused: [
    {
      title: 'Set phone to greyscale',
      icon: '🌈',
      description: 'Without colours most apps are as exciting as a phone book.',
      steps: [
        'Open the accessibility settings of your phone',
        'Switch the colour filter to greyscale',
        'Leave it on for a week, photos excepted',
      ],
      frequency: 'Always',
      duration: 0,
      page: 'academy/sleep/habits/',
    },
    {
      title: 'L-Theanine & Coffee',
      icon: '☕️',
      description: 'Tea drinkers get both at once: caffeine to wake up, and theanine that takes off the edge.',
      steps: [
        'Take 200 mg of L-theanine with your morning coffee',
        'Begin with the hardest task of the day',
        'Not after two o’clock',
      ],
      frequency: 'Mornings',
      duration: 60,
      page: 'academy/sleep/habits/',
    },
    {
      title: 'Drink Matcha',
      icon: '🍵',
      description: 'Less caffeine than coffee, and it lasts for longer.',
      steps: [
        'Whisk a teaspoon into hot, not boiling water',
        'Have it instead of your second coffee',
        'Notice how you feel at three o’clock',
      ],
      frequency: 'Daily',
      duration: 300,
      page: 'academy/food/nutrients/',
    },
  ],
  optimize_sleep: [
    {
      title: 'Morning Sunshine',
      icon: '🌞',
      description: 'Light in the morning sets the clock that makes you tired in the evening.',
      steps: [
        'Go outside within an hour after getting up',
        'Stay for ten minutes, twenty when it is cloudy',
        'Leave the sunglasses at home',
      ],
      frequency: 'Mornings',
      duration: 600,
      page: 'academy/sleep/habits/',
    },
    {
      title: 'Wake up at consistent time',
      icon: '☀️',
      description: 'The most useful alarm is the one that never changes.',
      steps: [
        'Choose a time that works on weekdays and at weekends',
        'Get up then, however short the night was',
        'Go to bed when you are tired, not when the clock says so',
      ],
      frequency: 'Daily',
      duration: 0,
      page: 'academy/sleep/habits/',
    },
    {
      id: 'de66c454-3651-11eb-94f0-06d2fdfb24db',
      title: 'Wear an eye mask',
      icon: '💡',
      description: 'Even a street lamp behind the curtain makes your sleep lighter.',
      steps: [
        'Buy one that does not press on the eyes',
        'Put it on when you switch off the light',
        'Give yourself three nights to get used to it',
      ],
      frequency: 'Nightly',
      duration: 0,
      page: 'academy/sleep/hrv/',
    },
    {
      title: 'Turn off Electronics',
      icon: '📱',
      description: 'It is less the blue light than what is on the screen that keeps you awake.',
      steps: [
        'Plug in your phone outside the bedroom an hour before bed',
        'Read, stretch, talk or tidy up instead',
        'An old alarm clock wakes you just as well',
      ],
      frequency: 'Evenings',
      duration: 3600,
      page: 'academy/sleep/habits/',
    },
    {
      id: '2c6614d6-3650-11eb-b8af-02de9afdd5df',
      title: 'Make it Colder',
      icon: '❄️',
      description: 'Your body has to cool down to fall asleep. A cool room lets it.',
      steps: [
        'Air the bedroom for ten minutes before bed',
        'Aim for about 18 °C, or 65 °F',
        'Wear socks if your feet are cold',
      ],
      frequency: 'Nightly',
      duration: 0,
      page: 'academy/sleep/habits/',
    },
    {
      id: '3f336be8-3652-11eb-973a-062b83cbeec1',
      title: 'Wear Earplugs',
      icon: '👂',
      description: 'Noise lifts you out of deep sleep long before it wakes you.',
      steps: [
        'Try soft foam first, then wax',
        'Put them in when the light goes off',
        'Check that you still hear your alarm',
      ],
      frequency: 'Nightly',
      duration: 0,
      page: 'academy/sleep/hrv/',
    },
    {
      id: '04a85692-3651-11eb-94f0-06d2fdfb24db',
      title: 'Mouth Tape',
      icon: '👄',
      description: 'Breathing through the nose can make a night quieter and a morning less dry.',
      steps: [
        'Ask a doctor first if you snore or your nose is often blocked',
        'Try a small strip of skin tape for an hour by day',
        'Take it off if breathing is ever hard',
      ],
      frequency: 'Nightly',
      duration: 0,
      page: 'academy/sleep/hrv/',
    },
  ],
  increase_energy: [
    {
      title: 'Cold Showers',
      icon: '💧',
      description: 'Thirty unpleasant seconds, then you are awake for hours.',
      steps: [
        'Shower as usual',
        'Turn to cold for the last 30 seconds and breathe out slowly',
        'Not with a heart condition',
      ],
      frequency: 'Mornings',
      duration: 60,
      page: 'academy/breathwork/guide/',
    },
    {
      title: 'Morning Mobility Routine',
      icon: '🤸',
      description: 'Hips, back and shoulders after a night in one position.',
      steps: [
        'Circle your hips and shoulders, ten times each way',
        'Squat down and stay there for a minute',
        'Reach for the ceiling, then for the floor',
      ],
      frequency: 'Mornings',
      duration: 300,
      page: 'academy/exercise/resistance/',
    },
    {
      id: '85934556-6a49-11eb-973a-062b83cbeec1',
      title: 'One Healthy Meal',
      icon: '🍲',
      description: 'You need not change everything. Get one meal a day right, and leave the rest.',
      steps: [
        'Choose the meal that you have most control over',
        'Fill half the plate with vegetables and a quarter with protein',
        'Repeat what you liked',
      ],
      frequency: 'Daily',
      duration: 0,
      page: 'academy/food/nutrients/',
    },
  ],
  manage_stress: [
    {
      id: '1dbfde72-3654-11eb-973a-062b83cbeec1',
      title: 'Breathwork',
      icon: '💨',
      description: 'A long breath out slows down the heart, and the rest of you follows.',
      steps: [
        'Sit down and put a hand on your belly',
        'Breathe in for four seconds and out for six',
        'Go on for five minutes',
      ],
      frequency: 'Daily',
      duration: 300,
      page: 'academy/breathwork/guide/',
    },
    {
      title: 'Practice Box Breathing',
      icon: '🔲',
      description: 'For the minutes before something difficult.',
      steps: ['Breathe in for four seconds', 'Hold for four, breathe out for four, hold for four', 'Repeat ten times'],
      frequency: 'Daily',
      duration: 180,
      page: 'academy/breathwork/guide/',
    },
    {
      title: 'Use a Gratitude Journal',
      icon: '📖',
      description: 'Your head keeps what went wrong by itself. The rest needs a pen.',
      steps: [
        'Write down three good things of the day',
        'Small ones count: a joke, a seat on the train',
        'Read last week’s page on Sunday',
      ],
      frequency: 'Every night',
      duration: 300,
      page: 'academy/breathwork/guide/',
    },
    {
      title: 'Spend time in Nature',
      icon: '🌳',
      description: 'Trees lower your pulse, even those of a park.',
      steps: ['Find some green within a walk from your door', 'Stay for twenty minutes', 'Leave the headphones out'],
      frequency: 'Daily',
      duration: 1200,
      page: 'academy/exercise/cardio/',
    },
    {
      id: 'db619650-2755-11ea-b967-069acbde6ec7',
      title: 'Meditate in morning',
      icon: '🧘',
      description: 'Five quiet minutes before the first message set the tone of a day.',
      steps: [
        'Sit down before you look at your phone',
        'Follow your breath, or a recording',
        'When you have wandered off, begin again',
      ],
      frequency: 'Mornings',
      duration: 300,
      page: 'academy/breathwork/guide/',
    },
  ],
  lose_bodyfat: [
    {
      id: 'd495188a-4935-11eb-973a-062b83cbeec1',
      title: 'Walk after eating',
      icon: '🚶',
      description: 'Ten minutes on your feet take the top off the sugar curve.',
      steps: [
        'Get up within half an hour after your largest meal',
        'Walk for ten minutes at an easy pace',
        'Rain counts as an excuse only once a week',
      ],
      frequency: 'Every meal',
      duration: 600,
      page: 'academy/glucose/guide/',
    },
    {
      title: 'Avoiding Snacking',
      icon: '🍪',
      description: 'Between meals your body can live on what it has put aside, if you let it.',
      steps: [
        'Eat enough at breakfast, lunch and dinner',
        'Drink a glass of water when you want a snack, and wait ten minutes',
        'If you are still hungry, have an apple',
      ],
      frequency: 'Daily',
      duration: 0,
      page: 'academy/food/hunger/',
    },
    {
      title: 'Avoid liquid sugars',
      icon: '🥤',
      description: 'The easiest calories to drop are those that never filled you.',
      steps: [
        'No soda, juice or sweet coffee for a week',
        'Drink water, tea or black coffee',
        'Eat the orange instead',
      ],
      frequency: 'Daily',
      duration: 0,
      page: 'academy/glucose/guide/',
    },
    {
      id: 'cfb5c876-6a48-11eb-831f-02de9afdd5df',
      title: 'Eat within 8 hours daily',
      icon: '⏳',
      description: 'A late breakfast and an early dinner leave sixteen hours of rest.',
      steps: [
        'Begin with ten hours and shorten them day by day',
        'Put the last meal three hours before bed',
        'Stop if you feel dizzy. This is not for everybody',
      ],
      frequency: 'Daily',
      duration: 0,
      page: 'x/nutrition/how-to-make-fasting-fun/',
    },
  ],
};

export interface Habit extends Omit<Sketch, 'steps' | 'page'> {
  id: string;
  benefit_id: string;
  instructions: string;
  /** Below the website. */
  resource_links: string;
}

export const habits: readonly Habit[] = benefits.flatMap(({ id: benefit_id, slug }) =>
  sketches[slug].map(({ steps, page, ...habit }) => ({
    ...habit,
    id: habit.id ?? idOf('2020-01-01', 'habit', habit.title),
    benefit_id,
    instructions: steps.map((step, i) => `${i + 1}. ${step}`).join('\n'),
    resource_links: `${page}?embedded=true&in_app=true`,
  })),
);

/** The record as answers carry it. */
export const habitFor = (habit: Habit, origin: string): Habit => ({
  ...habit,
  resource_links: origin + habit.resource_links,
});
