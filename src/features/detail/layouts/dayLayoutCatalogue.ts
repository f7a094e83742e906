/*
 * Decides, for a card's day, which layouts its data can fill, and words each one's title,
 * description and picture. A builder receives the picker props, plus one workout for layouts
 * listed per item, and returns undefined to leave its layout out. Many builders hand their
 * condition to `layoutOptionIf`, whose other arguments are evaluated before the condition is
 * tested. The texts are therefore built even for a layout that is then dropped, which is why they
 * fall back on defaults for absent data. No state is kept here: the result depends on the props,
 * the item and the current time.
 */
import type { Sport } from '@/core/tarrow/records';
import { TextUtils } from '@/core/text/TextUtils';
import { type DateTime, now } from '@/core/time';
import {
  distanceWithLongUnit,
  formatCount,
  glassesOfWater,
  keepFirstWordsTogether,
  NBSP,
} from '@/features/cards/entries/words';
import { hasLeaderboard, isTodayOrYesterday } from '../data/subject';
import {
  type BuildLayoutOption,
  type LayoutImage,
  type LayoutOptionBuilders,
  type LayoutPickerProps,
  layoutOptionIf,
} from './entries';
import {
  cityOfMap,
  countOf,
  getSecondsOnline,
  latestWeight,
  mindfulnessLayout,
  photoThumbnail,
  placeCategoriesLayout,
  stepsThumbnail,
  timeOnlineText,
  travelMapLayout,
} from './shared';

const { durationFormat, measureTimestamp, titleCase } = TextUtils;

const ago = (time?: DateTime): string => keepFirstWordsTogether(measureTimestamp(time));
/**
 * Compares elapsed milliseconds, not calendar days, and includes the limit itself. A missing time
 * counts as too old, while a time in the future gives a negative difference and passes.
 */
const isWithin = (days: number, time?: DateTime): boolean => Boolean(time && now().diff(time) <= days * 86_400_000);

/**
 * Whether there is enough data for the helix layout. It needs at least two kinds of data, including the one that the card's
 * section is about.
 */
function fillsHelix(props: LayoutPickerProps): boolean {
  const { section, heart, steps, sleep, places } = props;
  // For the fitness section, heart rates don't count.
  const beats = section !== 'fitness' && heart?.max;
  // `online` is in seconds. It stays a plain number because it is held against two different
  // limits below.
  const [walked, slept, online] = [steps?.count, sleep?.duration, getSecondsOnline(props)];
  if (section === 'heart' && !beats) return false;
  if (section === 'fitness' && !walked) return false;
  // The brain section is about sleep or time online, so either will do. This limit of 300 seconds
  // is lower than the 3600 below: with 400 seconds online and no sleep the section passes here,
  // but still needs two of the other kinds.
  if (section === 'brain' && !slept && online <= 300) return false;
  // `filter(Boolean)` drops undefined, false and 0, so a count of zero is the same as no data. A
  // sleep duration of 20,000 and 10 steps make two kinds, which is just enough.
  return [beats, walked, slept, countOf(places), online > 3600].filter(Boolean).length >= 2;
}

/**
 * Shortens a category to fit a title: "Yoga Studio" and "Yoga & Pilates" both become "Yoga", while
 * "Martial Arts Studio" still has 12 characters after the cut and becomes "Gym". `heartgym`
 * compares the result with "Yoga" to pick its picture.
 */
function gymTitle(category: string): string {
  const short = category.replace(' Studio', '').replace(' & Pilates', '');
  return short.length > 10 ? 'Gym' : short;
}

const heartgym: BuildLayoutOption = (_, item) => {
  const gym = item?.sport;
  if (!gym?.heartrates?.maxHeartrate) return undefined;
  // Name and category come from the same source. If there is a visit, the workout's own name and
  // category are not consulted, even where the visit lacks one of them.
  const { name, categoryName } = gym.visit ?? gym;
  // Swimming is decided by the workout type and wins over the category of the place, so a swim at
  // a gym is titled "Swim".
  const title = gym.workoutType === 'Swimming' ? 'Swim' : categoryName ? gymTitle(categoryName) : 'Workout';
  return {
    title,
    description: categoryName && name ? `Heart rate at ${name}` : 'Heart rate during your workout',
    image: title === 'Yoga' || title === 'Swim' || !gym.name ? 'yoga.png' : 'gym.png',
  };
};

const heartrun: BuildLayoutOption = ({ viewer }, item) => {
  const { meters, heartrates } = item?.sport ?? {};
  // Missing values become 0 and fail. Both limits are exclusive: a peak of 121 with 11 readings
  // passes, a peak of 120 does not.
  const measured = (heartrates?.maxHeartrate?.bpm ?? 0) > 120 && (heartrates?.count ?? 0) > 10;
  const description = `Heart rate during your${NBSP}run`;
  return layoutOptionIf(
    (meters ?? 0) > 800 && measured,
    distanceWithLongUnit(meters, viewer),
    description,
    'heartrun.png',
  );
};

