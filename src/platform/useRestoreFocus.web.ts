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
      // Focusing a text field would open the keyboard of a phone.
      if (isFree && opener instanceof HTMLElement && !opener.matches('input, textarea'))
        opener.focus({ preventScroll: true });
    };
    // When the panel closes just after Tab was pressed, the elements behind it are still `inert`, and can't be focused yet.
    return () => void setTimeout(giveBack);
  }, [open]);
  return panel;
}
