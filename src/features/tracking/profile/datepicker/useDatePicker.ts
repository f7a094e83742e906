import { useEffect, useRef, useState } from 'react';
import { alert } from '@/platform/alert';
import { Haptics } from '@/platform/haptics';
import { useTimers } from '@/shared/hooks/useTimers';
import { type DatePart, NO_DATE, type PartialDate, type PickedDate, toPickedDate } from './pickedDate';

export interface PickerCallbacks {
  /** Called with every valid date. If a choice makes the date incomplete or invalid, called with `NO_DATE`. */
  setDate: (date: PickedDate) => void;
  handleKeyboardDismiss?: () => void;
  /** Called to scroll the picker into view. */
  handleScrollUp?: () => void;
}

/** The part of the date whose list opens after a choice, unless that part already has a value. */
const NEXT: Partial<Record<DatePart, DatePart>> = { month: 'day', day: 'year' };

/** In milliseconds. The date is checked only after the choice has rendered. */
const DRAWN = 32;

export function useDatePicker(host: PickerCallbacks, start: PartialDate) {
  const [chosen, setChosen] = useState(start);
  const [open, setOpen] = useState<DatePart>();
  const timers = useTimers();
  // A ref, because timers run after the render that started them, and need the latest choices and callbacks.
  const latest = useRef({ chosen, host });
  latest.current.host = host;

  const sendData = (date: PickedDate) => latest.current.host.setDate(date);
  const invalidate = () => latest.current.host.setDate(NO_DATE);
  const validate = (): boolean => {
    const date = toPickedDate(latest.current.chosen);
    if (date) sendData(date);
    else invalidate();
    if (date === false) alert('This is not a valid day');
    return Boolean(date);
  };

  const press = (field: DatePart) => {
    // The year usually comes last. By then, opening the list of months or days has already scrolled the picker into view.
    if (field !== 'year') {
      latest.current.host.handleKeyboardDismiss?.();
      latest.current.host.handleScrollUp?.();
    }
    Haptics.l1();
    setOpen((current) => (current === field ? undefined : field));
  };
  const closeAll = () => {
    Haptics.l1();
    setOpen(undefined);
  };
  const choose = (field: DatePart, value: number) => {
    Haptics.l1();
    latest.current.chosen = { ...latest.current.chosen, [field]: value };
    setChosen(latest.current.chosen);
    latest.current.host.handleKeyboardDismiss?.();
    timers.after(DRAWN, () => {
      const next = NEXT[field];
      if (validate()) closeAll();
      else if (next && !latest.current.chosen[next]) press(next);
    });
  };

  // biome-ignore lint/correctness/useExhaustiveDependencies: only the initial values are checked here
  useEffect(() => {
    if (start.day) validate();
  }, []);

  return { chosen, open, press, choose };
}
