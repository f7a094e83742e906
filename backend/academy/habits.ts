/*
 * Turns a handwritten catalog of habits, grouped by the benefit they serve, into the flat list
 * that the rest of the academy searches. The list is built once, when the module is loaded: each
 * sketch gets an id, the id of its benefit, numbered instructions and a relative link.
 * experiments.ts finds habits in it by title for the sample experiments and by id for the
 * responses. The origin of the website is only known per request, so `habitFor` adds it to a copy
 * at that point and leaves the shared list as it is.
 */
import { seededId } from '../life';
import { type BenefitSlug, benefits } from './benefits';

/**
 * A habit as it is written by hand below. It leaves out whatever can be derived: the benefit comes
 * from the key under which the sketch is listed, the numbers of the steps from their order, and
 * the query of the link is the same for all pages.
 */
interface Sketch {
  /** Set only for habits to which the app has a link, which contains this id. The other habits get a generated id. */
  id?: string;
  /** Some screens know only the title of a habit, and look up its icon in a table of the app: see `getHabitIcon`. */
  title: string;
  /**
   * Sent along with the habit. Screens that look up the icon by title don't read this value, so a
   * new icon has to be changed in their table, too.
   */
  icon: string;
  /**
   * Also becomes the `intention` of the sample experiments with this habit, so it should make
   * sense without the steps.
   */
  description: string;
  /** Steps without numbers, which are added in `instructions`. */
  steps: string[];
  /**
   * Free text for people to read. The wording varies ('Nightly', 'Every night', 'Evenings'), so
   * don't compare it with fixed values in code.
   */
  frequency: string;
  /** In seconds; 0 if the habit takes no extra time. */
  duration: number;
  /** The page about the science behind the habit. */
  page: string;
}

/**
 * The `Record` type makes the compiler ask for a list for each benefit, even if it is empty. The
 * order of the keys has no effect on `habits`, but the order within a list is kept. Titles have to
 * be unique across all lists: generated ids depend on nothing but the title, and experiments.ts
 * takes the first habit with a matching title. Before renaming a habit, look for its title in the
 * sample experiments there. If it isn't found, they get an empty `habit_id` and an empty
 * intention. `page` has no leading slash, unlike the guide paths of the chapters.
 */
