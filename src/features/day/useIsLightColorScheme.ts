import { useEffect, useState } from 'react';
import { DefaultsStorage } from '@/core/user/DefaultsStorage';
import { isIos } from '@/platform/os';

/**
 * Whether the day uses the light color scheme. Only iOS offers the choice, and the stored choice takes precedence over the
 * route's. It is read before the opening animation ends, so that nothing is shown in the other color scheme first.
 */
export function useIsLightColorScheme(wanted = false): boolean {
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
