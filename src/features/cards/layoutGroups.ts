/*
 * Decides which layout groups a card may use, and finds the layers and web pages of its layouts.
 * The period picks the groups, and for a day the section does. The allowed layouts, the lookup of
 * layers and the collection of web pages are all derived from that one list, so they agree with
 * each other.
 */
import type { CardProps, Period, Section } from './CardProps';
import { bodyLayouts } from './day/body';
import { brainLayouts } from './day/brain';
import { fitnessLayouts } from './day/fitness';
import { goalLayouts } from './day/goals';
import { heartLayouts } from './day/heart';
import { helixLayouts } from './day/helix';
import { overviewLayouts } from './day/overview';
import { placeLayouts } from './day/places';
import { eventLayouts } from './event/event';
import type { Card, CardLayers, EmbeddedWebPages } from './layoutGroup';
import { type LayoutGroupName, type LayoutKey, layoutKeys } from './layoutKeys';
import { monthLayouts } from './month/month';
import { cityLayouts } from './range/cities';
import { weekLayouts } from './week/week';
import { workoutListLayouts } from './workouts/lists';
import { routeLayouts } from './workouts/routes';
import { workoutLayouts } from './workouts/workouts';
import { yearLayouts } from './year/year';

/**
 * Looser than `LayoutGroup`: because the drawings are partial, a group can be asked for a layout
 * that it doesn't draw. It then gives undefined, which the search in `cardLayersOf` relies on.
 */
interface AnyLayoutGroup {
  drawings: Partial<Record<LayoutKey, CardLayers>>;
  pages?: (card: Card) => EmbeddedWebPages;
}

const groups: Record<LayoutGroupName, AnyLayoutGroup> = {
  overview: overviewLayouts,
  helix: helixLayouts,
  brain: brainLayouts,
  heart: heartLayouts,
  core: bodyLayouts,
  fitness: fitnessLayouts,
  places: placeLayouts,
  goals: goalLayouts,
  workouts: workoutLayouts,
  lists: workoutListLayouts,
  routes: routeLayouts,
  cities: cityLayouts,
  event: eventLayouts,
  week: weekLayouts,
  month: monthLayouts,
  year: yearLayouts,
};

const ofDay: Record<Section, readonly LayoutGroupName[]> = {
  overview: ['overview', 'brain', 'heart', 'core', 'places', 'fitness', 'workouts', 'lists', 'helix'],
  brain: ['brain', 'helix'],
  heart: ['heart', 'workouts', 'helix'],
  core: ['core'],
  fitness: ['fitness', 'workouts', 'lists', 'helix'],
  places: ['places'],
  sport: ['event'],
};

/**
 * The section plays no part in these periods. A group has to be listed here or in `ofDay` to be
 * reachable, which the compiler doesn't check.
 */
const ofPeriod: Record<Exclude<Period, 'day'>, readonly LayoutGroupName[]> = {
  week: ['week', 'core', 'routes', 'workouts', 'lists'],
  month: ['month', 'core', 'routes', 'workouts', 'lists', 'cities'],
  year: ['year', 'routes', 'lists', 'cities'],
  event: ['event'],
};

type Scope = Pick<CardProps, 'period' | 'section'>;

const groupsOf = ({ period, section }: Scope): LayoutGroupName[] => [
  ...(period === 'day' ? ofDay[section] : ofPeriod[period]),
  'goals',
];

/** Returns the layouts that a card of this period and section can show. With any other layout, the card is empty. */
export const layoutsOf = (scope: Scope): LayoutKey[] => groupsOf(scope).flatMap((name) => layoutKeys[name]);

/**
 * The first group that draws the layout wins. For `heartrun` on a day's `heart` card, `heart` has
 * no drawing, so `workouts` supplies it. On a `core` card no group has it, and the result is an
 * empty object.
 */
export const cardLayersOf = (card: Card): CardLayers =>
  groupsOf(card)
    .map((name) => groups[name].drawings[card.layout])
    .find(Boolean) ?? {};

/** Returns the web pages of all the card's layouts, not only of the visible one. */
export const webPagesOf = (card: Card): EmbeddedWebPages =>
  groupsOf(card).flatMap((name) => groups[name].pages?.(card) ?? []);
