import { AccountActions } from '@/core/accounts/AccountActions';
import { ApiClient, beginDemoSession } from '@/core/api';
import { CompanyActions } from '@/core/company/CompanyActions';
import { AlgoFeedActions } from '@/core/feed/AlgoFeedActions';
import { Flux } from '@/core/flux';
import { GoalActions } from '@/core/goals/GoalActions';
import { InsightActions } from '@/core/insights/InsightActions';
import { MoodActions } from '@/core/mood/MoodActions';
import { SongActions } from '@/core/music/SongActions';
import { NotificationActions } from '@/core/notifications/NotificationActions';
import { PlacesActions } from '@/core/places/PlacesActions';
import { SleepActions } from '@/core/sleep/SleepActions';
import { ImageActions } from '@/core/stats/ImageActions';
import { StatActions } from '@/core/stats/StatActions';
import { SportActions } from '@/core/steps/SportActions';
import { StepChunkActions } from '@/core/steps/StepChunkActions';
import { BloodPressureActions } from '@/core/tarrow/BloodPressureActions';
import { TarrowActions } from '@/core/tarrow/TarrowActions';
import { alert } from '@/platform/alert';
import { appState } from '@/platform/appState';
import { type DeviceKey, deviceStore } from '@/platform/deviceStore';
import { isIos } from '@/platform/os';
import { placesTracking } from '@/platform/placesTracking';
import { responseCache } from '@/platform/responseCache';
import { tokenKeeper } from '@/platform/tokenKeeper';
import { DemoFlag, settings } from '@/settings';
import { DefaultsStorage } from './DefaultsStorage';
import type { User } from './records';
import { UserActions } from './UserActions';
import { UserStore } from './UserStore';

const signOutEverywhere = (): void =>
  Flux.signOutEverywhere([
    NotificationActions,
    TarrowActions,
    UserActions,
    SleepActions,
    StepChunkActions,
    MoodActions,
    CompanyActions,
    StatActions,
    SportActions,
    ImageActions,
    PlacesActions,
    AccountActions,
    BloodPressureActions,
    InsightActions,
    AlgoFeedActions,
    GoalActions,
    SongActions,
  ]);

const signOutServices = (): void => {
  responseCache?.clearAll();
  // A build without location tracking rejects this call, but then there is nothing to turn off.
  placesTracking.setPlacesEnabled(false).catch(() => {});
  tokenKeeper.logout();
};

/**
 * iOS also launches the app in the background while the device is locked, when the secure store may be unreadable. A read
 * that fails there is repeated once the app is active. Otherwise a signed-in user would get the login screen.
 */
function load(key: DeviceKey, receive: (stored: string | null) => void, isActive = appState.isActive()): void {
  DefaultsStorage.getValueForKey(key, (error, stored) => {
    if (!error) return receive(stored ?? null);
    console.log('Reading the token from the device store failed', error);
    if (isActive) {
      UserActions.receiveError(error);
      UserActions.receiveBootstrapped(true);
    } else onceActive(() => load(key, receive, true));
  });
}

function onceActive(run: () => void): void {
  if (appState.isActive()) {
    run();
    return;
  }
  const stop = appState.listen((state) => {
    if (state !== 'active') return;
    stop();
    run();
  });
}

export const Credentials = {
  loadAuthToken(): void {
    load('AUTH_TOKEN', (stored) => UserActions.receiveAuthToken((DemoFlag ? settings.demo.token : stored) || null));
  },
  loadFacebookId(): void {
    load('FACEBOOK_USER_ID', UserActions.receiveFacebookId);
  },
  /** Call this at every sign-in, before the token is dispatched. */
  saveAuthToken(token: string): void {
    const isNew = token !== UserStore.getAuthToken();
    // Responses are cached by URL, regardless of the user. Without this, the new user would get those of the previous one.
    if (isNew) responseCache?.clearAll();
    DefaultsStorage.storeNSUserDefaultValue(token, 'AUTH_TOKEN', (error) => {
      if (error) {
        console.log('Saving the token to the device store failed', error);
        UserActions.receiveError(error);
      }
      // Connecting a service saves the same token again.
      if (isNew && (error || !deviceStore.keepsAll()))
        alert('Your login could not be saved', 'You will have to log in again next time.');
    });
    tokenKeeper.setToken(token);
  },

  /**
   * On iOS, signs the user out at once. On other platforms, waits until the attempt to clear the device's store has ended.
   * If it failed, for example because the device is full, the user is signed out too: the back end may already have ended
   * the session. Resolves when the attempt has ended.
   */
  async logout(done?: () => void): Promise<void> {
    const finish = () => {
      signOutServices();
      signOutEverywhere();
      done?.();
    };
    const forgetting = new Promise<unknown>((ended) => DefaultsStorage.clearDefaults(ended));
    if (isIos) finish();
    const error = await forgetting;
    if (isIos) console.log(error ?? 'Cleared NS defaults');
    else {
      if (error) console.log('Error logging out: ', error);
      finish();
    }
  },

  /**
   * Starts the demo, which shows another user's data. Empties the stores, and returns a function that ends the demo and
   * empties them again.
   */
  beginDemo(): () => void {
    const emptyStores = () => Flux.signOutEverywhere([], [UserActions, NotificationActions]);
    const end = beginDemoSession();
    emptyStores();
    return () => {
      end();
      emptyStores();
    };
  },

  /**
   * Returns the URL that signs a browser into the website and then redirects to a path there. It contains the token: never
   * log or share it.
   */
  bounceTo(path: string): string {
    const token = encodeURIComponent(String(UserStore.getAuthToken()));
    return `${ApiClient.getWebviewBase()}bounce/?exchange_token_id=${token}&next=${encodeURIComponent(path)}`;
  },
  /** The user whose data is shown in place of the viewer's own. This app never does that, so it is always null. */
  getUserOverride: (): User | null => null,
};
