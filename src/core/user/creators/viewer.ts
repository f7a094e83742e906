import { ApiClient, post } from '@/core/api';
import { alert } from '@/platform/alert';
import { type Behaviour, osVersion } from '@/platform/os';
import { Credentials } from '../Credentials';
import type { DisplayPreferences, MaintenanceNotice, User, VaultConfiguration } from '../records';
import { UserActions } from '../UserActions';
import { messageOf, run } from './requests';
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

/** Stores something about the account, then fetches the viewer, who has changed with it. */
function change<T>(path: string, body: object, done?: (answer: Partial<T>) => void): void {
  run(async () => {
    const answer = await post<T>(path, body);
    done?.(answer);
    fetchViewer(true);
  });
}

export const viewerCreators = {
  fetchViewer,
  fetchViewerState(force = false): void {
    run(async () => UserActions.receiveViewerState(await ApiClient.getJson('account/state', null, 2700, force)));
  },
  checkUsername(username: string): void {
    run(async () => {
      const { taken } = await ApiClient.getJson<{ taken: boolean }>('account/username/check', { username });
      UserActions.receiveUsernameTaken({ username, taken });
    });
  },
  changeUsername(username: string): void {
    change('account/username', { username }, () => UserActions.receiveUsernameChange(username));
  },
  setVisibility(visibility: string): void {
    change('account/visibility', { visibility }, () => UserActions.receiveVisibilityChange(visibility));
  },
  setStepsService(service: string): void {
    change('user/set/steps-service', { service }, () => UserActions.receiveStepsServiceChange(service));
  },
  /** "MM/DD/YYYY". */
  setDateOfBirth(birthday: string): void {
    change('user/change/birthday', { birthday });
  },
  setDisplayPreferences({ units, hideWeight, hideAge }: DisplayPreferences): void {
    change<{ userPreferences: { displayPreferences?: DisplayPreferences } }>(
      'account/preferences',
      { display_preferences: { units, hide_weight: hideWeight, hide_age: hideAge } },
      ({ userPreferences }) => userPreferences && UserActions.receiveDisplayChange(userPreferences),
    );
  },
  /** Takes the switches as `unCamelCaseVault` writes them. */
  setVaultPreferences(configuration: SentVault, callback?: () => void): void {
    change<{ vault: { configuration?: VaultConfiguration } }>('account/vault', { configuration }, ({ vault }) => {
      if (vault) UserActions.receiveVaultChange(vault);
      callback?.();
    });
  },
  unCamelCaseVault(configuration: VaultConfiguration): SentVault {
    const sent: SentVault = {};
    for (const [name, value] of Object.entries(configuration))
      if (Object.hasOwn(VAULT_KEYS, name)) sent[VAULT_KEYS[name as keyof VaultConfiguration]] = value;
    return sent;
  },
  /** Whole hours east of UTC. */
  setTimezone(offset: number): void {
    if (Credentials.getUserOverride()) return;
    run(async () => {
      const { user } = await post<{ user: User }>('account/timezone', { offset });
      if (user && Number(user.timezone) === offset) UserActions.receiveViewer(user);
      else console.log('Issue updating timezone..');
    });
  },
  platformHeartbeat(platform: Behaviour): void {
    if (Credentials.getUserOverride()) {
      console.log('HEARTBEAT DISABLED WHILE USING OTHER USER');
      return;
    }
    run(async () => {
      const versions = { app_version: ApiClient.getCurrentVersion(), os_version: osVersion };
      await post('data/user/create/heartbeat', { platform, ...versions });
      console.log('Logged app usage on', platform);
    });
  },
  checkMaintenance(): void {
    run(async () =>
      UserActions.receiveMaintenanceStatus(
        await ApiClient.getJsonFromWebsite<MaintenanceNotice>('app/maintenance/', null, 300),
      ),
    );
  },
  joinPlacesBeta: (): void => change('join/places', {}),
  joinHealthscore: (): void => change('join/hscore', {}),
  leaveHealthscore: (): void => change('leave/hscore', {}),
  joinAlgo(): void {
    post('join/algo/', {}).then(
      () => fetchViewer(true),
      (error: unknown) => alert('Error', messageOf(error)),
    );
  },
  /** `callback` runs once the back end has sent the mail: say so then, not before. */
  resetPassword(email: string, callback?: () => void): void {
    post('user/forgot/password/', { email }).then(
      () => callback?.(),
      (error: unknown) => alert('Error restoring password', messageOf(error)),
    );
  },
};
