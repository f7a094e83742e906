import { settings } from '@/settings';
import type { Viewer } from './records';

/** Stands in for the viewer where a screen is shown as an example. */
export const demoViewer: Viewer = {
  id: settings.demo.userId,
  username: settings.demo.username,
  name: `${settings.mediaHost}images/account/avatar.png`,
  timezone: -4,
  tags: ['invited', 'places', 'hscore'],
  ageYear: 30,
  ageRemainder: 81184924,
  gender: 'male',
  daysSinceSignup: 30,
};
