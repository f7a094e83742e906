import { deviceStore } from '@/platform/deviceStore';
import { DemoFlag } from '@/settings';
import type { ChosenScheme } from '@/shared/home';

let latest: ChosenScheme | undefined;

/** Reads the color scheme that the user has chosen for the app. */
export async function readColor(): Promise<ChosenScheme> {
  const color = await deviceStore.get('appColor').catch(() => null);
  latest = color === 'dark' || color === 'light' ? color : 'auto';
  return latest;
}

/** The last result of `readColor`. With it, the home screen has the right color scheme from its first render. */
export const latestColor = (): ChosenScheme | undefined => latest;

if (!DemoFlag) readColor();
