import { DateTime } from '@/core/time';
import type { Viewer } from '@/core/user/records';
import { UserActions } from '@/core/user/UserActions';
import { settings } from '@/settings';

// This file is read at every start of every build: it must not import the other canned sets.

/** Never at once: whoever asks may still be inside a dispatch. */
export const RESPONSE_DELAY = 24;

/** Who is signed in in a demo build. */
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
