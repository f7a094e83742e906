import { useEffect, useRef, useState } from 'react';
import { alert } from '@/platform/alert';
import { Haptics } from '@/platform/haptics';
import { useTimers } from '@/shared/hooks/useTimers';
import { type Choices, type Field, NO_DATE, type PickedDate, pickDate } from './pickedDate';

export interface PickerHost {
  /** Called with every valid date, and with `NO_DATE` after a choice that leaves none. */
  setDate: (date: PickedDate) => void;
  handleKeyboardDismiss?: () => void;
  /** Called to scroll the picker into view. */
  handleScrollUp?: () => void;
}

/** A choice opens the list of the next part that is still missing. */
const NEXT: Partial<Record<Field, Field>> = { month: 'day', day: 'year' };

/** In milliseconds. The check waits until a choice has rendered. */
const DRAWN = 32;

export function useDatePicker(host: PickerHost, start: Choices) {
  const [chosen, setChosen] = useState(start);
  const [open, setOpen] = useState<Field>();
  const timers = useTimers();
  // Timers outlive the render that started them, and need the latest choices and callbacks.
  const latest = useRef({ chosen, host });
  latest.current.host = host;

  const sendData = (date: PickedDate) => latest.current.host.setDate(date);
  const invalidate = () => latest.current.host.setDate(NO_DATE);
  const validate = (): boolean => {
    const date = pickDate(latest.current.chosen);
    if (date) sendData(date);
    else invalidate();
    if (date === false) alert('This is not a valid day');
    return Boolean(date);
  };

  const press = (field: Field) => {
    // The year is the last part, and by then the picker is in view.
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
  const choose = (field: Field, value: number) => {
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
