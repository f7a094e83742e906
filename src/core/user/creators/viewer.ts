import {
  ApiClient,
  checkSession,
  createRequestHelpers,
  DISCARDED_RESPONSE,
  failureMessage,
  type Outcome,
  post,
  refusedError,
  rejectIfRefused,
  SignedOutError,
  unsentFailure,
  withFailureAlert,
} from '@/core/api';
import { alert } from '@/platform/alert';
import { type MobileOs, osVersion } from '@/platform/os';
import { Credentials } from '../Credentials';
import type { DisplayPreferences, MaintenanceNotice, User, VaultConfiguration } from '../records';
import { UserActions } from '../UserActions';
import { UserStore } from '../UserStore';
import { read, write } from './requests';
import { fetchViewer } from './viewerLoading';

const VAULT_KEYS: Record<keyof VaultConfiguration, string> = {
  hideVisit: 'hide_visit',
  hideWeight: 'hide_weight',
  hideAge: 'hide_age',
  hideComputer: 'hide_computer',
  stopDailyNotification: 'stop_daily_notification',
  stopWeeklyNotification: 'stop_weekly_notification',
  stopMonthlyNotification: 'stop_monthly_notification',
  stopPlacesNotification: 'stop_places_notification',
  stopGoalNotification: 'stop_goal_notification',
  stopStepsGoalNotification: 'stop_steps_goal_notification',
  stopInsightNotification: 'stop_insight_notification',
  workoutNotification: 'workout_notification',
  socialNotification: 'social_notification',
  walksAsWorkouts: 'walks_as_workouts',
};

type SentVault = Record<string, boolean | undefined>;

/** Changes something about the account, then fetches the viewer again. */
async function change<T>(path: string, body: object, done?: (response: Partial<T>) => void): Promise<Outcome> {
  const outcome = await write(async () => {
    const response = await post<T>(path, body);
    done?.(response);
    const fetching = fetchViewer(true);
    // `done` stores the change itself. Without `done`, the stores have the change only once the new viewer has arrived.
    if (!done) await fetching;
  });
  if (!outcome.ok && outcome.reason === 'lost' && !outcome.isHandled) showStored();
  return outcome;
}

/**
 * Runs after the response to a change was lost. The back end may have stored the change, so the account is fetched again.
 * Otherwise a privacy setting on the screen could be out of date.
 */
async function showStored(): Promise<void> {
  const account = await viewerActionCreators.requestAccount();
  if (account.ok) UserActions.receiveViewer(account.value);
}

/** Runs a write whose failure is shown in an alert, instead of being reported to the store. */
const alerting = (title: string, work: () => Promise<void>): Promise<Outcome> =>
  withFailureAlert(createRequestHelpers().write(work), (failure) => alert(title, failureMessage(failure)));

