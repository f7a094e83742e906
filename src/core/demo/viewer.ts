import { DateTime } from '@/core/time';
import type { Viewer } from '@/core/user/records';
import { UserActions } from '@/core/user/UserActions';
import { settings } from '@/settings';

// Every build loads this file at every start, so it must not import the rest of the demo data.

/** Milliseconds. A response must never arrive synchronously, because the caller may still be inside a dispatch. */
export const RESPONSE_DELAY = 24;

/** The signed-in user of a demo build. */
export const viewer: Viewer = {
  id: settings.demo.userId,
  username: settings.demo.username,
  email: '',
  visibility: 'friends',
  gender: 'male',
  firstName: 'Sam',
  lastName: 'Rivers',
  name: 'Sam Rivers',
  timezone: -4,
  photoUrl: '',
  createdTime: DateTime.at(Date.UTC(2019, 8, 24, 3, 23, 14, 291)),
  sendEmail: true,
  stepsService: 'healthkit',
  verified: false,
  displayPreferences: { units: 'imperial' },
  vaultConfiguration: {},
  blurredBackground: `${settings.mediaHost}images/backgrounds/1.jpg`,
};

export function fetchDemoViewer(): void {
  setTimeout(() => UserActions.receiveViewer(viewer), RESPONSE_DELAY);
}
