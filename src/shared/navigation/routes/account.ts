/*
 * Declares the parameters of the account, settings and integration routes, most of which take just
 * the common ones.
 */
import type { CommonParams } from './commonParams';

export interface AccountRoutes {
  Account: CommonParams;
  AvatarUpload: CommonParams;
  Customize: CommonParams;
  DataReview: CommonParams & { userId: string };
  DNA: CommonParams;
  Feedback: CommonParams;
  NotificationSettings: CommonParams;
  Settings: CommonParams;
  Vuvid: CommonParams;
  ConnectBrowser: CommonParams & { service: string };
  /**
   * `onlyFull` is required, so callers must decide on it explicitly, while `onlyQuick` may be left
   * out.
   */
  Healthkit: CommonParams & { onlyFull: boolean; onlyQuick?: boolean; syncType?: string };
  Integrations: CommonParams;
  Service: CommonParams & { service: string };
  Setup: CommonParams;
  Sync: CommonParams;
  Tour: CommonParams;
}
