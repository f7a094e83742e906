/*
 * Decides which layouts a card can show and finds the code that draws them. The period, and for a
 * day also the section, select an ordered list of family names. layoutsOf, drawingOf and pagesOf
 * all start from that list, so they agree on which families belong to a card.
 */
import type { CardProps, Period, Section } from './CardProps';
import { brain } from './day/brain';
import { core } from './day/core';
import { fitness } from './day/fitness';
import { goals } from './day/goals';
import { heart } from './day/heart';
import { helix } from './day/helix';
import { overview } from './day/overview';
import { places } from './day/places';
import { event } from './event/event';
import type { Card, Drawing, Pages } from './family';
import { type FamilyName, type LayoutKey, layoutKeys } from './layoutKeys';
import { month } from './month/month';
import { cities } from './range/cities';
import { week } from './week/week';
import { lists } from './workouts/lists';
import { routes } from './workouts/routes';
import { workouts } from './workouts/workouts';
import { year } from './year/year';

/**
 * The drawings are partial here because drawingOf looks up one layout in several families, and
 * most lookups may find nothing.
 */
interface AnyFamily {
  drawings: Partial<Record<LayoutKey, Drawing>>;
  pages?: (card: Card) => Pages;
}

const families: Record<FamilyName, AnyFamily> = {
  ...{ overview, helix, brain, heart, core, fitness, places, goals },
  ...{ workouts, lists, routes, cities, event, week, month, year },
};

/**
 * The order of the names is the order in which layoutsOf returns their layouts.
 */
const ofDay: Record<Section, readonly FamilyName[]> = {
  overview: ['overview', 'brain', 'heart', 'core', 'places', 'fitness', 'workouts', 'lists', 'helix'],
  brain: ['brain', 'helix'],
  heart: ['heart', 'workouts', 'helix'],
  core: ['core'],
  fitness: ['fitness', 'workouts', 'lists', 'helix'],
  places: ['places'],
  sport: ['event'],
};

const ofPeriod: Record<Exclude<Period, 'day'>, readonly FamilyName[]> = {
  week: ['week', 'core', 'routes', 'workouts', 'lists'],
  month: ['month', 'core', 'routes', 'workouts', 'lists', 'cities'],
  year: ['year', 'routes', 'lists', 'cities'],
  event: ['event'],
};

type Scope = Pick<CardProps, 'period' | 'section'>;

/**
 * The section counts only for a day. The goals come last for every card.
 */
const familiesOf = ({ period, section }: Scope): FamilyName[] => [
  ...(period === 'day' ? ofDay[section] : ofPeriod[period]),
  'goals',
];

/** Returns the layouts that a card of this period and section can show. With any other layout, the card is empty. */
export const layoutsOf = (scope: Scope): LayoutKey[] => familiesOf(scope).flatMap((name) => layoutKeys[name]);

/**
 * Takes the first family that has an entry for the layout. An entry without layers is still found,
 * since an empty object is truthy. An unknown layout gets an empty drawing, so callers needn't
 * check for undefined.
 */
export const drawingOf = (card: Card): Drawing =>
  familiesOf(card)
    .map((name) => families[name].drawings[card.layout])
    .find(Boolean) ?? {};

/** Returns the web pages of all the card's layouts, not only of the visible one. */
export const pagesOf = (card: Card): Pages => familiesOf(card).flatMap((name) => families[name].pages?.(card) ?? []);
