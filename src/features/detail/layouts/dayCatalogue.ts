/*
 * Decides which layouts a day's card can offer, and with what title, description and picture. Each
 * builder in the catalogue reads the card's data, plus a single workout for some layouts, and
 * gives an offer or undefined if the data is too thin. The texts passed to offerIf are built
 * before its condition is tested, so they must cope with missing data even when the offer is then
 * withheld. Thresholds on durations are in seconds and those on routes in meters.
 */
import type { Sport } from '@/core/tarrow/records';
import { TextUtils } from '@/core/text/TextUtils';
import { type DateTime, now } from '@/core/time';
import {
  distanceWithLongUnit,
  formatCount,
  glassesOfWater,
  joinFirstWords,
  NBSP,
} from '@/features/cards/entries/words';
import { hasLeaderboard, isTodayOrYesterday } from '../data/subject';
import { type BuildOffer, type Catalogue, type LayoutImage, type LayoutPickerProps, offerIf } from './entries';
import {
  categoriesMap,
  cityOfMap,
  countOf,
  latestWeight,
  motionMap,
  offerMindfulness,
  onlineSeconds,
  photoThumbnail,
  stepThumbnail,
  timeOnlineText,
} from './shared';

const { durationFormat, measureTimestamp, titleCase } = TextUtils;

const ago = (time?: DateTime): string => joinFirstWords(measureTimestamp(time));
/**
 * A missing time is never within the span. The difference is in milliseconds, so 7 days allow
 * 604,800,000. A time in the future gives a negative difference and passes.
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
  // All three may be undefined or 0, and both count as no data below.
  const [walked, slept, online] = [steps?.count, sleep?.duration, onlineSeconds(props)];
  if (section === 'heart' && !beats) return false;
  if (section === 'fitness' && !walked) return false;
  // Five minutes online are enough to pass this check, but the count below wants more than an
  // hour. With 900 seconds online, the brain section still needs two other kinds, such as steps
  // and sleep.
  if (section === 'brain' && !slept && online <= 300) return false;
  // Heart, steps, sleep, places and time online count once each. A day with 4,000 steps, 7 hours
  // of sleep and nothing else reaches 2 and qualifies.
  return [beats, walked, slept, countOf(places), online > 3600].filter(Boolean).length >= 2;
}

/**
 * Shortens a category to fit a thumbnail: 'Yoga Studio' becomes 'Yoga', while 'Climbing Gym' still
 * has 12 characters and becomes 'Gym'. The picture in heartgym depends on the exact result 'Yoga'.
 */
function gymTitle(category: string): string {
  const short = category.replace(' Studio', '').replace(' & Pilates', '');
  return short.length > 10 ? 'Gym' : short;
}

const heartgym: BuildOffer = (_, item) => {
  const gym = item?.sport;
  if (!gym?.heartrates?.maxHeartrate) return undefined;
  // If the workout has a visit, both names come from it, even if they are empty there; the
  // workout's own names are used only without a visit.
  const { name, categoryName } = gym.visit ?? gym;
  // Swimming wins over the category of the place, so a swim at a gym is titled 'Swim'.
  const title = gym.workoutType === 'Swimming' ? 'Swim' : categoryName ? gymTitle(categoryName) : 'Workout';
  return {
    title,
    description: categoryName && name ? `Heart rate at ${name}` : 'Heart rate during your workout',
    image: title === 'Yoga' || title === 'Swim' || !gym.name ? 'yoga.png' : 'gym.png',
  };
};

const heartrun: BuildOffer = ({ viewer }, item) => {
  const { meters, heartrates } = item?.sport ?? {};
  // Asks for a maximum above 120 bpm and more than 10 readings. A run that peaks at 150 with 10
  // readings isn't offered; with 11 it is, if it is also longer than 800 meters.
  const measured = (heartrates?.maxHeartrate?.bpm ?? 0) > 120 && (heartrates?.count ?? 0) > 10;
  const description = `Heart rate during your${NBSP}run`;
  return offerIf((meters ?? 0) > 800 && measured, distanceWithLongUnit(meters, viewer), description, 'heartrun.png');
};

/**
 * Makes the builder for a kind of route, so runs and rides differ only in words, picture and least
 * distance. The distance must exceed leastMeters: a run of exactly 800 meters gets no map.
 */
