import { useEffect, useRef, useState } from 'react';
import { alert } from '@/platform/alert';
import { Haptics } from '@/platform/haptics';
import { useTimers } from '@/shared/hooks/useTimers';
import { type Choices, type Field, NO_DATE, type PickedDate, pickDate } from './pickedDate';

export interface PickerHost {
  /** Hears of every date that becomes valid, and of every choice that leaves none. */
  setDate: (date: PickedDate) => void;
  handleKeyboardDismiss?: () => void;
  /** The host scrolls so that the picker is in sight. */
  handleScrollUp?: () => void;
}

/** A choice leads on to the list of what is still missing. */
const NEXT: Partial<Record<Field, Field>> = { month: 'day', day: 'year' };

/** The check waits until a choice has been drawn. */
const DRAWN = 32;

export function useDatePicker(host: PickerHost, start: Choices) {
  const [chosen, setChosen] = useState(start);
  const [open, setOpen] = useState<Field>();
  const timers = useTimers();
  // Timers outlive the draw that set them, and must see what was chosen and told since.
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
    // Years are at the end of the row and of the way: the picker is in sight by then.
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

  // biome-ignore lint/correctness/useExhaustiveDependencies: the starting values count once, whatever the host passes later
  useEffect(() => {
    if (start.day) validate();
  }, []);

  return { chosen, open, press, choose };
}
