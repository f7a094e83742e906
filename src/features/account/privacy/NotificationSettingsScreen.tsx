/*
 * Lets the user turn notifications on and off by moving cards between two columns. The flags come
 * from the viewer's vault configuration, and each tap writes one flag back through the shared save
 * hook. Opening the screen also refreshes the viewer and ties this device's push channel to the
 * account.
 */
import { Credentials } from '@/core/user/Credentials';
import { PushChannel } from '@/core/user/PushChannel';
import { UserStore } from '@/core/user/UserStore';
import { alert } from '@/platform/alert';
import { analytics } from '@/platform/analytics';
import { notifications } from '@/platform/notifications';
import { useOnOpened } from '@/shared/navigation';
import { Page, Screen, ScreenHeader } from '@/shared/ui';
import { useSaveVaultConfiguration } from '../parts/preferences';
import { refreshViewer, useViewer } from '../parts/viewer';
import { type BooleanSetting, SettingColumns } from './SettingColumns';

const clear = 'Turn On';

/** If a flag is set, the user does not get the notification, even if the name of the flag does not begin with "stop". */
const DAILY: BooleanSetting = { label: 'Daily Reports', flag: 'stopDailyNotification', set: 'Turn Off', clear };
/**
 * These rows show for everyone. The daily report joins them on top only after more than 30 days
 * since signup: day 30 leaves it out, day 31 shows it, and an unknown age counts as 0.
 */
const OTHERS: BooleanSetting[] = [
  { label: 'Steps Achievement', flag: 'stopStepsGoalNotification', set: 'Turn off', clear },
  { label: 'Weekly Report', flag: 'stopWeeklyNotification', set: 'Turn Off', clear },
  { label: 'Monthly Report', flag: 'stopMonthlyNotification', set: 'Turn off', clear },
  { label: 'Likes & Comments', flag: 'socialNotification', set: 'Turn off', clear },
  { label: 'New Workouts', flag: 'workoutNotification', set: 'Turn off', clear },
  { label: 'New Places Found', flag: 'stopPlacesNotification', set: 'Turn off', clear },
];

/**
 * The viewer is read after the permission request has settled, because a logout may happen while
 * it is open. Nothing is bound without a viewer or while a user override is set.
 */
async function bindPushChannel(): Promise<void> {
  await notifications.requestPermission();
  const viewer = UserStore.getViewer();
  if (viewer && !Credentials.getUserOverride()) await PushChannel.associateUserId(viewer.id);
}

export default function NotificationSettingsScreen() {
  const viewer = useViewer();
  const vault = useSaveVaultConfiguration();
  // The binding is not awaited, so a failure is caught here and only logged; the settings stay
  // usable without it.
  useOnOpened(() => {
    refreshViewer();
    if (viewer?.username) analytics.logEvent('View_Vault');
    bindPushChannel().catch((error) => console.log('The push channel was not bound', error));
  });

  // A tap while a write of the vault configuration is pending, even one begun on another screen,
  // is not saved or queued: the user gets the alert and must tap again. After a logout only the
  // header remains.
  return (
    <Screen>
      <ScreenHeader title="NOTIFICATIONS" subtitle={vault.busy ? 'Updating...' : 'Customize your alerts'} />
      {viewer && (
        <Page padded bounces={false} contentContainerStyle={{ paddingTop: 20 }}>
          <SettingColumns
            headings={['YOU WILL GET:', 'NOT RECEIVING:']}
            rows={(viewer.daysSinceSignup ?? 0) > 30 ? [DAILY, ...OTHERS] : OTHERS}
            vault={viewer.vaultConfiguration}
            setColor="#c9343c"
            busy={vault.busy}
            onChange={(flags) => vault.change(flags, () => alert('Please wait, changes are still saving..'))}
          />
        </Page>
      )}
    </Screen>
  );
}
