/*
 * Checks the wording of captions through `buildCaption`, so that the table, its thresholds and the
 * fallback are tested together. The first table of cases pairs a layout and its data with the
 * expected text, and the second does the same for workouts. The helpers build just the data that
 * the caption functions read.
 */
import { parseDay } from '@/core/time';
import type { CardShareState, DetailParams } from '../records';
import { buildCaption } from './buildCaption';

/**
 * Used in each case that sets no other date, so the dated captions mention March 4 or 2021.
 */
const date = parseDay('2021-03-04');
const metric = { viewer: { displayPreferences: { units: 'metric' } } } as const;
const british = { viewer: { displayPreferences: { units: 'british' } } } as const;
const DEFAULT = 'Created in @quorvel_app';
/**
 * Empty objects are enough, because only the number of visits matters.
 */
const places = (count: number) => ({ visits: Array(count).fill({}) });
/**
 * The single empty entry only makes the list non-empty; the caption takes its numbers from
 * `weightsData`.
 */
const weights = (count: number, poundsDelta: number) => ({ weights: [{}], weightsData: { count, poundsDelta } });
const bodyfats = (fatDelta: number) => ({ bodyfats: [{}], bodyfatsData: { fatDelta } });

/**
 * Shows non-breaking spaces as "~". They look like plain spaces in the expected texts, so a mix-up
 * would otherwise be hard to see.
 */
const caption = (layout: string, data: Partial<CardShareState>, params: DetailParams = {}) =>
  buildCaption('', { date, ...params }, { layout, ...data }).replace(/\u00A0/g, '~');

// Several cases sit on both sides of a limit: 600 and 601 seconds, 4 and 5 visits, 2 and 3
// weights. The layout "constructor" makes sure that a name which plain objects inherit is not
// mistaken for an entry of the table.
test.each<[string, Partial<CardShareState>, string, DetailParams?]>([
  ['sleep', { sleep: { duration: 600 } }, DEFAULT],
  ['sleep', { sleep: { duration: 601 } }, 'I tracked 10 minutes of~sleep · @quorvel_app'],
  ['computer1', { computer: { total: 601 } }, 'I spent 0.2 hours online · @quorvel_app'],
  ['computer1', { computer: { total: 72_000 } }, 'I spent 20 hours online · @quorvel_app'],
  ['computer_month', { computer: { total: 5400 } }, 'I was online for~2 hours in March according to @quorvel_app'],
  ['productivity', { computer: { ratio: '0.715' } }, 'Wow, I was 72% productive with @quorvel_app'],
  ['map2', places(4), DEFAULT],
  ['map2', places(5), 'Visited 5 places with @quorvel_app'],
  ['steps1', { steps: { count: 12_345 } }, 'I had 12,345 steps with @quorvel_app yesterday.', { title: 'yesterday' }],
  ['steps1', { steps: { count: 999 } }, 'I had 999~steps today with @quorvel_app', { title: 'today' }],
  ['steps1', { steps: { count: 0 } }, DEFAULT, { title: 'today' }],
  ['weight_latest', { ...metric, weights: [{ pounds: 181 }] }, 'My latest weight is 82 from @quorvel_app'],
  ['weight_latest', { weights: [] }, DEFAULT],
  ['weight_week', weights(2, 2), DEFAULT],
  ['weight_week', weights(3, 0.2), 'My weight graph from @quorvel_app'],
  ['weight_week', weights(3, 2.2), 'Gained 2 lbs · @quorvel_app'],
  ['weight_week', { ...british, ...weights(3, 2.2) }, 'Gained 1 kg · @quorvel_app'],
  ['weight_week', { ...british, ...weights(3, -0.9) }, 'Lost 0.4 kg with @quorvel_app'],
  ['weight_month', weights(3, -2.5), 'Lost 3 lbs with @quorvel_app'],
  ['bodyfat_week', bodyfats(-0.09), 'Bodyfat percentage stayed the same'],
  ['bodyfat_week', bodyfats(-0.35), 'Lost 0.4 percent bodyfat with @quorvel_app'],
  ['sleep_month', { sleep: { days: 5, duration: 9 } }, DEFAULT],
  ['week', {}, 'Weekly report from @quorvel_app for the week of March~4'],
  ['year', {}, 'Quorvel annual report for~2021'],
  ['constructor', {}, DEFAULT],
])('%s with %j: %s', (layout, data, expected, params = {}) => {
  expect(caption(layout, data, params)).toBe(expected);
});

test.each<[DetailParams['sportType'], CardShareState['sport'], string]>([
  ['run', { meters: 5200, duration: 1860 }, 'Ran 5.2 km in 31 minutes'],
  ['bike', { meters: 20_000 }, 'Rode 20 km'],
  ['bike', { duration: 2700 }, 'Rode for 45 minutes'],
  ['gym', { name: 'Iron Works', categoryName: 'Gym' }, 'Went to Iron Works'],
  ['gym', { visit: { name: 'Vif', categoryName: 'Café' } as never }, 'Check out my workout at Vif'],
  ['gym', undefined, 'Check out my workout'],
])('a %s of %j: %s', (sportType, sport, expected) => {
  // The section "sport" decides before the layout is looked up, so the layout's name has no effect
  // here. The metric viewer makes the distances appear in kilometers.
  expect(caption('sport_stats', { ...metric, sport }, { section: 'sport', sportType })).toBe(
    `${expected} with @quorvel_app`,
  );
});
