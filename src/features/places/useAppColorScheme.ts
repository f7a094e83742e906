import { useEffect, useState } from 'react';
import { deviceStore } from '@/platform/deviceStore';

/**
 * The color scheme that was chosen for the app: undefined until it is read, null without a choice, "light" after an error.
 */
export function useAppColorScheme(): string | null | undefined {
  const [color, setColor] = useState<string | null>();
  useEffect(() => {
    deviceStore.get('appColor').then(setColor, () => setColor('light'));
  }, []);
  return color;
}