/**
 * Makes the builder for a run or ride on a map. `leastMeters` is exclusive, so with a limit of 800
 * a run of exactly 800 meters is not listed.
 */
const routeMap =
  (name: string, verb: string, leastMeters: number, image: LayoutImage): BuildLayoutOption =>
  ({ viewer, title }, item) => {
    const { meters, startTime } = item?.sport ?? {};
    // A weekday is enough to place the workout on an older card. "that day" stands in when the
    // start time is unknown.
    const when = title === 'today' ? 'today' : startTime ? `on${NBSP}${startTime.format('dddd')}` : 'that day';
    return layoutOptionIf(
      (meters ?? 0) > leastMeters,
      name,
      `${verb} ${distanceWithLongUnit(meters, viewer)} ${when}`,
      image,
    );
  };

const bp: BuildLayoutOption = ({ bloodpressures, title }) => {
  const { systolic, diastolic, time } = bloodpressures?.latest ?? {};
  const count = countOf(bloodpressures?.items);
  // Used for days other than today: three readings give "Checked 3 times", a single one gives its
  // clock time, or "Checked once" if it has no time.
  const checked = count > 1 ? `Checked ${count} times` : time ? `Checked at ${time.format('h:mm a')}` : 'Checked once';
  const description = title === 'today' ? `Last checked ${measureTimestamp(time)}` : checked;
  // The test is a chain of numbers, so an empty list, a missing pressure or a pressure of 0 leaves
  // the layout out.
  return layoutOptionIf(count && systolic && diastolic, 'Blood Pressure', description, 'heart.png');
};

/**
 * Today's card tells how old the latest reading is and where it came from, without its level.
 * Other days show the level itself, such as "95 mg/dL". A level must exist in both cases, or the
 * layout is not listed.
 */
const glucose: BuildLayoutOption = ({ bloodsugar, title }) => {
  const { source, time, glucose: level } = bloodsugar?.latest ?? {};
  const description =
    title === 'today'
      ? `${!source || source === 'Health' ? 'Last measured' : `From ${source}`} ${ago(time)}`
      : `${level} mg/dL${source ? ` from ${source}` : ''}`;
  return layoutOptionIf(countOf(bloodsugar?.items) && level, 'Sugar', description, 'glucose.jpg');
};

/**
 * A total of 0 is not listed. Anything from there up to 249 is worded as one glass, so that a
 * small amount is not rounded down to none; 480 gives "about 2 glasses".
 */
const water: BuildLayoutOption = ({ water: drunk, title }) => {
  const millilitres = drunk?.totalWater ?? 0;
  const description =
    millilitres < 250
      ? `Drank a glass of${NBSP}water${title === 'today' ? ' today' : ''}`
      : `You drank about ${glassesOfWater(millilitres)} glasses`;
  return layoutOptionIf(millilitres, 'Water', description, 'water.jpg');
};

/** A chart of the latest readings is offered while the newest of them is no older than `freshFor` days. */
const SPANS = {
  30: { freshFor: 25, title: 'Month', words: '30 days', color: 'blue' },
  90: { freshFor: 80, title: '3 Months', words: '90 days', color: 'green' },
  365: { freshFor: 250, title: '1 Year', words: 'year', color: 'yellow' },
} as const;

/**
 * The measure's name also forms the property and the picture: "weight" with 90 reads
 * `props.weights` and shows `weight_green.png`. The first element is taken as the newest, so the
 * lists must be sorted newest first. If that one is 26 days old, the 30-day chart is left out and
 * the 90-day chart stays. On a day card the 30-day chart is titled after the measure, since
 * "Month" would not say what is charted.
 */
const history =
  (measure: 'weight' | 'bodyfat', span: keyof typeof SPANS): BuildLayoutOption =>
  (props) => {
    const { freshFor, title, words, color } = SPANS[span];
    return layoutOptionIf(
      isWithin(freshFor, props[`${measure}s`]?.[0]?.time),
      span === 30 && props.period === 'day' ? titleCase(measure) : title,
      `Your last ${words}${NBSP}of${NBSP}${measure}`,
      `${measure}_${color}.png`,
    );
  };

