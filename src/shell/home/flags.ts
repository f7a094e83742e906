import { UserActionCreators } from '@/core/user/UserActionCreators';
import { UserStore } from '@/core/user/UserStore';
import { deviceStore } from '@/platform/deviceStore';
import { DemoFlag } from '@/settings';
import type { HomeTab } from '@/shared/home';
import { readColor } from './color';
import type { Home, HomeState } from './Home';
import { switchTab } from './tabSwitch';

const PATIENCE = 1000;

/** The tabs that a person can choose to land on, by the names that the choice is stored under. */
const LANDING = new Map<string, HomeTab>([
  ['life', 'academy'],
  ['reports', 'reports'],
  ['places', 'places'],
  ['health', 'insights'],
  ['food', 'food'],
]);

/** Whether the person has chosen to do without a tab. */
function isHidden(tab: HomeState['tab'], { hideScore, hideCoach, hidePlaces, foodOff }: HomeState): boolean {
  const hidden = { insights: hideScore, coaching: hideCoach, places: hidePlaces, food: foodOff };
  return Boolean(hidden[tab as keyof typeof hidden]);
}

function defaultTab({ hasHealthscore, hideScore, viewer }: HomeState): HomeTab {
  if (hasHealthscore && !hideScore) return 'insights';
  return (viewer?.daysSinceSignup ?? Number.POSITIVE_INFINITY) < 7 ? 'academy' : 'reports';
}

/** Whether food is tracked is an attribute, which is mostly among the kept answers. Nobody waits long for it. */
async function learnOfFood({ state: { viewer }, timers }: Home): Promise<void> {
  if (!viewer || UserStore.hasAttributesOf(viewer.id)) return;
  const late = new Promise<void>((over) => timers.after(PATIENCE, over));
  await Promise.race([UserActionCreators.getAttributesForUser(viewer.id), late]);
}

async function checkLandingTab(home: Home): Promise<void> {
  const landing = await deviceStore.get('landingTab').catch(() => null);
  await Promise.all([checkHidden(home, 'hidePlaces'), checkHidden(home, 'hideScore')]);
  if (landing === 'food') await learnOfFood(home);
  // The choice counts until the person has pressed a tab.
  if (home.state.tab !== 'loading') return;
  const chosen = landing && landing !== 'life' ? (LANDING.get(landing) ?? 'academy') : undefined;
  switchTab(home, chosen && !isHidden(chosen, home.state) ? chosen : defaultTab(home.state));
}

async function checkHidden(home: Home, key: 'hideCoach' | 'hidePlaces' | 'hideScore'): Promise<void> {
  const value = await deviceStore.get(key).catch(() => 'false');
  if (value === 'true' || value === 'false') home.set({ [key]: value === 'true' });
}

/**
 * Nobody stays on a tab that they have just hidden. Somebody whom a button has led to a hidden one, or who reads a new
 * message there, does.
 */
export function leaveHiddenTab(home: Home): void {
  const { tab } = home.state;
  if (!isHidden(tab, home.state)) home.shownTab = tab;
  else if (home.shownTab === tab) switchTab(home, defaultTab(home.state));
  else home.shownTab = undefined;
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
    checkHidden(home, 'hidePlaces');
    checkHidden(home, 'hideScore');
  });
}