const routeMap =
  (name: string, verb: string, leastMeters: number, image: LayoutImage): BuildOffer =>
  ({ viewer, title }, item) => {
    const { meters, startTime } = item?.sport ?? {};
    // Gives 'today', or a weekday such as 'on Tuesday', or 'that day' if the start is unknown.
    const when = title === 'today' ? 'today' : startTime ? `on${NBSP}${startTime.format('dddd')}` : 'that day';
    return offerIf((meters ?? 0) > leastMeters, name, `${verb} ${distanceWithLongUnit(meters, viewer)} ${when}`, image);
  };

const bp: BuildOffer = ({ bloodpressures, title }) => {
  const { systolic, diastolic, time } = bloodpressures?.latest ?? {};
  const count = countOf(bloodpressures?.items);
  // Used for days other than today. Three readings give 'Checked 3 times'; a single one gives its
  // time if that is known.
  const checked = count > 1 ? `Checked ${count} times` : time ? `Checked at ${time.format('h:mm a')}` : 'Checked once';
  const description = title === 'today' ? `Last checked ${measureTimestamp(time)}` : checked;
  // Both pressures must be present and not zero, as the layout has nothing to show with only one
  // of them.
  return offerIf(count && systolic && diastolic, 'Blood Pressure', description, 'heart.png');
};

const glucose: BuildOffer = ({ bloodsugar, title }) => {
  const { source, time, glucose: level } = bloodsugar?.latest ?? {};
  // Today's text tells how long ago the reading was made, other days show the level itself. A
  // source of 'Health' is too general to name, so it reads 'Last measured'.
  const description =
    title === 'today'
      ? `${!source || source === 'Health' ? 'Last measured' : `From ${source}`} ${ago(time)}`
      : `${level} mg/dL${source ? ` from ${source}` : ''}`;
  return offerIf(countOf(bloodsugar?.items) && level, 'Sugar', description, 'glucose.jpg');
};

/**
 * Any amount below 250 is described as one glass. With 0 that text is built too, but the condition
 * withholds the offer.
 */
const water: BuildOffer = ({ water: drunk, title }) => {
  const millilitres = drunk?.totalWater ?? 0;
  const description =
    millilitres < 250
      ? `Drank a glass of${NBSP}water${title === 'today' ? ' today' : ''}`
      : `You drank about ${glassesOfWater(millilitres)} glasses`;
  return offerIf(millilitres, 'Water', description, 'water.jpg');
};

/** A chart of the latest readings is offered while the newest of them is no older than `freshFor` days. */
const SPANS = {
  30: { freshFor: 25, title: 'Month', words: '30 days', color: 'blue' },
  90: { freshFor: 80, title: '3 Months', words: '90 days', color: 'green' },
  365: { freshFor: 250, title: '1 Year', words: 'year', color: 'yellow' },
} as const;

/**
 * Takes the first reading as the newest, so the lists must be sorted with the latest first. With
 * the 30-day span, a weight from 20 days ago is offered and one from 26 days ago isn't. On a day's
 * card that span is titled 'Weight' or 'Bodyfat' instead of 'Month'.
 */
const history =
  (measure: 'weight' | 'bodyfat', span: keyof typeof SPANS): BuildOffer =>
  (props) => {
    const { freshFor, title, words, color } = SPANS[span];
    return offerIf(
      isWithin(freshFor, props[`${measure}s`]?.[0]?.time),
      span === 30 && props.period === 'day' ? titleCase(measure) : title,
      `Your last ${words}${NBSP}of${NBSP}${measure}`,
      `${measure}_${color}.png`,
    );
  };

/**
 * The checks go from least to most known: not loaded, too few people, a leader without an id, the
 * viewer in front, and last someone else. A failure matters only while nothing has loaded. The
 * first entry is taken as the leader.
 */
function standing({ leaderboard, leaderboardLoaded, leaderboardFailure, viewer, title }: LayoutPickerProps): string {
  if (!leaderboardLoaded) return leaderboardFailure ? 'Not loaded' : 'Loading...';
  if (countOf(leaderboard) < 2) return 'Who has the top steps for the day?';
  const { person, self, steps } = leaderboard?.[0] ?? {};
  if (!person?.id) return 'Friends ranking';
  if (self || person.id === viewer.id) return `You're in first${NBSP}place!`;
  return `${person.firstName ?? ''} ${title === 'today' ? `is${NBSP}in first` : 'was first'} with ${formatCount(steps)}`;
}