const sketches: Record<BenefitSlug, Sketch[]> = {
  get_stronger: [
    {
      title: 'Eat protein in every meal',
      icon: '🍗',
      description: 'Your muscles rebuild themselves all day long. Give them protein three times a day instead of once.',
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
      description: 'A strong core helps with everything else: your back, your runs and your groceries.',
      steps: [
        'Support yourself on your forearms and toes, with your body in a straight line',
        'Hold it for as long as you can keep your back flat',
        'Rest for a minute, then do it two more times',
      ],
      frequency: 'Daily',
      duration: 300,
      page: 'academy/exercise/resistance/',
    },
    {
      title: 'Add creatine',
      icon: '💊',
      description: 'It’s the best-studied supplement there is, and it’s good for one or two more repetitions per set.',
      steps: [
        'Stir 5 grams into water or yogurt',
        'Take it every day, at any time you like',
        'Expect to gain a little weight at first. It’s water in your muscles',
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
      description: 'Without color, most apps are about as exciting as a phone book.',
      steps: [
        'Open your phone’s accessibility settings',
        'Turn on the color filter and choose greyscale',
        'Leave it on for a week, except when you look at photos',
      ],
      frequency: 'Always',
      duration: 0,
      page: 'academy/sleep/habits/',
    },
    {
      title: 'L-Theanine & Coffee',
      icon: '☕️',
      description: 'Caffeine wakes you up, and theanine takes the edge off. Tea drinkers get both in one cup.',
      steps: [
        'Take 200 mg of L-theanine with your morning coffee',
        'Start with your hardest task of the day',
        'Don’t take it after 2 p.m.',
      ],
      frequency: 'Mornings',
      duration: 60,
      page: 'academy/sleep/habits/',
    },
    {
      title: 'Drink Matcha',
      icon: '🍵',
      description: 'It has less caffeine than coffee, and the effect lasts longer.',
      steps: [
        'Whisk a teaspoon into hot, but not boiling, water',
        'Have it instead of your second coffee',
        'Notice how you feel at 3 p.m.',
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
      description: 'Morning light sets your body clock, so you get tired at the right time.',
      steps: [
        'Go outside within an hour of getting up',
        'Stay for ten minutes, or twenty if it’s cloudy',
        'Leave the sunglasses at home',
      ],
      frequency: 'Mornings',
      duration: 600,
      page: 'academy/sleep/habits/',
    },
    {
      title: 'Wake up at consistent time',
      icon: '☀️',
      description: 'The best alarm is the one that goes off at the same time every day.',
      steps: [
        'Choose a time that works on weekdays and on weekends',
        'Get up then, no matter how short your night was',
        'Go to bed when you’re tired, not when the clock tells you to',
      ],
      frequency: 'Daily',
      duration: 0,
      page: 'academy/sleep/habits/',
    },
    {
      id: 'de66c454-3651-11eb-94f0-06d2fdfb24db',
      title: 'Wear an eye mask',
      icon: '💡',
      description: 'Even a streetlight behind the curtains makes you sleep less deeply.',
      steps: [
        'Choose one that doesn’t press on your eyes',
        'Put it on when you turn off the light',
        'Give yourself three nights to get used to it',
      ],
      frequency: 'Nightly',
      duration: 0,
      page: 'academy/sleep/hrv/',
    },
    {
      title: 'Turn off Electronics',
      icon: '📱',
      description: 'It’s not so much the blue light that keeps you awake. It’s what’s on the screen.',
      steps: [
        'An hour before bed, leave your phone to charge outside the bedroom',
        'Read, stretch, talk or tidy up instead',
        'Use an old alarm clock to wake up',
      ],
      frequency: 'Evenings',
      duration: 3600,
      page: 'academy/sleep/habits/',
    },
    {
      id: '2c6614d6-3650-11eb-b8af-02de9afdd5df',
      title: 'Make it Colder',
      icon: '❄️',
      description: 'Your body has to cool down before you can fall asleep. A cool room helps.',
      steps: [
        'Open the bedroom window for ten minutes before bed',
        'Aim for about 65 °F (18 °C)',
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
      description: 'Noise pulls you out of deep sleep long before it wakes you up.',
      steps: [
        'Try soft foam first, then wax',
        'Put them in when you turn off the light',
        'Make sure you can still hear your alarm',
      ],
      frequency: 'Nightly',
      duration: 0,
      page: 'academy/sleep/hrv/',
    },
    {
      id: '04a85692-3651-11eb-94f0-06d2fdfb24db',
      title: 'Mouth Tape',
      icon: '👄',
      description: 'Breathing through your nose can mean less snoring and no dry mouth in the morning.',
      steps: [
        'Ask your doctor first if you snore or your nose is often blocked',
        'Try a small strip of skin-safe tape for an hour during the day',
        'Take it off if you ever find it hard to breathe',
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
      description: 'Thirty unpleasant seconds, and you’re wide awake for hours.',
      steps: [
        'Shower as usual',
        'Turn the water cold for the last 30 seconds, and breathe out slowly',
        'Skip this one if you have a heart condition',
      ],
      frequency: 'Mornings',
      duration: 60,
      page: 'academy/breathwork/guide/',
    },
    {
      title: 'Morning Mobility Routine',
      icon: '🤸',
      description: 'Loosen up your hips, back and shoulders after a night in bed.',
      steps: [
        'Circle your hips and shoulders, ten times each way',
        'Squat down as low as you can and stay there for a minute',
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
      description: 'You don’t have to change everything. Get one meal a day right and leave the rest as it is.',
      steps: [
        'Choose the meal you have the most control over',
        'Fill half your plate with vegetables and a quarter with protein',
        'Repeat the meals you like',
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
      description: 'Breathing out slowly slows down your heart, and the rest of you follows.',
      steps: [
        'Sit down and put a hand on your belly',
        'Breathe in for four seconds and out for six',
        'Keep going for five minutes',
      ],
      frequency: 'Daily',
      duration: 300,
      page: 'academy/breathwork/guide/',
    },
    {
      title: 'Practice Box Breathing',
      icon: '🔲',
      description: 'A quick way to calm down before something difficult.',
      steps: ['Breathe in for four seconds', 'Hold for four, breathe out for four, hold for four', 'Repeat ten times'],
      frequency: 'Daily',
      duration: 180,
      page: 'academy/breathwork/guide/',
    },
    {
      title: 'Use a Gratitude Journal',
      icon: '📖',
      description: 'We remember what went wrong without even trying. The good things are worth writing down.',
      steps: [
        'Write down three good things about your day',
        'Small things count, such as a good joke or a seat on the train',
        'On Sunday, read what you wrote last week',
      ],
      frequency: 'Every night',
      duration: 300,
      page: 'academy/breathwork/guide/',
    },
    {
      title: 'Spend time in Nature',
      icon: '🌳',
      description: 'Time among trees calms you down, even if it’s just the park.',
      steps: [
        'Find a park or some trees within walking distance',
        'Stay for twenty minutes',
        'Leave your headphones at home',
      ],
      frequency: 'Daily',
      duration: 1200,
      page: 'academy/exercise/cardio/',
    },
    {
      id: 'db619650-2755-11ea-b967-069acbde6ec7',
      title: 'Meditate in morning',
      icon: '🧘',
      description: 'Five quiet minutes before you check your messages set the tone for the day.',
      steps: [
        'Sit down before you look at your phone',
        'Follow your breath, or a recording',
        'When your mind wanders, start again',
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
      description: 'Ten minutes on your feet keep your blood sugar from spiking.',
      steps: [
        'Get up within half an hour of finishing your meal',
        'Walk for ten minutes at an easy pace',
        'Blame the rain no more than once a week',
      ],
      frequency: 'Every meal',
      duration: 600,
      page: 'academy/glucose/guide/',
    },
    {
      title: 'Avoiding Snacking',
      icon: '🍪',
      description: 'Between meals, your body can run on its reserves, if you let it.',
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
      description: 'The easiest calories to give up are the ones that never filled you up.',
      steps: [
        'Give up soda, juice and sweet coffee for a week',
        'Drink water, tea or black coffee',
        'Eat an orange instead of drinking its juice',
      ],
      frequency: 'Daily',
      duration: 0,
      page: 'academy/glucose/guide/',
    },
    {
      id: 'cfb5c876-6a48-11eb-831f-02de9afdd5df',
      title: 'Eat within 8 hours daily',
      icon: '⏳',
      description: 'A late breakfast and an early dinner give your body sixteen hours off.',
      steps: [
        'Start with ten hours and shorten them little by little',
        'Have your last meal at least three hours before bed',
        'Stop if you feel dizzy. Fasting isn’t for everyone',
      ],
      frequency: 'Daily',
      duration: 0,
      page: 'x/nutrition/how-to-make-fasting-fun/',
    },
  ],
};

/**
 * A finished habit. `steps` and `page` are left out because `instructions` and `resource_links`
 * replace them. The same type is used before and after `habitFor`, so the compiler can't tell
 * whether the link already contains the origin. Calling `habitFor` on its own result would add the
 * origin twice.
 */
export interface Habit extends Omit<Sketch, 'steps' | 'page'> {
  /**
   * Required here, although it is optional in a sketch. Experiments store it as `habit_id`, so it
   * has to stay the same for as long as they exist. If no habit has the stored id, the experiment
   * is sent without a habit.
   */
  id: string;
  /**
   * The `id` of the benefit, not the slug that serves as a key in `sketches`.
   */
  benefit_id: string;
  /**
   * One numbered step per line, with no line break at the end. For "Drink Matcha", it starts with
   * "1. Whisk a teaspoon into hot, but not boiling, water", and "2. Have it instead of your second
   * coffee" follows on the next line.
   */
  instructions: string;
  /** A path of the website. */
  resource_links: string;
}

/**
 * The habits are in the order of `benefits`, and then in the order of each list. A sketch with an
 * id of its own keeps it. For the others, the id is derived from a fixed day and the title, so it
 * doesn't depend on when the server starts or on the position in the list: a habit can move to
 * another benefit and keep its id, but a new title means a new id. The link is still relative,
 * such as `academy/food/protein/?embedded=true&in_app=true`. The origin that `habitFor` puts in
 * front therefore has to end with a slash, and a `page` must not contain a query itself.
 */
export const habits: readonly Habit[] = benefits.flatMap(({ id: benefit_id, slug }) =>
  sketches[slug].map(({ steps, page, ...habit }) => ({
    ...habit,
    id: habit.id ?? seededId('2020-01-01', 'habit', habit.title),
    benefit_id,
    instructions: steps.map((step, i) => `${i + 1}. ${step}`).join('\n'),
    resource_links: `${page}?embedded=true&in_app=true`,
  })),
);

/** The habit as it is sent in responses. */
export const habitFor = (habit: Habit, origin: string): Habit => ({
  ...habit,
  resource_links: origin + habit.resource_links,
});
