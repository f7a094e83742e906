import { PushChannel } from '@/core/user/PushChannel';
import { alert } from '@/platform/alert';
import { notifications } from '@/platform/notifications';
import { isIos } from '@/platform/os';
import type { GetDay } from '../openDay';

const WHY =
  'Quorvel can notify you when you have a new  report that needs review.\n\nThis will help keep you healthy and aware of all your latest data!';

/** Reminds of the question until it is answered, one way or the other. */
export async function askForNotifications(getDay: GetDay): Promise<void> {
  const { guest, timers, data } = getDay();
  if (!isIos || guest) return;
  const permission = await notifications.getPermission();
  if (permission !== 'undetermined' || timers.closed) return;

  const allow = async () => {
    await notifications.requestPermission();
    if (data.viewer?.id) await PushChannel.associateUserId(data.viewer.id);
  };
  alert('Get a reminder when your next report is ready?', WHY, [
    { text: 'Not Now' },
    { text: 'Allow', onPress: () => void allow().catch(() => {}) },
  ]);
}
