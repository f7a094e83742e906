import { useEffect, useState } from 'react';
import { deviceStore } from '@/platform/deviceStore';
import { useIsScreenFocused } from '@/shared/navigation';

const KEY = 'mapcolor';

/** The background of maps and of lists of places. */
export const MAP_BACKGROUND = '#0f141a';

/**
 * `style` is "dark", "satellite" or "light", and undefined until it is read from the device. Any other stored text is
 * returned as it is, and shown as dark. The style is read again when the screen regains focus, because the screen that
 * covered it may have changed it.
 */
export function useMapStyle(): [style: string | undefined, choose: (style: string) => void] {
  const [style, setStyle] = useState<string>();
  const isFocused = useIsScreenFocused();
  useEffect(() => {
    if (!isFocused) return;
    deviceStore.get(KEY).then(
      (stored) => setStyle(stored || 'dark'),
      () => setStyle('dark'),
    );
  }, [isFocused]);
  const choose = (chosen: string) => {
    setStyle(chosen);
    deviceStore.set(KEY, chosen).catch(() => setStyle('dark'));
  };
  return [style, choose];
}