export const viewerActionCreators = {
  fetchViewer,
  /**
   * Fetches the account past the cache. Another device may have changed it since the last request, and a write that sends
   * the whole record would undo that change. Unlike `fetchViewer`, it leaves the stores and cached responses as they are.
   */
  requestAccount: (): Promise<Outcome<User>> =>
    write(async () => {
      const response = await ApiClient.getJson<{ user: User }>('account', {}, 0, true);
      if (response === DISCARDED_RESPONSE) throw new SignedOutError();
      await checkSession(UserStore.getAuthToken(), response);
      const { user } = await rejectIfRefused(Promise.resolve(response));
      if (!user) throw new Error('The account did not arrive');
      return user;
    }),
  fetchViewerState(force = false): Promise<boolean> {
    return read(ApiClient.getJson('account/state', null, 2700, force), UserActions.receiveViewerState);
  },
  checkUsername(username: string): Promise<boolean> {
    return read(ApiClient.getJson<{ taken: boolean }>('account/username/check', { username }), ({ taken }) => {
      // The response to a failed request doesn't say whether the name is taken.
      if (typeof taken === 'boolean') UserActions.receiveUsernameTaken({ username, taken });
    });
  },
  changeUsername(username: string): Promise<Outcome> {
    return change('account/username', { username }, () => UserActions.receiveUsernameChange(username));
  },
  setVisibility(visibility: string): Promise<Outcome> {
    return change('account/visibility', { visibility }, () => UserActions.receiveVisibilityChange(visibility));
  },
  setStepsService(service: string): Promise<Outcome> {
    return change('user/set/steps-service', { service }, () => UserActions.receiveStepsServiceChange(service));
  },
  /** `birthday` has the format "MM/DD/YYYY". */
  setDateOfBirth(birthday: string): Promise<Outcome> {
    return change('user/change/birthday', { birthday });
  },
  setDisplayPreferences({ units, hideWeight, hideAge }: DisplayPreferences): Promise<Outcome> {
    return change<{ userPreferences: { displayPreferences?: DisplayPreferences } }>(
      'account/preferences',
      { display_preferences: { units, hide_weight: hideWeight, hide_age: hideAge } },
      ({ userPreferences }) => userPreferences && UserActions.receiveDisplayChange(userPreferences),
    );
  },
  /** `configuration` must have the keys that `unCamelCaseVault` returns. */
  setVaultPreferences(configuration: SentVault, callback?: () => void): Promise<Outcome> {
    return change<{ vault: { configuration?: VaultConfiguration } }>(
      'account/vault',
      { configuration },
      ({ vault }) => {
        if (vault) UserActions.receiveVaultChange(vault);
        callback?.();
      },
    );
  },
  unCamelCaseVault(configuration: VaultConfiguration): SentVault {
    const sent: SentVault = {};
    for (const [name, value] of Object.entries(configuration))
      if (Object.hasOwn(VAULT_KEYS, name)) sent[VAULT_KEYS[name as keyof VaultConfiguration]] = value;
    return sent;
  },
  /** `offset`: whole hours east of UTC. Every response that depends on the day changes with it. */
  setTimezone(offset: number): Promise<Outcome> {
    if (Credentials.getUserOverride()) return unsentFailure();
    return write(async () => {
      const { user } = await post<{ user: User }>('account/timezone', { offset });
      if (user && Number(user.timezone) === offset) UserActions.receiveViewer(user);
      else console.log('Issue updating timezone..');
    });
  },
  platformHeartbeat(platform: MobileOs): Promise<Outcome> {
    if (Credentials.getUserOverride()) {
      console.log('HEARTBEAT DISABLED WHILE USING OTHER USER');
      return unsentFailure();
    }
    return write(async () => {
      const versions = { app_version: ApiClient.getCurrentVersion(), os_version: osVersion };
      await post('data/user/create/heartbeat', { platform, ...versions }, []);
      console.log('Logged app usage on', platform);
    });
  },
  sendFeedback: (text: string): Promise<Outcome> =>
    write(async () => {
      const response = await post('feedback', { text, source: 'tarrow', data: {} });
      if (response.status !== 'ok') throw refusedError(response);
    }),
  checkMaintenance: (): Promise<boolean> =>
    read(
      ApiClient.getJsonFromWebsite<MaintenanceNotice>('app/maintenance/', null, 300),
      UserActions.receiveMaintenanceStatus,
    ),
  joinPlacesBeta: (): Promise<Outcome> => change('join/places', {}),
  joinHealthscore: (): Promise<Outcome> => change('join/hscore', {}),
  leaveHealthscore: (): Promise<Outcome> => change('leave/hscore', {}),
  joinAlgo: (): Promise<Outcome> =>
    alerting('Error', async () => {
      await post('join/algo/', {});
      fetchViewer(true);
    }),
  /** `callback` runs once the back end has sent the e-mail. Show a confirmation only then. */
  resetPassword: (email: string, callback?: () => void): Promise<Outcome> =>
    alerting('Error restoring password', async () => {
      await post('user/forgot/password/', { email });
      callback?.();
    }),
};
