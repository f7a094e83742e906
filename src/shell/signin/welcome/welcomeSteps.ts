export interface Setup {
  ios: boolean;
  /** Tablets skip the steps that only phones need. */
  ipad: boolean;
  daysSinceSignup: number | undefined;
  syncedHealthkit: boolean;
  /** Whether the system allows the app to show reminders. */
  notificationsAllowed: boolean;
  /** Whether the user was asked for the permission, whatever the answer. */
  notificationsAsked: boolean;
  showNotificationStep: boolean;
  hasOpenedIntegrations: boolean;
  hasOpenedPlaces: boolean;
  hasOpenedAccount: boolean;
}

export type StepKey = 'healthkit' | 'places' | 'integrations' | 'account' | 'notifications' | 'home';

export interface WelcomeStep {
  key: StepKey;
  name: string;
  done: boolean;
  /** The whole step is faint, because the user should do other steps first. It can still be pressed. */
  dimmed: boolean;
  nameDimmed: boolean;
  arrow: boolean;
}

export const isPhoneLayout = ({ ios, ipad }: Pick<Setup, 'ios' | 'ipad'>): boolean => ios && !ipad;

const NEWCOMER_DAYS = 7;

type Draft = Pick<WelcomeStep, 'key' | 'name' | 'done'> & Partial<WelcomeStep> & { shown: boolean };

/** Returns the steps for this user and device, in their order. */
export function welcomeSteps(setup: Setup): WelcomeStep[] {
  const { ios, syncedHealthkit, hasOpenedIntegrations, hasOpenedAccount } = setup;
  const phone = isPhoneLayout(setup);
  const needsUsername = setup.ipad || (setup.daysSinceSignup ?? NEWCOMER_DAYS) < NEWCOMER_DAYS;
  const hasUsername = hasOpenedAccount || !needsUsername;
  const notificationsSettled = setup.notificationsAllowed || setup.notificationsAsked;

  const steps: Draft[] = [
    { key: 'healthkit', name: 'Sync steps from your phone', shown: phone, done: syncedHealthkit },
    {
      key: 'places',
      name: 'Add locations & maps',
      shown: phone,
      done: setup.hasOpenedPlaces,
      nameDimmed: !syncedHealthkit,
    },
    {
      key: 'integrations',
      name: 'Connect integrations',
      shown: !phone,
      done: hasOpenedIntegrations,
      nameDimmed: !syncedHealthkit,
    },
    {
      key: 'account',
      name: 'Pick your username',
      shown: !ios || needsUsername,
      done: hasOpenedAccount,
      dimmed: !hasOpenedIntegrations || (phone && !syncedHealthkit),
      nameDimmed: !syncedHealthkit || !hasOpenedIntegrations,
    },
    {
      key: 'notifications',
      name: 'Allow important reminders',
      shown: ios && setup.showNotificationStep,
      done: setup.notificationsAllowed,
      dimmed: !syncedHealthkit || !hasUsername || !hasOpenedIntegrations,
    },
    {
      key: 'home',
      name: 'Start using the app',
      shown: true,
      done: false,
      dimmed: !(syncedHealthkit && hasOpenedIntegrations && notificationsSettled && hasUsername),
      arrow: true,
    },
  ];
  return steps
    .filter(({ shown }) => shown)
    .map(({ key, name, done, dimmed = false, nameDimmed = false, arrow }) => ({
      key,
      name,
      done,
      dimmed,
      nameDimmed,
      arrow: arrow ?? (ios && !(key === 'healthkit' && done)),
    }));
}
