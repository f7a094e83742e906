/*
 * Holds the wording of card captions as a table from layout to a function that reads the card's
 * state, title and date. Small factories such as `computer`, `dated` and `nights` build the
 * functions that differ only in wording or threshold. A function gives no text when its data is
 * missing or too slight to mention, and `buildCaption` then uses its default caption. Layouts that
 * share a function therefore also share its thresholds.
 */
import { toDecimals } from '@/core/text/rounding';
import { TextUtils } from '@/core/text/TextUtils';
import { createLookupTable } from '@/core/text/tables/lookupTable';
import type { DateTime } from '@/core/time';
import type { CardShareState } from '../records';

export interface CaptionedCard {
  state: CardShareState;
  /** The card's title, such as "today". */
  title?: string;
  date?: DateTime;
}

/** Returns nothing if the card lacks the data for its caption. */
type Caption = (card: CaptionedCard) => string | undefined;

/**
 * Keeps two words on the same line, such as a number and its unit.
 */
const NBSP = '\u00A0';
/** In seconds. Shorter times are not mentioned. */
const WORTH_TELLING = 600;
/**
 * Taken off the object, these functions are called without `TextUtils` as `this`, so they must not
 * rely on it.
 */
const { numberFormat, formattedWeightChange, getFormattedWeight, getWeightUnit, durationFormat } = TextUtils;

const always =
  (text: string): Caption =>
  () =>
    text;
/**
 * Gives no caption without a date. Only the first space of the formatted date is replaced, which
 * is enough for "March 4"; a pattern with more spaces would keep the others breakable.
 */
const dated =
  (pattern: string, write: (date: string) => string): Caption =>
  ({ date }) =>
    date && write(date.format(pattern).replace(' ', NBSP));

/**
 * Turns seconds into rounded hours for `write`. With one decimal, 601 seconds become "0.2", and
 * 72,000 become "20" because a final ".0" is cut off. With no decimals, 5400 seconds become "2".
 * Exactly 600 seconds is still too short, and a missing total counts as 0.
 */
const computer =
  (decimals: number, write: (hours: string, card: CaptionedCard) => string | undefined): Caption =>
  (card) => {
    const seconds = card.state.computer?.total ?? 0;
    return seconds > WORTH_TELLING ? write(toDecimals(seconds / 3600, decimals).replace(/\.0$/, ''), card) : undefined;
  };

/**
 * A count of 0 is treated like a missing one. The title decides the ending: "today" and
 * "yesterday" are named in the text, and another title adds no day.
 */
const steps: Caption = ({ state, title }) => {
  const count = state.steps?.count;
  if (!count) return undefined;
  if (title === 'today') return `I had ${numberFormat(count)}${NBSP}steps today with @quorvel_app`;
  return `I had ${numberFormat(count)} steps with @quorvel_app${title === 'yesterday' ? ' yesterday.' : ''}`;
};

/**
 * An average of 0 gives no caption, just like a missing one.
 */
const averageSteps =
  (write: (average: string) => string): Caption =>
  ({ state }) =>
    state.steps?.average ? write(numberFormat(state.steps.average)) : undefined;

/**
 * Needs at least five visits: 4 give no caption, 5 give "Visited 5 places".
 */
const places: Caption = ({ state }) => {
  const count = state.visits?.length ?? 0;
  return count > 4 ? `Visited ${count} places with @quorvel_app` : undefined;
};

/**
 * Missing numbers become 0 before the test, so `isWorthTelling` can compare them without checking
 * for undefined. The monthly layout asks for more than 5 days, so 6 nights are the fewest it
 * mentions.
 */
const nights =
  (begin: string, isWorthTelling: (sleep: { days: number; duration: number }) => boolean): Caption =>
  ({ state }) => {
    const { days = 0, duration = 0 } = state.sleep ?? {};
    return isWorthTelling({ days, duration }) ? `${begin} ${days} nights${NBSP}of sleep with @quorvel_app` : undefined;
  };

const weightChange: Caption = ({ state: { viewer, weights, weightsData } }) => {
  // A change is told only from the third measurement on: a count of 2 gives no caption, even if
  // the difference is large.
  if (!weights?.length || (weightsData?.count ?? 0) <= 2) return undefined;
  const change = weightsData?.poundsDelta ?? 0;
  // The limit is in pounds and applies before any conversion, so viewers with other units get the
  // neutral text for the same changes. A missing difference counts as 0 and ends here too.
  if (Math.abs(change) < 0.25) return 'My weight graph from @quorvel_app';
  const unit = getWeightUnit(viewer);
  // The words "Gained" and "Lost" carry the direction, so the amount has no minus sign: -0.9
  // pounds read "Lost 0.4 kg".
  const amount = `${formattedWeightChange(change, unit === 'kg')} ${unit}`;
  return change > 0 ? `Gained ${amount} · @quorvel_app` : `Lost ${amount} with @quorvel_app`;
};

