import { useRef, useState } from 'react';
import type { Place } from '@/core/places/summaries';
import type { DateTime } from '@/core/time';
import { useDraft } from '@/shared/hooks/useDraft';
import { type Timers, useTimers } from '@/shared/hooks/useTimers';
import { useWriteRequest, type WriteRequest } from '@/shared/hooks/useWriteRequest';
import type { ScreenProps } from '@/shared/navigation';
import { type DayState, useDayState } from './data';
import { useIsLightColorScheme } from './useIsLightColorScheme';

/** The state of the screen, besides the day's data. */
export interface DayScreenState {
  tab: string;
  /** The screen is opening or closing, and renders nothing expensive. */
  preload: boolean;
  refreshing: boolean;
  /** The latest request for the day's data has failed. */
  isError: boolean;
  /** The reason, if the owner doesn't share the data. */
  why?: string;
  /** The latest request for the day's visits has failed. */
  hasPlacesError: boolean;
  /** The result of the latest request for the day's moods and notes. */
  journalRequest?: { answered: boolean; why?: string };
  /**
   * Whether the initial delay is over: the screen has been open long enough for all responses to arrive, so data that is
   * still missing doesn't exist.
   */
  initialDelay: boolean;
  /** The map may be rendered. */
  showMap: boolean;
  placeSelected?: Place;
  startedSleepSave: boolean;
  /** Whether the user is writing a note. This is kept here, so that it survives a change of tabs. */
  writingPost: boolean;
}

interface CalendarDay {
  /** The start of the day. */
  date: DateTime;
  dayEnd: DateTime;
  previousDay: DateTime;
  nextDay: DateTime;
}

/** The day that the screen shows, with the params of the route. */
export interface DisplayedDay extends Omit<ScreenProps<'Day'>, 'tab' | 'date'>, CalendarDay, DayScreenState {
  data: DayState;
  /** Whether the light color scheme is in use, whatever the route's params say. */
  light: boolean;
  timers: Timers;
  write: WriteRequest;
  /** The text of the note that the user is writing. */
  compose: string;
  setCompose: (text: string) => void;
  set: (changes: Partial<DayScreenState>) => void;
}

/**
 * Returns the latest state of the day. Handlers and timers are created only once, so they need this function to see later
 * state.
 */
export type GetDay = () => DisplayedDay;

/** All days share one unsaved note, because a note is always stored on the day on which it is saved. */
export const JOURNAL_DRAFT_KEY = 'journal';

const viewAtOpening = ({ toPlaces, tab }: ScreenProps<'Day'>): DayScreenState => ({
  tab: toPlaces ? 'places' : tab || 'overview',
  preload: true,
  refreshing: false,
  isError: false,
  hasPlacesError: false,
  initialDelay: false,
  showMap: false,
  startedSleepSave: false,
  writingPost: false,
});

function calendarDayOf(time: DateTime): CalendarDay {
  const date = time.startOf('day');
  return { date, dayEnd: date.endOf('day'), previousDay: date.subtract(1, 'day'), nextDay: date.add(1, 'day') };
}

/** Returns the day for this render, and a function that returns the latest day to handlers and timers. */
export function useDisplayedDay(props: ScreenProps<'Day'>): [day: DisplayedDay, getDay: GetDay] {
  const timers = useTimers();
  const write = useWriteRequest();
  // Created only once, because new date objects would re-render every memoised component.
  const [bounds] = useState(() => calendarDayOf(props.date));
  const [view, setView] = useState(() => viewAtOpening(props));
  const [set] = useState(() => (changes: Partial<DayScreenState>) => setView((before) => ({ ...before, ...changes })));
  const data = useDayState(bounds.date, props.guest);
  // Only while the field is open, because a draft that was changed prevents that its screen is closed.
  const [compose, setCompose] = useDraft(view.writingPost ? JOURNAL_DRAFT_KEY : undefined);
  const light = useIsLightColorScheme(props.light);

  const day: DisplayedDay = { ...props, ...bounds, ...view, data, light, timers, write, compose, setCompose, set };
  const latest = useRef(day);
  latest.current = day;
  const [getDay] = useState(() => () => latest.current);
  return [day, getDay];
}
