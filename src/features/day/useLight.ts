import { useEffect, useState } from 'react';
import { DefaultsStorage } from '@/core/user/DefaultsStorage';
import { isIos } from '@/platform/os';

/**
 * Whether the day is drawn in the light look. Only iPhones offer the choice, and a stored one wins over
 * the route's. It is read before the screen has slid in, so that nothing shows in the other look first.
 */
export function useLight(wanted = false): boolean {
  const [light, setLight] = useState(wanted || !isIos);
  useEffect(() => {
    if (!isIos) return;
    let open = true;
    DefaultsStorage.getStringForKey('appColor', (_error, color) => {
      if (open) setLight(color === 'light' || (wanted && color !== 'dark'));
    });
    return () => {
      open = false;
    };
  }, [wanted]);
  return light;
}
