import { UserStore } from '@/core/user/UserStore';
import { alert } from '@/platform/alert';
import { deviceStore } from '@/platform/deviceStore';
import { healthPermissions } from '@/platform/health';
import { isIos } from '@/platform/os';
import { unlessInOtherTab } from '@/platform/otherTabs';
import { DemoFlag } from '@/settings';
import type { Home } from './Home';
import { navigateFrom } from './navigate';

/** The reminder would be a nuisance at every start. */
const REMINDED_SHARE = 0.3;
const DAYS_TO_SETTLE_IN = 5;

/** On an iPhone: reminds people whose steps come from the health platform of rights that they left out. */
async function checkHealthPermissions(home: Home): Promise<void> {
  const { viewer } = home.state;
  if (!healthPermissions || home.askedForHealth) return;
  if (!viewer || (viewer.daysSinceSignup ?? 0) < DAYS_TO_SETTLE_IN) return;
  home.askedForHealth = true;
  if (home.state.backgrounded) return;
  await healthPermissions.requestAuthorization().catch((error) => console.log('Health authorisation', error));
  const missing = await healthPermissions.arePermissionsMissing().catch(() => false);
  const concerned = viewer.stepsService === 'healthkit' && !home.state.isNutritionist;
  if (missing && concerned && Math.random() < REMINDED_SHARE)
    alert(
      "It seems you don't have permissions set up properly.",
      '\nPlease check the Health app to make sure Quorvel has the requested permissions.',
    );
}

function showWelcome(home: Home): void {
  if (home.state.viewer?.verified && home.state.unverified) home.set({ unverified: false });
  if (home.welcomed) return;
  // A browser is set up once. The other tabs look again when somebody comes back to their home screens.
  unlessInOtherTab('set up', async () => {
    if (home.timers.closed) return;
    home.welcomed = true;
    home.timers.settled(() => navigateFrom(home, 'Welcome'));
    await new Promise<void>((closed) => {
      home.onClose = closed;
    });
  });
}

function settle(home: Home): void {
  home.welcomed = true;
  home.set({ hasSetupSync: true });
  checkHealthPermissions(home);
}

/** Leads people who have not finished the set-up to the welcome checklist, once while the screen lives. */
export async function checkHealthKit(home: Home): Promise<void> {
  if (DemoFlag || home.state.hasSetupSync || home.welcomed) return;
  const done = await deviceStore.get('hasSetupSync').catch(() => null);
  if (home.timers.closed) return;
  if (done === 'yes') return settle(home);
  if (!isIos) return showWelcome(home);
  try {
    // Whatever the health sync has written there: that it can be read shows that the set-up ran.
    await deviceStore.get('healthkit');
  } catch {
    return showWelcome(home);
  }
  // Whoever has left meanwhile leaves nothing on the device.
  if (!UserStore.getAuthToken()) return;
  await deviceStore.set('hasSetupSync', 'yes').catch(() => {});
  settle(home);
}