const steps1: BuildOffer = (props) => {
  const { steps, title } = props;
  // A missing count and 0 are treated alike. The empty layout is still offered for today and
  // yesterday, but not for older days.
  if (!steps?.count) {
    const description = `No steps synced${title === 'today' ? ' yet for today' : ''}`;
    return offerIf(isTodayOrYesterday(title), 'Steps', description, 'steps_dark.png');
  }
  const description =
    title === 'today'
      ? `You've taken ${formatCount(steps.count)}${NBSP}steps`
      : `You took ${formatCount(steps.count)} steps${title === 'yesterday' ? `${NBSP}yesterday` : ''}`;
  return offerIf(true, 'Steps', description, stepThumbnail(props));
};

/**
 * Returns the latest workout of a kind for a layout that counts the time since then. Returns undefined if the day has such
 * a workout itself, or if the latest one is too long ago.
 */
function lastOne({ from }: LayoutPickerProps, latest?: readonly Sport[], ofTheDay?: readonly Sport[]) {
  const [last] = latest ?? [];
  // A card opened from a notification gets no such layout. A workout without an end time fails the
  // 30-day test, as does an empty list.
  return from !== 'notification' && !countOf(ofTheDay) && isWithin(30, last?.endTime) ? last : undefined;
}

/**
 * The category of the visit comes first, then the workout's own, then its type. A visit's category
 * of 10 or more characters gives no since, so sinceGym falls back to 'you worked out'. 'Gym'
 * becomes 'the gym', and other categories are put in lower case.
 */
function gymWords({ visit, name, categoryName, workoutType }: Sport): { title?: string; since?: string } {
  const place = (category: string) => (category === 'Gym' ? `the${NBSP}gym` : category.toLowerCase());
  if (visit?.categoryName)
    return { title: visit.name, since: visit.categoryName.length < 10 ? place(visit.categoryName) : undefined };
  if (categoryName) return { title: name, since: place(categoryName) };
  return { title: workoutType === 'Other' ? undefined : workoutType };
}

const sinceGym: BuildOffer = (props) => {
  const gym = lastOne(props, props.latestGyms, props.gyms);
  if (!gym?.name) return undefined;
  const { title, since = 'you worked out' } = gymWords(gym);
  // Drops the ending so that the text can go on with 'since': '3 days ago' becomes '3 Days since
  // the gym'.
  const time = titleCase(measureTimestamp(gym.endTime).replace(' ago', ''));
  return { title: title || 'Last Workout', description: `${time} since ${since}`, image: 'gym.png' };
};

const map1: BuildOffer = ({ visits, title }) => {
  // The city is taken from the first visit, then the second, then the eleventh, as visits may lack
  // one. Optional chaining covers shorter lists.
  const city = cityOfMap(visits, (all) => all[0]?.city || all[1]?.city || all[10]?.city);
  const description = city ? `Simple map in ${city}` : 'Simple map of your day';
  return countOf(visits)
    ? offerIf(true, 'Places', description, 'locations.png')
    : offerIf(isTodayOrYesterday(title), 'Places', 'No data yet', 'locations.png');
};

/**
 * Maps the key of a layout to its builder. A new builder must tolerate absent fields, because it
 * is also called for days without that data.
 */
