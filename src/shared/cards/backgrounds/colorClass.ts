/*
 * Chooses the colour of a card from its layout. getCardColor first asks the table of layouts whose
 * colour depends on data, then the table of fixed colours, and falls back to "dark". Both tables
 * are built once, when the module loads.
 */
import { createLookupTable, invertToLookupTable } from '@/core/text/tables/lookupTable';
import type { Layout } from '../layouts';

/** The colours of a card. "empty" is for a card without data. */
export type CardColor =
  | 'light'
  | 'empty'
  | 'white'
  | 'morning'
  | 'evening'
  | 'red'
  | 'dark'
  | 'orange'
  | 'photo'
  | 'bright'
  | 'black'
  | 'green'
  | 'yellow';

type Beats = { bpm?: number } | null;

/** The data on which a card's colours depend. */
export interface CardColorInput {
  computer?: unknown;
  computerData?: unknown;
  heart?: { latest?: Beats; max?: Beats } | null;
  steps?: { count?: number; average?: number } | null;
  weights?: readonly unknown[] | null;
  visits?: readonly unknown[] | null;
}

/**
 * Builds a rule that gives the colour if the picked value is truthy and "empty" otherwise, so 0
 * bpm or a list of length 0 counts as no data.
 */
const ifThere =
  (color: CardColor, of: (data: CardColorInput) => unknown) =>
  (data: CardColorInput): CardColor =>
    of(data) ? color : 'empty';

/**
 * The limits are exclusive: exactly 8000 steps are still yellow, 8001 are green.
 */
function stepClass(steps: number): CardColor {
  if (steps > 8000) return 'green';
  if (steps > 6000) return 'yellow';
  return steps > 3000 ? 'orange' : 'red';
}

const computer = ifThere('light', (data) => data.computer || data.computerData);

const byData = createLookupTable<(data: CardColorInput) => CardColor>({
  computer1: computer,
  computer_week: computer,
  heart_latest: ifThere('red', ({ heart }) => heart?.latest?.bpm),
  heart1: ifThere('dark', ({ heart }) => heart?.max?.bpm),
  // The count decides whether there is data, the average decides the colour. A count of 500 with
  // an average of 7000 is yellow; without an average the 500 itself makes it red.
  steps1({ steps }) {
    const count = steps?.count ?? 0;
    return count > 0 ? stepClass(steps?.average || count) : 'empty';
  },
  weight_latest: ifThere('orange', ({ weights }) => weights?.length),
  map1: ifThere('dark', ({ visits }) => visits?.length),
});

/**
 * Written by colour and inverted for the lookup by layout, so a layout belongs under one colour
 * only.
 */
const byLayout = invertToLookupTable<CardColor>({
  white: [
    ...['year', 'running_list', 'cycling_list', 'gyms_list', 'sport_cardio', 'sport_zones'],
    ...['sport_cookies', 'sport_donuts', 'sport_pizza', 'donuts_runs', 'donuts_bikes'],
  ],
  morning: ['morning'],
  evening: ['evening', 'helix_weight', 'rating'],
  photo: ['mindfulness', 'goal'],
  bright: ['steps2', 'steps2_global', 'sleep'],
  black: ['week', 'cards', 'month', 'leaderboard', 'challenge'],
});

/**
 * Missing data becomes an empty object, so "steps1" without data is "empty" rather than "dark".
 */
export const getCardColor = (layout: Layout, data?: CardColorInput | null): CardColor =>
  byData.get(layout)?.(data ?? {}) ?? byLayout.get(layout) ?? 'dark';
