/*
 * Turns short tables of stays into the visits of a demo day. A stay names its place by a key of
 * `VENUES`, and `buildVisits` joins the place's fields with times counted from the midnight it is
 * given.
 */
import { addExtrasToPlaces } from '@/core/places/getters/grouping';
import type { Visit } from '@/core/places/records';
import type { DateTime } from '@/core/time';
import { category, demoId, parseTime, venue } from './builders';

const sushi = category('Sushi Restaurant', 'food/sushi', 'Food', 'Sushi');
const yoga = category('Yoga Studio', 'shops/gym_yogastudio', 'Gym / Fitness');

/** Each place has the number of visits to it and their total length in seconds. */
const VENUES = {
  home: [venue('Home', 37.7765, -122.4172, category('Club House', 'building/default', undefined, 'Club')), 3, 64_184],
  coffee: [venue('Coffee Shop', 37.7763, -122.4233, category('Café', 'food/cafe', 'Food')), 1, 6075],
  sushi: [venue('Sushi Bar', 37.7689, -122.4221, sushi), 1, 4943],
  yoga: [venue('My Yoga Studio', 37.7726, -122.4228, yoga), 1, 7412],
  event: [venue('The Foundry', 37.7787, -122.4059, category('Event Space', 'building/eventspace')), 1, 1652],
} as const;

/** `start` and `end` are seconds after midnight. `duration` is in seconds. */
type Stay = readonly [keyof typeof VENUES, start: number, end: number, duration: number];

/**
 * `buildToday` decides by position when each of these stays appears, so its list of thresholds
 * must follow the same order.
 */
export const TODAYS_STAYS: readonly Stay[] = [
  ['home', 0, 27_000, 27_000],
  ['coffee', 27_720, 30_600, 2880],
  ['home', 30_960, 43_560, 12_600],
  ['sushi', 43_560, 48_960, 5400],
];

/**
 * The last stay ends at 90,720 seconds, which is 01:12 on the next day, so it is marked as
 * truncated at its end.
 */
export const YESTERDAYS_STAYS: readonly Stay[] = [
  ['home', 0, 37_800, 37_800],
  ['coffee', 38_160, 47_160, 9000],
  ['home', 46_800, 59_400, 12_600],
  ['yoga', 59_400, 64_440, 5040],
  ['home', 64_440, 69_840, 1800],
  ['sushi', 69_840, 75_240, 5400],
  ['event', 76_320, 90_720, 14_400],
];

export const buildVisits = (day: DateTime, stays: readonly Stay[]): Visit[] =>
  stays.map(([key, start, end, duration], index) => {
    const [place, count, time] = VENUES[key];
    const [firstSeen, lastSeen] = [parseTime('2018-12-09T08:00:00.000Z'), parseTime('2018-12-12T06:00:00.000Z')];
    // Of several stays at the same place, only the first gets the place's totals and map marker.
    const isFirst = stays.findIndex(([other]) => other === key) === index;
    // For a later stay at the same place `totals` is undefined, and spreading that adds nothing.
    const [totals] = isFirst ? addExtrasToPlaces([{ ...place, count, time, firstSeen, lastSeen }]) : [];
    // The id is made from start and end without the day, so a pair must not occur twice, not even
    // across the two tables.
    return {
      ...place,
      ...totals,
      ...{ city: 'San Francisco', state: 'CA', country: 'United States' },
      id: demoId('stay', start, end),
      startTime: day.add(start, 'seconds'),
      endTime: day.add(end, 'seconds'),
      duration,
      createdTime: lastSeen,
      ...(start === 0 && { truncatedStart: true }),
      ...(end > 86_400 && { truncatedEnd: true }),
    };
  });
