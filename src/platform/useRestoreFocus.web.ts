import { type RefObject, useEffect, useRef } from 'react';
import type { View } from 'react-native';

export function useRestoreFocus(open: boolean): RefObject<View | null> {
  const panel = useRef<View>(null);
  useEffect(() => {
    if (!open) return;
    const opener = document.activeElement;
    const element = panel.current as HTMLElement | null;
    const giveBack = () => {
      const focused = document.activeElement;
      const isFree = focused === document.body || element?.contains(focused);
      // The focus in a field would bring up a phone's keyboard.
      if (isFree && opener instanceof HTMLElement && !opener.matches('input, textarea'))
        opener.focus({ preventScroll: true });
    };
    // Just after Tab was pressed, nothing behind the panel takes the focus yet.
    return () => void setTimeout(giveBack);
  }, [open]);
  return panel;
}
