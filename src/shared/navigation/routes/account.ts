import type { Opened } from './opened';

export interface AccountRoutes {
  Account: Opened;
  AvatarUpload: Opened;
  Customize: Opened;
  DataReview: Opened & { userId: string };
  DNA: Opened;
  Feedback: Opened;
  NotificationSettings: Opened;
  Settings: Opened;
  Vuvid: Opened;
  ConnectBrowser: Opened & { service: string };
  Healthkit: Opened & { onlyFull: boolean; onlyQuick?: boolean; syncType?: string };
  Integrations: Opened;
  Service: Opened & { service: string };
  Setup: Opened;
  Sync: Opened;
  Tour: Opened;
}
