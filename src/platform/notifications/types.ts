export interface LocalNotificationRequest {
  /** Scheduling again under the same one replaces what is pending. */
  identifier: string;
  /** UTC, to the second. */
  date: string;
  title: string;
  body: string;
  sound: boolean;
  /** The in-app link that a tap opens. */
  uri: string;
  /** Every day at the time of `date`, from the next time that the clock shows it. */
  repeatsDaily?: boolean;
}

export interface LocalNotifications {
  scheduleNotification(request: LocalNotificationRequest): void;
  cancelNotification(identifier: string): void;
  cancelAll(): void;
}

/** "denied" can only be changed in the settings. */
export type NotificationPermission = 'granted' | 'denied' | 'undetermined';

export interface NotificationService {
  getPermission(): Promise<NotificationPermission>;
  /** Asks the person where the system still lets the app ask. */
  requestPermission(): Promise<NotificationPermission>;
  /** Tells the link of each notification that is tapped; gives back the way to stop listening. */
  onOpened(listener: (uri: string | undefined) => void): () => void;
  /** The notification that launched the app, if one did. */
  getLaunching(): Promise<{ uri?: string } | undefined>;
}
