import { appState } from '@/platform/appState';
import { inBrowser } from '@/platform/os';

let resumed = Promise.resolve(0);
let resume: ((time: number) => void) | undefined;
// iOS and Android suspend the app in the background. Browsers keep running the page in a hidden tab.
if (!inBrowser)
  appState.listen((state) => {
    if (state === 'background' && !resume) resumed = new Promise((resolve) => (resume = resolve));
    if (state !== 'active') return;
    resume?.(Date.now());
    resume = undefined;
  });

/**
 * Resolves once the app is in the foreground, to the time when it last resumed, or to 0 if it never was in the background.
 */
export const waitForForeground = (): Promise<number> => resumed;
