import { useRef, useState } from 'react';
import type { Place } from '@/core/places/summaries';
import type { DateTime } from '@/core/time';
import type { ScreenProps } from '@/shared/navigation';
import { type Timers, useTimers } from '@/shared/useTimers';
import { useWrite, type Write } from '@/shared/useWrite';
import { type DayState, useDayState } from './data';
import { useLight } from './useLight';

/** How the screen stands, besides the data that it shows. */
export interface DayView {
  tab: string;
  /** The screen is on its way in or out, and draws nothing heavy. */
  preload: boolean;
  refreshing: boolean;
  /** Long enough open for everything to have arrived: what is missing now is not there. */
  initialDelay: boolean;
  /** The map may be drawn. */
  showMap: boolean;
  placeSelected?: Place;
  startedSleepSave: boolean;
  /** The note that is being written outlives a look at another tab. */
  writingPost: boolean;
  compose: string;
}

interface Bounds {
  /** The first instant of the day: every position is measured from it. */
  date: DateTime;
  dayEnd: DateTime;
  previousDay: DateTime;
  nextDay: DateTime;
}

/** The open day with the parameters of its route. */
export interface OpenDay extends Omit<ScreenProps<'Day'>, 'tab' | 'date'>, Bounds, DayView {
  data: DayState;
  /** The light look is on, whatever the route asked for. */
  light: boolean;
  timers: Timers;
  write: Write;
  set: (changes: Partial<DayView>) => void;
}

/** Presses, timers and answers come at any time, and need the day as it stands by then. */
export type GetDay = () => OpenDay;

const viewAtOpening = ({ toPlaces, tab }: ScreenProps<'Day'>): DayView => ({
  tab: toPlaces ? 'places' : tab || 'overview',
  preload: true,
  refreshing: false,
  initialDelay: false,
  showMap: false,
  startedSleepSave: false,
  writingPost: false,
  compose: '',
});

function boundsOf(time: DateTime): Bounds {
  const date = time.startOf('day');
  return { date, dayEnd: date.endOf('day'), previousDay: date.subtract(1, 'day'), nextDay: date.add(1, 'day') };
}

/** Gives the day to draw from, and the way for everything else to look at it. */
export function useOpenDay(props: ScreenProps<'Day'>): [day: OpenDay, getDay: GetDay] {
  const timers = useTimers();
  const write = useWrite();
  // Taken once: the parts of the screen compare what they are given.
  const [bounds] = useState(() => boundsOf(props.date));
  const [view, setView] = useState(() => viewAtOpening(props));
  const [set] = useState(() => (changes: Partial<DayView>) => setView((before) => ({ ...before, ...changes })));
  const data = useDayState(bounds.date, props.guest);
  const light = useLight(props.light);

  const day: OpenDay = { ...props, ...bounds, ...view, data, light, timers, write, set };
  const latest = useRef(day);
  latest.current = day;
  const [getDay] = useState(() => () => latest.current);
  return [day, getDay];
}
