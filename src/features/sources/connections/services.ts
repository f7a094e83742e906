/*
 * Describes the services that can be connected and finds their text, logo and account by key. The
 * table is built once as the module loads, so the platform and the settings it mentions are read
 * at that moment. Logo lookup builds on the entry lookup, while the account lookup works on the
 * accounts that the caller hands in. None of the functions changes anything, so components can
 * call them while rendering.
 */
import type { ConnectedAccount, ConnectedAccounts } from '@/core/accounts/records';
import { createLookupTable } from '@/core/text/tables/lookupTable';
import type { PictureName } from '@/pictures';
import { isIos } from '@/platform/os';
import { settings } from '@/settings';
import { CardLayoutHelpers } from '@/shared/cards';

/**
 * This key has capitals and a space, unlike the others. It is also compared elsewhere to choose
 * the logo's shape, so use the constant and don't spell the key out.
 */
export const SAMSUNG_HEALTH = 'Samsung Health';

/**
 * Every field is optional, since some entries have only a label and others only the texts of their
 * own page.
 */
interface Service {
  /** The service's name in the list of connections. */
  label?: string;
  /** The line under that name. */
  teaser?: string;
  /** Set if the logo has the same opacity whether the service is connected or not. */
  strength?: 'always full' | 'never full';
  /** The key of the logo, if it differs from the service's own key. */
  logo?: string;
  /**
   * If this is absent, `serviceOf` supplies a general sentence.
   */
  description?: string;
  /**
   * Shown in a box below the description; undefined means no box.
   */
  note?: string;
}

/**
 * The key "lastfm" has the label "Music", but it is not the key "music", which has no entry here
 * and is tied to Facebook in `accountOf`. "moves", "runkeeper", "instagram" and "foursquare" have
 * no label, only texts for their page.
 */
const SERVICES = createLookupTable<Service>({
  strava: {
    label: 'Strava',
    teaser: 'Running & cycling',
    description:
      'Strava can sync outdoor running & cycling workouts with GPS data to see maps in your workouts. They must be set to "Public" in order to sync. Other workout types like Indoor Cycling or Boxing from Strava are not synced, and can be loaded through Apple Health instead.',
    note: isIos
      ? undefined
      : 'If you use Google Login to log in to your Strava account, it may be blocked on mobile due to security policies. In that case, please connect it on the Quorvel website instead.',
  },
  rescuetime: { label: 'RescueTime', teaser: 'Track computer\u00a0time', strength: 'never full' },
  fitbit: {
    label: 'Fitbit',
    strength: 'never full',
    description:
      'Sync your steps, sleep and heart rate from your Fitbit device automatically each day. Weight & bodyfat is also loaded from the Fitbit wifi scale. Please note that napping is not supported with this integration and only one sleep is synced per day.',
  },
  garmin: {
    label: 'Garmin',
    strength: 'always full',
    description:
      'Loads your heart rate and steps automatically from Garmin Connect. For getting detailed running and cycling workouts, connect Garmin to Strava or Apple Health. For syncing sleep and other metrics, we recommend connecting Garmin to Apple Health.',
  },
  google: {
    label: 'Google',
    description: 'Sync your steps from Google Fit. Steps will update a few times a day automatically.',
  },
  oura: {
    label: 'Oura',
    description:
      'Sync sleep and HRV data directly from Oura ring. The sync can take 1-2 hours to show the latest info.',
  },
  withings: { label: 'Withings', description: 'Track your weight & bodyfat from the Withings/Nokia wifi scales' },
  lastfm: { label: 'Music', description: 'Track your music from many different apps, including Spotify or iTunes!' },
  twitter: { label: 'Twitter', description: 'Connect your Twitter account to load  your\u00a0photos.' },
  '23andme': { label: '23&me' },
  [SAMSUNG_HEALTH]: {
    logo: 'samsung',
    description: 'We use Samsung Health to track just steps\u00a0& exercise. Other private health stats are not synced',
  },
  moves: {
    description: `Moves has been shut down and is no longer operational. To get more than a few days of your history, you will need to use their export tool and then bring it to Quorvel at ${settings.movesImportSite}`,
  },
  runkeeper: {
    description: 'RunKeeper is an alternative to Strava for tracking your running & cycling',
    note: `Please note: the RunKeeper integration may have delays in showing your latest data. If you have trouble connecting, please contact ${settings.runkeeperSupportEmail}, try again later, or try using Strava.`,
  },
  instagram: { description: 'Connect your Instagram account to load your\u00a0photos.' },
  foursquare: {
    description:
      'Connect Foursquare to load your Swarm checkin history. If you are also using Places, that data will be used instead for better details and travel history.',
  },
});

/**
 * The entry is spread after the general description and so overrides it: "garmin" gets its own
 * text, while "rescuetime" and "23andme" keep the general one. An unknown key spreads undefined,
 * which adds nothing. Leave a missing description out of the table, because a property set to
 * undefined would erase the fallback.
 */
export const serviceOf = (key: string): Service => ({
  description: 'This integration adds more data to your account.',
  ...SERVICES.get(key),
});

/**
 * "Samsung Health" is looked up as "samsung", and a key without a `logo`, such as "strava", as
 * itself. Callers must be ready for undefined.
 */
export const logoOf = (key: string): PictureName | undefined =>
  CardLayoutHelpers.getLogoImageSource(serviceOf(key).logo ?? key);

/** Music has no account of its own: it is an additional permission of the Facebook account. */
export function accountOf(accounts: ConnectedAccounts | null, key: string): ConnectedAccount | undefined {
  // Null accounts give undefined here and below, which looks the same to the caller as a service
  // without an account.
  const facebook = accounts?.facebook;
  // The Facebook account must be valid as well as have the permission. A missing scope counts as
  // not having it.
  const hasMusic = facebook?.state === 'valid' && facebook.scope?.includes('user_actions.music');
  // With the scope "email,user_actions.music", the key "music" returns the Facebook account. With
  // "email" it falls through to an entry called "music", as any other key does to its own.
  return key === 'music' && hasMusic ? facebook : accounts?.[key];
}
