import { useCallback, useEffect, useState } from 'react';
import { PushChannel } from '@/core/user/PushChannel';
import { UserStore } from '@/core/user/UserStore';
import { alert } from '@/platform/alert';
import { appState } from '@/platform/appState';
import { type NotificationPermission, notifications } from '@/platform/notifications';
import { isIos } from '@/platform/os';
import { permissions } from '@/platform/permissions';
import { push } from '@/platform/push';

const CHECK_AFTER = 9000;

/** The demo shows another user's feed, but the notifications of this device belong to the signed-in user. */
const isSignedIn = (userId: string) => UserStore.getViewer()?.id === userId;

/**
 * Resolves to whether this device will now receive the user's notifications. A failure is only logged, because the user
 * could do nothing about it.
 */
async function registerNotifications(userId: string): Promise<boolean> {
  try {
    if (isIos) await push.triggerNotifications();
    if (isSignedIn(userId)) await PushChannel.associateUserId(userId);
    return true;
  } catch (error) {
    console.log('Could not register for notifications', error);
    return false;
  }
}

/** Registers this device for the user's notifications. The permission is checked only on iOS, and undefined elsewhere. */
export function useNotifications(userId: string) {
  const [permission, setPermission] = useState<NotificationPermission>();

  const checkNotificationsEnabled = useCallback(
    async (userInitiated: boolean) => {
      if (!isSignedIn(userId)) return;
      if (!isIos) return void registerNotifications(userId);
      const status = await (userInitiated ? notifications.requestPermission() : notifications.getPermission());
      setPermission(status);
      if (status !== 'granted') console.log('Notifications are off', status);
      if (status === 'denied')
        return userInitiated ? explainSettings(() => checkNotificationsEnabled(false)) : undefined;
      if (status !== 'granted' && !userInitiated) return;
      const registered = await registerNotifications(userId);
      if (registered && userInitiated && status === 'granted')
        alert(
          'You’re all set!',
          'Your notifications are now active. We will let you know when you have a new report available in the app, and any other important health alerts!',
        );
    },
    [userId],
  );

  useEffect(() => {
    const timer = setTimeout(() => checkNotificationsEnabled(false), CHECK_AFTER);
    return () => clearTimeout(timer);
  }, [checkNotificationsEnabled]);

  // Once notifications are denied, the user can allow them only in the system's settings, which send no event to the app.
  // So the permission is checked whenever the app becomes active.
  useEffect(() => {
    if (permission !== 'denied') return;
    return appState.listen((state) => {
      if (state === 'active') checkNotificationsEnabled(false);
    });
  }, [permission, checkNotificationsEnabled]);

  const handleNotificationsPermissionPress = useCallback(
    () => checkNotificationsEnabled(true),
    [checkNotificationsEnabled],
  );
  return { permission, handleNotificationsPermissionPress };
}

function explainSettings(afterwards: () => void): void {
  alert(
    'Turn notifications on in your settings',
    [
      'Notifications are not enabled yet, which means we won’t be able to alert you when there are important messages or alerts.',
      'Don’t worry, you can easily fix this.',
      'In Settings for Quorvel, set “Notifications” to “Allow Notifications.”',
    ].join('\n\n'),
    [{ text: 'Go to Settings', onPress: () => permissions.openSettings().then(afterwards) }],
  );
}
