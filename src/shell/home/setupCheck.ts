import { memoizePerSession } from '@/core/api';
import { UserStore } from '@/core/user/UserStore';
import { alert } from '@/platform/alert';
import { deviceStore } from '@/platform/deviceStore';
import { healthPermissions } from '@/platform/health';
import { isIos } from '@/platform/os';
import { runUnlessInOtherTab } from '@/platform/otherTabs';
import { DemoFlag } from '@/settings';
import type { Home } from './Home';
import { navigateFrom } from './navigate';

/** The probability that the reminder is shown. At every start, it would be a nuisance. */
const REMINDED_SHARE = 0.3;
const DAYS_TO_SETTLE_IN = 5;

/** On iOS, reminds users whose steps come from Apple Health of permissions that they have not granted. */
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
  // Only one browser tab shows the welcome screen. The others check again when their home screens are focused.
  runUnlessInOtherTab('set up', async () => {
    if (home.timers.closed) return;
    home.welcomed = true;
    home.timers.afterTransition(() => navigateFrom(home, 'Welcome'));
    await new Promise<void>((closed) => {
      home.onClose = closed;
    });
  });
}

/** A full device can't store that the setup is finished, so this also holds it until the user signs out. */
const getSetup = memoizePerSession(() => ({ isFinished: false }));

/** Stores that the user has finished the welcome screen, so that it doesn't open again. */
export async function storeFinishedSetup(): Promise<void> {
  getSetup().isFinished = true;
  await deviceStore.set('hasSetupSync', 'yes').catch(() => {});
}

function finishSetup(home: Home): void {
  home.welcomed = true;
  home.set({ hasSetupSync: true });
  checkHealthPermissions(home);
}

/** Opens the welcome screen if the app is not set up yet, but at most once until the home screen is unmounted. */
export async function checkHealthKit(home: Home): Promise<void> {
  if (DemoFlag || home.state.hasSetupSync || home.welcomed) return;
  const done = getSetup().isFinished ? 'yes' : await deviceStore.get('hasSetupSync').catch(() => null);
  if (home.timers.closed) return;
  if (done === 'yes') return finishSetup(home);
  if (!isIos) return showWelcome(home);
  try {
    // Only checks that the device's storage can be read. If it can, the app counts as set up, whatever the value is.
    await deviceStore.get('healthkit');
  } catch {
    return showWelcome(home);
  }
  // If the user has signed out meanwhile, nothing may be stored on the device.
  if (!UserStore.getAuthToken()) return;
  await deviceStore.set('hasSetupSync', 'yes').catch(() => {});
  finishSetup(home);
}