function standing({ leaderboard, leaderboardLoaded, leaderboardFailure, viewer, title }: LayoutPickerProps): string {
  // Loading is checked before the entries are counted, because a leaderboard that has not arrived
  // looks just like an empty one.
  if (!leaderboardLoaded) return leaderboardFailure ? 'Not loaded' : 'Loading...';
  if (countOf(leaderboard) < 2) return 'Who has the top steps for the day?';
  // The first entry is taken as the leader, so the leaderboard must already be sorted by rank.
  const { person, self, steps } = leaderboard?.[0] ?? {};
  if (!person?.id) return 'Friends ranking';
  if (self || person.id === viewer.id) return `You're in first${NBSP}place!`;
  return `${person.firstName ?? ''} ${title === 'today' ? `is${NBSP}in first` : 'was first'} with ${formatCount(steps)}`;
}

/**
 * A count of 0 is treated like missing steps. Only today and yesterday then get the dark
 * placeholder, because steps may still sync for them; an older day without steps has no such
 * entry.
 */
const steps1: BuildLayoutOption = (props) => {
  const { steps, title } = props;
  if (!steps?.count) {
    const description = `No steps synced${title === 'today' ? ' yet for today' : ''}`;
    return layoutOptionIf(isTodayOrYesterday(title), 'Steps', description, 'steps_dark.png');
  }
  const description =
    title === 'today'
      ? `You've taken ${formatCount(steps.count)}${NBSP}steps`
      : `You took ${formatCount(steps.count)} steps${title === 'yesterday' ? `${NBSP}yesterday` : ''}`;
  return layoutOptionIf(true, 'Steps', description, stepsThumbnail(props));
};

/**
 * Returns the latest workout of a kind for a layout that counts the time since then. Returns undefined if the day has such
 * a workout itself, or if the latest one is too long ago.
 */
function lastOne({ from }: LayoutPickerProps, latest?: readonly Sport[], ofTheDay?: readonly Sport[]) {
  const [last] = latest ?? [];
  // A card opened from a notification gets no such layout either. The 30 days are measured back
  // from now, not from the card's date.
  return from !== 'notification' && !countOf(ofTheDay) && isWithin(30, last?.endTime) ? last : undefined;
}

/**
 * The visit's category has priority, then the workout's own, and last the workout type. A visit
 * category of ten or more characters leaves `since` undefined, and `sinceGym` then says "you
 * worked out" through its destructuring default.
 */
function gymWords({ visit, name, categoryName, workoutType }: Sport): { title?: string; since?: string } {
  const place = (category: string) => (category === 'Gym' ? `the${NBSP}gym` : category.toLowerCase());
  if (visit?.categoryName)
    return { title: visit.name, since: visit.categoryName.length < 10 ? place(visit.categoryName) : undefined };
  if (categoryName) return { title: name, since: place(categoryName) };
  return { title: workoutType === 'Other' ? undefined : TextUtils.getWorkoutName(workoutType) };
}

const sinceGym: BuildLayoutOption = (props) => {
  const gym = lastOne(props, props.latestGyms, props.gyms);
  if (!gym?.name) return undefined;
  const { title, since = 'you worked out' } = gymWords(gym);
  // "3 days ago" loses its " ago" so that it can continue as "3 days since the gym".
  const time = titleCase(measureTimestamp(gym.endTime).replace(' ago', ''));
  return { title: title || 'Last Workout', description: `${time} since ${since}`, image: 'gym.png' };
};

const map1: BuildLayoutOption = ({ visits, title }) => {
  // Passes on how to find the city to compare: the latest visit's, or that of the second or
  // eleventh entry if it is unknown. An index past the end gives undefined and simply falls
  // through.
  const city = cityOfMap(visits, (all) => all[0]?.city || all[1]?.city || all[10]?.city);
  const description = city ? `Simple map in ${city}` : 'Simple map of your day';
  return countOf(visits)
    ? layoutOptionIf(true, 'Places', description, 'locations.png')
    : layoutOptionIf(isTodayOrYesterday(title), 'Places', 'No data yet', 'locations.png');
};

/**
 * A slug without a builder is allowed by the type and causes no error: `processLayout` then lists
 * nothing for it.
 */
