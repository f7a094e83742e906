import { appState } from '@/platform/appState';
import { inBrowser } from '@/platform/os';

let returned = Promise.resolve(0);
let comeBack: ((time: number) => void) | undefined;
// Phones put the app to sleep too. A browser's page goes on behind another one.
if (!inBrowser)
  appState.listen((state) => {
    if (state === 'background' && !comeBack) returned = new Promise((resolve) => (comeBack = resolve));
    if (state !== 'active') return;
    comeBack?.(Date.now());
    comeBack = undefined;
  });

/** Waits while the app is put aside, and gives when the person came back to it. */
export const waitForForeground = (): Promise<number> => returned;
