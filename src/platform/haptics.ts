import * as Device from 'expo-haptics';

/** Starts the feedback without waiting for its end. Ignores the error of a device that has no haptics. */
function start(feedback: () => Promise<void>): void {
  feedback().catch(() => {});
}

/** Three strengths of feedback, from a tick to a warning. */
export const Haptics = {
  l1: () => start(Device.selectionAsync),
  l2: () => start(() => Device.impactAsync(Device.ImpactFeedbackStyle.Medium)),
  l3: () => start(() => Device.notificationAsync(Device.NotificationFeedbackType.Warning)),
};