export const dayCatalogue: Catalogue = {
  cards: ({ date }) => offerIf(true, 'Cards', `What you did on${NBSP}${date.format('MMMM D')}`, 'cards.png'),
  helix: (props) => offerIf(fillsHelix(props), 'Overview', `The full story of${NBSP}your day`, 'helix.jpg'),
  // Without goals, the layout is offered only on the card titled 'This Week', with a slogan in
  // place of the count.
  goals: ({ goals, title }) =>
    countOf(goals)
      ? offerIf(true, 'Goals', `${countOf(goals)} goals for the${NBSP}week`, 'goals.jpg')
      : offerIf(title === 'This Week', 'Goals', 'Harder, better, faster, stronger', 'goals.jpg'),

  computer1: (props) => offerIf(onlineSeconds(props) > 600, 'Productivity', timeOnlineText(props), 'prod1.png'),
  computer2: (props) => offerIf(onlineSeconds(props) > 600, 'Top Apps', 'Your most used apps & sites', 'prod_dark.png'),
  // Needs more than 4 hours online, while the two layouts above need only more than 10 minutes.
  computer_photo: (props) =>
    offerIf(
      onlineSeconds(props) > 14_400,
      'Photo',
      'Your online time over a photo',
      photoThumbnail(props, 'computer_fill.png', 'darkened'),
    ),
  mindfulness: offerMindfulness(50),
  sleep: ({ sleep }) =>
    offerIf(
      (sleep?.duration ?? 0) > 600,
      'Sleep',
      `Got ${durationFormat(sleep?.duration)} of${NBSP}sleep`,
      'sleep_dark.png',
    ),

  heart_latest: ({ title }) =>
    offerIf(title === 'today', 'Heart', 'Your latest heart rate activity', 'heart_latest.png'),
  heart1: ({ heart }) => offerIf(heart?.min?.bpm, 'Beats', `Heart rate over${NBSP}the day`, 'heart.png'),
  heart_stacked: () => offerIf(true, 'Heart History', `See your recent heart${NBSP}patterns`, 'heart_stacked.png'),
  heartgym,
  heartrun,
  bp,

  // Offered even without a weight. The figure over the picture is added only if there is a reading
  // to show.
  weight_latest: (props) => {
    const [latest] = props.weights ?? [];
    return latest
      ? offerIf(true, 'Scale', `Last weighed ${ago(latest.time)}`, { image: 'weight.png', figure: latestWeight(props) })
      : offerIf(true, 'Scale', 'No weight yet', 'weight.png');
  },
  helix_weight: ({ weights, section }) =>
    offerIf(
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

  leaderboard: (props) => offerIf(hasLeaderboard(props.date), 'Leaderboard', standing(props), 'trophy.png'),
  runmap: routeMap('Run', 'Ran', 800, 'running.png'),
  bikemap: routeMap('Ride', 'Rode', 1000, 'cycling.png'),
  steps1,
  // Needs steps and at least three places. If the first place has no city, the text says 'town'.
  steps2: ({ steps, places }) =>
    offerIf(
      steps?.count && countOf(places) > 2,
      'Map',
      `Walking around ${places?.[0]?.city || 'town'}`,
      'locations.png',
    ),
  // Offered without a photo too, with a text that invites the user to add one. Only the day's
  // steps are required.
  steps_photo: (props) =>
    offerIf(
      props.steps?.count,
      `Quantified${NBSP}Selfie`,
      props.image?.processedUri ? 'See stats over your photo' : "Add a photo to your day's stats",
      photoThumbnail(props, 'steps_fill.png', undefined, 'photo.png'),
    ),
  challenge: ({ steps, viewer }) =>
    offerIf((steps?.count ?? 0) > 1000, 'Challenge', 'Share the app with your friends', {
      image: 'dark.png',
      avatar: viewer.photoUrl,
    }),
  timesince_gym: sinceGym,
  // Needs at least two recent runs, and the last one must be 1,000 meters or longer. If lastOne
  // finds none, the distance counts as 0 and nothing is offered.
  timesince_run: (props) => {
    const run = lastOne(props, props.latestRuns, props.runs);
    const worthIt = countOf(props.latestRuns) > 1 && (run?.meters ?? 0) >= 1000;
    return offerIf(worthIt, 'Last Run', `Your last run was ${ago(run?.endTime)}`, 'running.png');
  },
  // Works like the run above, but the last ride must reach 5,000 meters.
  timesince_bike: (props) => {
    const ride = lastOne(props, props.latestBikes, props.bikes);
    const worthIt = countOf(props.latestBikes) > 1 && (ride?.meters ?? 0) >= 5000;
    return offerIf(worthIt, 'Last Ride', `You last cycled ${measureTimestamp(ride?.endTime)}`, 'cycling.png');
  },

  map1,
  map2: categoriesMap,
  map3: motionMap,
  timeline: ({ visits, title }) => {
    const count = countOf(visits);
    // Offered for 5 to 9 visits; both 4 and 10 fall outside.
    return offerIf(count > 4 && count < 10, 'Timeline', `Visited ${count} places ${title ?? ''}`, 'timeline.png');
  },
};
