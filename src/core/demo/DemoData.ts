import type { VisitsListState } from '@/core/places/summaries';
import { DateTime } from '@/core/time';
import type { Viewer } from '@/core/user/records';
import { settings } from '@/settings';

const viewer: Viewer = {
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
  stepsService: 'healthkit',
  verified: false,
  displayPreferences: { units: 'imperial' },
  vaultConfiguration: {},
  blurredBackground: `${settings.mediaHost}images/backgrounds/1.jpg`,
};

const places: VisitsListState = { fetched: true, homeHours: 0, places: [], travels: [], unidentified: 0, items: [] };

/** The canned data that a demo build shows in place of the back end's. */
export const DemoData = { viewer, places };
