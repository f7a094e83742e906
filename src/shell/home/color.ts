import { deviceStore } from '@/platform/deviceStore';
import { DemoFlag } from '@/settings';
import type { ColorSchemeSetting } from '@/shared/home';

let latest: ColorSchemeSetting | undefined;

/** Reads the color scheme that the user has chosen for the app. */
export async function readColorSchemeSetting(): Promise<ColorSchemeSetting> {
  const color = await deviceStore.get('appColor').catch(() => null);
  latest = color === 'dark' || color === 'light' ? color : 'auto';
  return latest;
}

/**
 * The last result of `readColorSchemeSetting`. With it, the home screen has the right color scheme from its first render.
 */
export const cachedColorSchemeSetting = (): ColorSchemeSetting | undefined => latest;

if (!DemoFlag) readColorSchemeSetting();
