import { UserActionCreators } from '@/core/user/UserActionCreators';
import { UserStore } from '@/core/user/UserStore';
import { deviceStore } from '@/platform/deviceStore';
import { DemoFlag } from '@/settings';
import type { HomeTab } from '@/shared/home';
import { readColorSchemeSetting } from './color';
import type { Home, HomeState } from './Home';
import { switchTab } from './tabSwitch';

const MAX_WAIT = 1000;

/** The tabs that the user can choose to see first, by the names under which the choice is stored. */
const LANDING = new Map<string, HomeTab>([
  ['life', 'academy'],
  ['reports', 'reports'],
  ['places', 'places'],
  ['health', 'insights'],
  ['food', 'food'],
]);

/** Whether the user has hidden a tab. */
function isHidden(tab: HomeState['tab'], { hideScore, hideCoach, hidePlaces, foodOff }: HomeState): boolean {
  const hidden = { insights: hideScore, coaching: hideCoach, places: hidePlaces, food: foodOff };
  return Boolean(hidden[tab as keyof typeof hidden]);
}

function defaultTab({ hasHealthscore, hideScore, viewer }: HomeState): HomeTab {
  if (hasHealthscore && !hideScore) return 'insights';
  return (viewer?.daysSinceSignup ?? Number.POSITIVE_INFINITY) < 7 ? 'academy' : 'reports';
}

/**
 * Loads the attribute that says whether the user tracks food. It is usually cached. If not, this waits for a second at
 * most.
 */
async function loadFoodSetting({ state: { viewer }, timers }: Home): Promise<void> {
  if (!viewer || UserStore.hasAttributesOf(viewer.id)) return;
  const late = new Promise<void>((over) => timers.after(MAX_WAIT, over));
  await Promise.race([UserActionCreators.getAttributesForUser(viewer.id), late]);
}

async function checkLandingTab(home: Home): Promise<void> {
  const landing = await deviceStore.get('landingTab').catch(() => null);
  await Promise.all([checkHidden(home, 'hidePlaces'), checkHidden(home, 'hideScore')]);
  if (landing === 'food') await loadFoodSetting(home);
  // The user may have pressed a tab meanwhile.
  if (home.state.tab !== 'loading') return;
  const chosen = landing && landing !== 'life' ? (LANDING.get(landing) ?? 'academy') : undefined;
  switchTab(home, chosen && !isHidden(chosen, home.state) ? chosen : defaultTab(home.state));
}

async function checkHidden(home: Home, key: 'hideCoach' | 'hidePlaces' | 'hideScore'): Promise<void> {
  const value = await deviceStore.get(key).catch(() => 'false');
  if (value === 'true' || value === 'false') home.set({ [key]: value === 'true' });
}

/**
 * Leaves the current tab if the user has just hidden it. A tab that was already hidden when it was opened, by a button or
 * for a new message, stays open.
 */
export function leaveHiddenTab(home: Home): void {
  const { tab } = home.state;
  if (!isHidden(tab, home.state)) home.shownTab = tab;
  else if (home.shownTab === tab) switchTab(home, defaultTab(home.state));
  else home.shownTab = undefined;
}

/** Reads the user's settings for the home screen: the first tab, the color scheme and the hidden tabs. */
export function checkFlags(home: Home): void {
  if (DemoFlag) {
    if (home.state.tab === 'loading') switchTab(home, defaultTab(home.state));
    return;
  }
  if (home.state.tab === 'loading') checkLandingTab(home);
  readColorSchemeSetting().then((color) => home.set({ color }));
  home.timers.after(32, () => {
    checkHidden(home, 'hideCoach');
    checkHidden(home, 'hidePlaces');
    checkHidden(home, 'hideScore');
  });
}
