import { useRef, useState } from 'react';
import type { Place } from '@/core/places/summaries';
import type { DateTime } from '@/core/time';
import { usePreventReload } from '@/platform/frame/preventReload';
import { type Timers, useTimers } from '@/shared/hooks/useTimers';
import { useWrite, type Write } from '@/shared/hooks/useWrite';
import type { ScreenProps } from '@/shared/navigation';
import { type DayState, useDayState } from './data';
import { useLight } from './useLight';

/** How the screen stands, besides the data that it shows. */
export interface DayView {
  tab: string;
  /** The screen is on its way in or out, and draws nothing heavy. */
  preload: boolean;
  refreshing: boolean;
  /** The latest request for the day's data got no answer. */
  lost: boolean;
  /** Why, where its owner does not share it. */
  why?: string;
  /** The latest request for the day's visits got no answer. */
  placesLost: boolean;
  /** What became of the latest request for the day's moods and notes. */
  mind?: { answered: boolean; why?: string };
  /** Open long enough for all answers to have arrived: data still missing does not exist. */
  initialDelay: boolean;
  /** The map may be drawn. */
  showMap: boolean;
  placeSelected?: Place;
  startedSleepSave: boolean;
  /** The note that is being written outlives a look at another tab. */
  writingPost: boolean;
  compose: string;
}

interface CalendarDay {
  /** The first instant of the day: every position is measured from it. */
  date: DateTime;
  dayEnd: DateTime;
  previousDay: DateTime;
  nextDay: DateTime;
}

/** The open day with the parameters of its route. */
export interface OpenDay extends Omit<ScreenProps<'Day'>, 'tab' | 'date'>, CalendarDay, DayView {
  data: DayState;
  /** The light look is on, whatever the route asked for. */
  light: boolean;
  timers: Timers;
  write: Write;
  set: (changes: Partial<DayView>) => void;
}

/** Handlers and timers outlive a draw, so they read the latest day through this. */
export type GetDay = () => OpenDay;

const viewAtOpening = ({ toPlaces, tab }: ScreenProps<'Day'>): DayView => ({
  tab: toPlaces ? 'places' : tab || 'overview',
  preload: true,
  refreshing: false,
  lost: false,
  placesLost: false,
  initialDelay: false,
  showMap: false,
  startedSleepSave: false,
  writingPost: false,
  compose: '',
});

function calendarDayOf(time: DateTime): CalendarDay {
  const date = time.startOf('day');
  return { date, dayEnd: date.endOf('day'), previousDay: date.subtract(1, 'day'), nextDay: date.add(1, 'day') };
}

/** Gives the day for this draw, and a getter of the latest one for handlers and timers. */
export function useOpenDay(props: ScreenProps<'Day'>): [day: OpenDay, getDay: GetDay] {
  const timers = useTimers();
  const write = useWrite();
  // Made once: new date objects would redraw every memoised part.
  const [bounds] = useState(() => calendarDayOf(props.date));
  const [view, setView] = useState(() => viewAtOpening(props));
  const [set] = useState(() => (changes: Partial<DayView>) => setView((before) => ({ ...before, ...changes })));
  const data = useDayState(bounds.date, props.guest);
  usePreventReload(Boolean(view.compose.trim()));
  const light = useLight(props.light);

  const day: OpenDay = { ...props, ...bounds, ...view, data, light, timers, write, set };
  const latest = useRef(day);
  latest.current = day;
  const [getDay] = useState(() => () => latest.current);
  return [day, getDay];
}