export const dayLayoutCatalogue: LayoutOptionBuilders = {
  cards: ({ date }) => layoutOptionIf(true, 'Cards', `What you did on${NBSP}${date.format('MMMM D')}`, 'cards.png'),
  helix: (props) => layoutOptionIf(fillsHelix(props), 'Overview', `The full story of${NBSP}your day`, 'helix.jpg'),
  goals: ({ goals, title }) =>
    countOf(goals)
      ? layoutOptionIf(true, 'Goals', `${countOf(goals)} goals for the${NBSP}week`, 'goals.jpg')
      : layoutOptionIf(title === 'This Week', 'Goals', 'Harder, better, faster, stronger', 'goals.jpg'),

  computer1: (props) =>
    layoutOptionIf(getSecondsOnline(props) > 600, 'Productivity', timeOnlineText(props), 'prod1.png'),
  computer2: (props) =>
    layoutOptionIf(getSecondsOnline(props) > 600, 'Top Apps', 'Your most used apps & sites', 'prod_dark.png'),
  // 14,400 seconds are four hours, far above the ten minutes that the two other computer layouts
  // ask for.
  computer_photo: (props) =>
    layoutOptionIf(
      getSecondsOnline(props) > 14_400,
      'Photo',
      'Your online time over a photo',
      photoThumbnail(props, 'computer_fill.png', 'darkened'),
    ),
  mindfulness: mindfulnessLayout(50),
  sleep: ({ sleep }) =>
    layoutOptionIf(
      (sleep?.duration ?? 0) > 600,
      'Sleep',
      `Got ${durationFormat(sleep?.duration)} of${NBSP}sleep`,
      'sleep_dark.png',
    ),

  heart_latest: ({ title }) =>
    layoutOptionIf(title === 'today', 'Heart', 'Your latest heart rate activity', 'heart_latest.png'),
  heart1: ({ heart }) => layoutOptionIf(heart?.min?.bpm, 'Beats', `Heart rate over${NBSP}the day`, 'heart.png'),
  heart_stacked: () =>
    layoutOptionIf(true, 'Heart History', `See your recent heart${NBSP}patterns`, 'heart_stacked.png'),
  heartgym,
  heartrun,
  bp,

  // Listed even without any weight, then with a placeholder text and no figure. Where that would
  // be out of place, the list has to hold it back, as the overview does with `lately`.
  weight_latest: (props) => {
    const [latest] = props.weights ?? [];
    return latest
      ? layoutOptionIf(true, 'Scale', `Last weighed ${ago(latest.time)}`, {
          image: 'weight.png',
          figure: latestWeight(props),
        })
      : layoutOptionIf(true, 'Scale', 'No weight yet', 'weight.png');
  },
  // Only the newest weight is tested, so a recent body fat reading alone does not bring up this
  // layout.
  helix_weight: ({ weights, section }) =>
    layoutOptionIf(
      isWithin(7, weights?.[0]?.time),
      section === 'overview' ? 'Core' : 'Weight',
      'Recent weight & bodyfat changes',
      'helix_core.png',
    ),
  weight30: history('weight', 30),
  weight90: history('weight', 90),
  weight365: history('weight', 365),
  bodyfat30: history('bodyfat', 30),
  bodyfat90: history('bodyfat', 90),
  bodyfat365: history('bodyfat', 365),
  water,
  glucose,

  leaderboard: (props) => layoutOptionIf(hasLeaderboard(props.date), 'Leaderboard', standing(props), 'trophy.png'),
  runmap: routeMap('Run', 'Ran', 800, 'running.png'),
  bikemap: routeMap('Ride', 'Rode', 1000, 'cycling.png'),
  steps1,
  steps2: ({ steps, places }) =>
    layoutOptionIf(
      steps?.count && countOf(places) > 2,
      'Map',
      `Walking around ${places?.[0]?.city || 'town'}`,
      'locations.png',
    ),
  steps_photo: (props) =>
    layoutOptionIf(
      props.steps?.count,
      `Quantified${NBSP}Selfie`,
      props.image?.processedUri ? 'See stats over your photo' : "Add a photo to your day's stats",
      photoThumbnail(props, 'steps_fill.png', undefined, 'photo.png'),
    ),
  challenge: ({ steps, viewer }) =>
    layoutOptionIf((steps?.count ?? 0) > 1000, 'Challenge', 'Share the app with your friends', {
      image: 'dark.png',
      avatar: viewer.photoUrl,
    }),
  timesince_gym: sinceGym,
  timesince_run: (props) => {
    const run = lastOne(props, props.latestRuns, props.runs);
    // `run` is undefined if `lastOne` rejects it. Its distance then counts as 0, which fails the
    // test, so the text built from a missing time is not shown.
    const worthIt = countOf(props.latestRuns) > 1 && (run?.meters ?? 0) >= 1000;
    return layoutOptionIf(worthIt, 'Last Run', `Your last run was ${ago(run?.endTime)}`, 'running.png');
  },
  timesince_bike: (props) => {
    const ride = lastOne(props, props.latestBikes, props.bikes);
    const worthIt = countOf(props.latestBikes) > 1 && (ride?.meters ?? 0) >= 5000;
    return layoutOptionIf(worthIt, 'Last Ride', `You last cycled ${measureTimestamp(ride?.endTime)}`, 'cycling.png');
  },

  map1,
  map2: placeCategoriesLayout,
  map3: travelMapLayout,
  timeline: ({ visits, title }) => {
    const count = countOf(visits);
    // Both bounds are exclusive: five to nine visits make a timeline.
    return layoutOptionIf(
      count > 4 && count < 10,
      'Timeline',
      `Visited ${count} places ${title ?? ''}`,
      'timeline.png',
    );
  },
};
