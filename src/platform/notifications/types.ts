export interface LocalNotificationRequest {
  /** Scheduling another notification with the same identifier replaces the earlier one. */
  identifier: string;
  /** ISO 8601 in UTC, to the second. */
  date: string;
  title: string;
  body: string;
  sound: boolean;
  /** The in-app link that a tap opens. */
  uri: string;
  /**
   * Repeats the notification every day at the time of day of `date`. The first one is shown when this time is next reached.
   */
  repeatsDaily?: boolean;
}

export interface LocalNotifications {
  scheduleNotification(request: LocalNotificationRequest): void;
  cancelNotification(identifier: string): void;
  cancelAll(): void;
}

/** After "denied", the user can only allow notifications in the device's settings. */
export type NotificationPermission = 'granted' | 'denied' | 'undetermined';

export interface NotificationService {
  getPermission(): Promise<NotificationPermission>;
  /** Asks the user for the permission, if the system still lets the app do so. */
  requestPermission(): Promise<NotificationPermission>;
  /** Calls the listener with the link of each notification that is tapped. Returns an unsubscribe function. */
  onOpened(listener: (uri: string | undefined) => void): () => void;
  /** Resolves to the notification that launched the app, if there is one. */
  getLaunching(): Promise<{ uri?: string } | undefined>;
}
