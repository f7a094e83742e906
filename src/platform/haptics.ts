import * as Device from 'expo-haptics';

/** Doesn't wait for the feedback, and ignores the error of a device that has none. */
function start(feedback: () => Promise<void>): void {
  feedback().catch(() => {});
}

/** Three strengths of feedback, from a tick to a warning. */
export const Haptics = {
  l1: () => start(Device.selectionAsync),
  l2: () => start(() => Device.impactAsync(Device.ImpactFeedbackStyle.Medium)),
  l3: () => start(() => Device.notificationAsync(Device.NotificationFeedbackType.Warning)),
};
