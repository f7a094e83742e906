/*
 * Maps the account route names to functions that import a screen's module when called, so no
 * screen's code is loaded along with this table. Callers open a route by its key, as in
 * `navigate('AvatarUpload')`.
 */
import { defineRoutes } from '@/shared/navigation';

export const accountRoutes = defineRoutes({
  Account: { screen: () => import('./hub/AccountScreen') },
  Settings: { screen: () => import('./settings/SettingsScreen') },
  Customize: { screen: () => import('./customize/CustomizeScreen') },
  NotificationSettings: { screen: () => import('./privacy/NotificationSettingsScreen') },
  Vuvid: { screen: () => import('./privacy/VaultScreen') },
  DNA: { screen: () => import('./privacy/DnaScreen') },
  AvatarUpload: { screen: () => import('./AvatarUploadScreen') },
  DataReview: { screen: () => import('./review/DataReviewScreen') },
  Feedback: { screen: () => import('./FeedbackScreen') },
});
