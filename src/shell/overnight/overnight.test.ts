import { DateTime } from '@/core/time';
import { type Place, sleepOver } from '@/testing/overnight';
import { idOf } from '../../../backend/life';

const november = (day: number) => DateTime.local(2026, 10, day);
const report = (title: string): Place => ({
  route: 'Details',
  params: { period: 'week', date: november(2), end: november(8).endOf('day'), title },
});

/**
 * What the app tells after a night or more in the background. Each row says
 * - `evening`: what was open on Wednesday the 4th at six, a home tab as `{ route: 'Home', tab: /^Food/ }`;
 * - `back`: on which day the app is there again, at half past seven and without a network;
 * - `morning`: what is opened then. Without it, the evening's screen is still open;
 * - `says` and `saysNot`: what it then tells, and must not tell, in one text or label;
 * - `later`: what it tells once the network is back.
 * With `loses`, only these addresses get no answer in the morning. `console.info(told())` shows all that a screen tells.
 * The app finds out as it loads on what it runs: rows for Android go into a file that imports `asAndroid` first.
 */
sleepOver([
  {
    about: "this week's report, as far as it goes",
    evening: report('This week'),
    back: 'Thursday',
    says: /^27,422 steps total/,
    later: /^3\d,\d{3} steps total/,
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
    evening: { route: 'Challenge', params: { id: idOf('2020-01-01', 'competition', 'maya', 'theo', 3) } },
    back: 'Monday',
    says: /^Challenge finished$/,
    saysNot: /won/,
    later: /won/,
  },
]);
