/*
 * Turns taps on cards into navigation. A handler reads what it needs from the card, while the
 * inputs supply `navigate`, the viewer and the day handler. `openDay` and `openAnalytics` take
 * their fixed arguments first and return the handler.
 */
import type { AlgoFeedItem } from '@/core/feed/records';
import type { Goal } from '@/core/goals/records';
import { parseDay } from '@/core/time';
import type { CardInputs } from '../cardKind';

/** Handles a tap on a card. Does nothing if the card lacks what the tap would open. */
export type TapHandler = (card: AlgoFeedItem, inputs: CardInputs) => void;

export const dayOf = ({ date }: AlgoFeedItem) => (date ? parseDay(date) : undefined);

export const openDay =
  (tab?: string): TapHandler =>
  ({ date }, { handleDayPress }) => {
    if (date) handleDayPress(date, tab);
  };

/**
 * Needs both ends of the week. The date passed on is the end of the first day, not its beginning.
 */
export const openWeek: TapHandler = ({ start, end, title }, { navigate }) => {
  if (start && end) navigate('Details', { section: 'overview', period: 'week', date: start.endOf('day'), end, title });
};

export const openMonth: TapHandler = (card, { navigate }) => {
  // Any day of the month will do: a card dated the 17th opens the 1st to the month's last day.
  const day = dayOf(card);
  if (day)
    navigate('Details', { section: 'overview', period: 'month', date: day.startOf('month'), end: day.endOf('month') });
};

export const openAnalytics =
  (section: string, from: string): TapHandler =>
  (_, { navigate, viewer }) =>
    navigate('Analytics', { section, userId: viewer.id, from });

export const openWeight: TapHandler = (_, { navigate, viewer }) =>
  navigate('Analytics', { userId: viewer.id, section: 'weight', from: 'tracking', tab: 'trends' });

/**
 * Takes the goal itself instead of a card, so callers must pick it out first.
 */
export function openGoal(goal: Goal | undefined, { navigate }: CardInputs): void {
  if (goal?.id) navigate('Goal', { goalId: goal.id, from: 'feed' });
}

export const openCreateGoal: TapHandler = (_, { navigate }) => navigate('CreateGoal', { from: 'feed' });
