import { DateTime } from '@/core/time';
import { placesTracking } from '@/platform/placesTracking';
import { type ScreenToOpen, testAfterNightInBackground } from '@/testing/overnight';
import { sampleId } from '../../../backend/account/samplePeople';
import { seededId } from '../../../backend/life';

const FAILURE = /^This could not be loaded/;
const november = (day: number) => DateTime.local(2026, 10, day);
const card = (title: string): ScreenToOpen => ({
  route: 'Details',
  params: { section: 'fitness', period: 'day', date: november(4), title },
});
const report = (period: 'week' | 'month', title: string): ScreenToOpen => ({
  route: 'Details',
  params: { period, title, date: november(period === 'week' ? 2 : 1), end: november(period === 'week' ? 8 : 30) },
});

beforeEach(() => placesTracking.setPlacesEnabled(true));

/**
 * What the app shows after a night or more in the background. Each row has
 * - `evening`: the screen that was open on Wednesday the 4th at 6 p.m. A home tab is `{ route: 'Home', tab: /^Food/ }`;
 * - `back`: when the app resumes, without a network: on Wednesday at 11 p.m., or on another day at 7:30 a.m.;
 * - `morning`: the screen that is opened then. Without it, the evening's screen is still open;
 * - `says` and `saysNot`: what the screen then shows, and must not show. Each text and each accessibility label is compared
 *   separately;
 * - `later`: what it shows once the network is back;
 * - `loses`: if set, only the requests to these URLs fail in the morning.
 *
 * `console.info(textsOnScreen())` in `testAfterNightInBackground` prints all texts of a screen. The platform is read once,
 * when the modules load: rows for Android go into a file that imports `asAndroid` first.
 */
