import { deviceStore } from '@/platform/deviceStore';
import { DemoFlag } from '@/settings';
import type { ChosenScheme } from '@/shared/home';

let latest: ChosenScheme | undefined;

/** The look that the person has chosen for the app. */
export async function readColor(): Promise<ChosenScheme> {
  const color = await deviceStore.get('appColor').catch(() => null);
  latest = color === 'dark' || color === 'light' ? color : 'auto';
  return latest;
}

/** As it was last read: the home screen's first drawing goes by it, and does not change its look a moment later. */
export const latestColor = (): ChosenScheme | undefined => latest;

if (!DemoFlag) readColor();
