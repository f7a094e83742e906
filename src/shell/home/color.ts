import { deviceStore } from '@/platform/deviceStore';
import { DemoFlag } from '@/settings';
import type { ColorSchemeSetting } from '@/shared/home';

let latest: ColorSchemeSetting | undefined;

/** Reads the color scheme that the user has chosen for the app. */
export async function readColorScheme(): Promise<ColorSchemeSetting> {
  const color = await deviceStore.get('appColor').catch(() => null);
  latest = color === 'dark' || color === 'light' ? color : 'auto';
  return latest;
}

/** The last result of `readColorScheme`. With it, the home screen has the right color scheme from its first render. */
export const latestColorScheme = (): ColorSchemeSetting | undefined => latest;

if (!DemoFlag) readColorScheme();