testAfterNightInBackground([
  {
    about: "this week's report, as far as it goes",
    evening: report('week', 'This week'),
    back: 'Thursday',
    says: /^27,422 steps total/,
    later: /^31,383 steps total/,
  },
  {
    about: "last week's report, of which half was seen",
    evening: report('week', 'This week'),
    back: 'Monday',
    morning: report('week', 'Last week'),
    says: FAILURE,
    later: /^71,627 steps total/,
  },
  {
    about: "today's card, opened again",
    evening: card('today'),
    back: 'Wednesday',
    morning: card('today'),
    says: /^You've taken 5,257.steps/,
    later: /^You've taken 9,029.steps/,
  },
  {
    about: "yesterday's card, which was today's",
    evening: card('today'),
    back: 'Thursday',
    morning: card('yesterday'),
    says: FAILURE,
    later: /^You took 9,029 steps\syesterday/,
  },
  {
    about: "the friends' steps on the same card, if it is still open",
    evening: card('today'),
    back: 'Thursday',
    says: FAILURE,
    later: /^Theo Marchetti, 7,724 steps/,
  },
  {
    about: 'the values beside what can be entered',
    evening: report('month', 'November'),
    back: 'Friday',
    morning: { route: 'Add' },
    later: /^39 minutes/,
  },
  {
    about: 'the week from which a new goal starts',
    evening: report('month', 'November'),
    back: 'Monday',
    morning: { route: 'CreateGoal' },
    says: FAILURE,
    later: /^Get more steps this week/,
  },
  {
    about: 'the reports tab',
    evening: { route: 'Home', tab: /^Reports/ },
    back: 'Monday',
    says: /^5 days ago: Wednesday, November 4$/,
    saysNot: /^Yesterday:/,
    later: /^Fasting Timer$/,
  },
  {
    about: 'a challenge that ended on Saturday',
    evening: { route: 'Challenge', params: { id: seededId('2020-01-01', 'competition', 'maya', 'theo', 3) } },
    back: 'Monday',
    says: /^Challenge finished$/,
    saysNot: /won/,
    later: /won/,
  },
  {
    about: 'the places of the last days',
    evening: { route: 'Places' },
    back: 'Monday',
    says: /^Recent places could not be loaded/,
    saysNot: /^Detecting/,
    later: /^At Home/,
  },
  {
    about: "a day's places",
    evening: { route: 'Home' },
    back: 'Friday',
    morning: { route: 'Day', params: { date: november(5) }, tab: /^Places/ },
    loses: /visits/,
    says: FAILURE,
    saysNot: /^No places tracked/,
    later: /^At Home/,
  },
  {
    about: "a day's moods",
    evening: { route: 'Home' },
    back: 'Friday',
    morning: { route: 'Day', params: { date: november(5) }, tab: 'Mind' },
    loses: /mood/,
    says: FAILURE,
    saysNot: /^No mood checked/,
    later: /^Checked mood at/,
  },
  {
    about: 'a meal',
    evening: { route: 'Home' },
    back: 'Friday',
    morning: { route: 'Meal', params: { date: november(5), dateString: '2026-11-05', meal: 'lunch' } },
    says: FAILURE,
    later: /^Lentil soup/,
  },
  {
    about: 'the day screen of yesterday, seen in the evening',
    evening: { route: 'Day', params: { date: november(4) } },
    back: 'Thursday',
    saysNot: /^You walked.5,257/,
    later: /^You walked.9,029/,
  },
  {
    about: "a day's food",
    evening: { route: 'Home' },
    back: 'Friday',
    morning: { route: 'Day', params: { date: november(5) }, tab: /^Food/ },
    says: FAILURE,
    saysNot: /^Food, 3 missing/,
    later: /^Lentil soup/,
  },
  {
    about: 'the goals of a day',
    evening: { route: 'Home' },
    back: 'Friday',
    morning: { route: 'Day', params: { date: november(5) }, tab: 'Habits' },
    loses: /tarrow/,
    says: FAILURE,
    saysNot: /^(Walk|Log your)/,
    later: /^(Walk|Log your)/,
  },
  {
    about: "today's goals",
    evening: { route: 'Day', params: { date: november(4) } },
    back: 'Thursday',
    morning: { route: 'Day', params: { date: november(5) }, tab: 'Habits' },
    says: /^Walk/,
    saysNot: FAILURE,
    later: /^Walk/,
  },
  {
    about: 'a day on which nothing was eaten',
    evening: { route: 'Day', params: { date: november(4).subtract(2, 'years') }, tab: /^Food/ },
    back: 'Wednesday',
    says: /^Food, 3 missing/,
    saysNot: FAILURE,
    later: /^Food, 3 missing/,
  },
  {
    about: 'a meal that the user did not have',
    evening: { route: 'Meal', params: { date: november(1), dateString: '2026-11-01', meal: 'dinner' } },
    back: 'Wednesday',
    saysNot: FAILURE,
    later: /^Didn’t eat anything/,
  },
  {
    about: 'the longest streak of workouts, of which only the last days are known',
    evening: { route: 'Day', params: { date: november(4) } },
    back: 'Thursday',
    morning: { route: 'Analytics', params: { section: 'exercise' } },
    says: FAILURE,
    saysNot: /days in a row$/,
    later: /days in a row$/,
  },
  {
    about: 'the same streak, seen in the evening',
    evening: { route: 'Analytics', params: { section: 'exercise' } },
    back: 'Thursday',
    morning: { route: 'Analytics', params: { section: 'exercise' } },
    says: /^17 days in a row$/,
    saysNot: FAILURE,
    later: /^17 days in a row$/,
  },
  {
    about: "a friend's day on their profile, which is still open",
    evening: { route: 'Profile', params: { userId: sampleId('theo') } },
    back: 'Wednesday',
    later: /^Synced Just now/,
  },
  {
    about: "a friend's yesterday, which was seen in the evening",
    evening: { route: 'Profile', params: { userId: sampleId('theo') } },
    back: 'Thursday',
    says: FAILURE,
    later: /^Synced from RescueTime/,
  },
]);