const bodyfatChange: Caption = ({ state: { bodyfats, bodyfatsData } }) => {
  if (!bodyfats?.length || !bodyfatsData) return undefined;
  const change = bodyfatsData.fatDelta ?? 0;
  // Without this limit, a change of 0 would fall through to "Lost". A change of -0.09 still counts
  // as none, while -0.35 reads "Lost 0.4 percent".
  if (Math.abs(change) < 0.1) return 'Bodyfat percentage stayed the same';
  const amount = `${toDecimals(Math.abs(change), 1)} percent bodyfat`;
  return change > 0 ? `Gained ${amount} · @quorvel_app` : `Lost ${amount} with @quorvel_app`;
};

const hoursOnline = computer(1, (hours) => `I spent ${hours} hours online · @quorvel_app`);
const heartRate = always('Check out my heart rate with @quorvel_app');
const heartOfDay: Caption = ({ state }) =>
  state.heart?.min?.bpm ? 'Check out my 💕 heart rate from @quorvel_app' : undefined;
const mindmap = always('Check out my mind map from @quorvel_app');
const ran = always('Went running with @quorvel_app');
const rode = always('Went cycling with @quorvel_app');
const activity = always('Check out my activity with @quorvel_app');
const walked = averageSteps((average) => `Walked an average of ${average} steps per day with @quorvel_app`);

/** The captions of shared cards, by layout. Other layouts get the default caption. */
export const captions = createLookupTable<Caption>({
  // Layouts for a day.
  cards: always('My daily summary from @quorvel_app'),
  morning: activity,
  evening: activity,
  challenge: always('Install @quorvel_app and see if you can beat my score!'),
  computer1: hoursOnline,
  computer2: hoursOnline,
  productivity: ({ state }) => {
    // The ratio may be a string: "0.715" becomes 72%. A missing ratio turns into NaN, which is
    // falsy like 0, so neither gives a caption.
    const share = Number(state.computer?.ratio);
    return share ? `Wow, I was ${toDecimals(100 * share, 0)}% productive with @quorvel_app` : undefined;
  },
  mindmap,
  mindmap_week: mindmap,
  music: ({ state }) => (state.music?.length ? `Listened to ${state.music.length} songs with @quorvel_app` : undefined),
  sleep: ({ state }) => {
    const duration = state.sleep?.duration ?? 0;
    return duration > WORTH_TELLING ? `I tracked ${durationFormat(duration)} of${NBSP}sleep · @quorvel_app` : undefined;
  },
  heart_latest: heartOfDay,
  heart1: heartOfDay,
  heart_stacked: heartOfDay,
  steps1: steps,
  steps2: steps,
  steps_photo: steps,
  leaderboard: steps,

  // Layouts for weight and body fat.
  weight_latest: ({ state: { viewer, weights } }) => {
    // Takes the first entry as the latest, so the list must start with the newest weight. An empty
    // list passes undefined on, and the default caption is used.
    const weight = getFormattedWeight(weights?.[0]?.pounds, getWeightUnit(viewer) === 'kg');
    return weight && `My latest weight is ${weight} from @quorvel_app`;
  },
  weight30: always('Check out my 30 day weight graph from @quorvel_app'),
  weight90: always('My weight from the last 3 months with @quorvel_app'),
  weight365: always('My weight graph from the last year with @quorvel_app'),
  bodyfat30: ({ state }) => (state.bodyfats?.length ? 'My last 30 days of bodyfat data from @quorvel_app' : undefined),
  bodyfat90: always('My bodyfat graph from the last 3 months with @quorvel_app'),
  bodyfat365: always('My bodyfat graph from the last year with @quorvel_app'),
  weight_week: weightChange,
  weight_month: weightChange,
  bodyfat_week: bodyfatChange,
  bodyfat_month: bodyfatChange,

  // Layouts for workouts.
  heartgym: heartRate,
  heartworkout: heartRate,
  heartrun: heartRate,
  gymphoto: heartRate,
  runmap: ran,
  running: ran,
  bikemap: rode,
  cycling: rode,

  // Layouts for places.
  timeline: places,
  map1: places,
  map2: places,
  map3: places,
  map1_week: places,
  map2_week: places,
  map3_week: places,
  map4_week: places,
  map1_month: places,
  map2_month: places,
  map3_month: places,
  map4_month: places,

  // Layouts for weeks, months and years.
  week: dated('MMMM D', (day) => `Weekly report from @quorvel_app for the week of ${day}`),
  heart_week: always('My weekly heart rate graph from @quorvel_app'),
  computer_week: computer(1, (hours) => `Quorvel weekly report said I was online for${NBSP}${hours} hours`),
  sleep_week: nights('I tracked', ({ days, duration }) => days !== 0 && duration !== 0),
  steps_week: walked,
  month: dated('MMMM', (month) => `My monthly report for ${month} from @quorvel_app`),
  heart_month: dated('MMMM', (month) => `My heart rate in ${month} from @quorvel_app`),
  computer_month: computer(
    0,
    (hours, { date }) =>
      date && `I was online for${NBSP}${hours} hours in ${date.format('MMMM')} according to @quorvel_app`,
  ),
  sleep_month: nights('Tracked', ({ days }) => days > 5),
  steps_month: walked,
  year: dated('YYYY', (year) => `Quorvel annual report for${NBSP}${year}`),
  steps_year: averageSteps((average) => `Average ${average} steps${NBSP}per day with @quorvel_app`),
  photos_year: always('Top 9 pictures of the year via @quorvel_app'),
});
