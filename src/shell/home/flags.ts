import { deviceStore } from '@/platform/deviceStore';
import { DemoFlag } from '@/settings';
import type { HomeTab } from '@/shared/home';
import { readColor } from './color';
import type { Home, HomeState } from './Home';
import { switchTab } from './tabSwitch';

/** The tabs that a person can choose to land on, by the names that the choice is stored under. */
const LANDING = new Map<string, HomeTab>([
  ['life', 'academy'],
  ['reports', 'reports'],
  ['places', 'places'],
  ['health', 'insights'],
  ['food', 'food'],
]);

function defaultTab({ hasHealthscore, viewer }: HomeState): HomeTab {
  if (hasHealthscore) return 'insights';
  return (viewer?.daysSinceSignup ?? Number.POSITIVE_INFINITY) < 7 ? 'academy' : 'reports';
}

function initializeLandingTab(home: Home, landing: string): void {
  const tab = LANDING.get(landing) ?? 'academy';
  if (home.state.tab !== tab) switchTab(home, tab);
}

async function checkLandingTab(home: Home): Promise<void> {
  const landing = await deviceStore.get('landingTab').catch(() => null);
  // The choice counts until the person has pressed a tab.
  if (home.state.tab !== 'loading') return;
  if (!landing || landing === 'life') switchTab(home, defaultTab(home.state));
  else initializeLandingTab(home, landing);
}

async function checkHidden(home: Home, key: 'hideCoach' | 'hideScore'): Promise<void> {
  const value = await deviceStore.get(key).catch(() => 'false');
  if (value === 'true' || value === 'false') home.set({ [key]: value === 'true' });
}

/** Reads what the person has chosen for the look of the home screen. */
export function checkFlags(home: Home): void {
  if (DemoFlag) {
    if (home.state.tab === 'loading') switchTab(home, defaultTab(home.state));
    return;
  }
  if (home.state.tab === 'loading') checkLandingTab(home);
  readColor().then((color) => home.set({ color }));
  home.timers.after(32, () => {
    checkHidden(home, 'hideCoach');
    checkHidden(home, 'hideScore');
  });
}
