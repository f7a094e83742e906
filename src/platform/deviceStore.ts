import AsyncStorage from '@react-native-async-storage/async-storage';
import type { Topic } from './permissions/simulatedPermissions';

/**
 * All keys of the device's storage, including those of the secure store. Never rename a key: devices of users have values
 * stored under it.
 */
export type DeviceKey =
  // The signed-in user, and users who were signed in before.
  | 'AUTH_TOKEN'
  | 'noggle_token'
  | 'has_secrets'
  | 'left_sign_ins'
  | 'user_id'
  | 'FACEBOOK_USER_ID'
  | 'facebook_id'
  // The user's settings.
  | 'appColor'
  | 'appIcon'
  | 'appIconAddress'
  | 'landingTab'
  | 'hideCoach'
  | 'hidePlaces'
  | 'hideScore'
  | 'mapcolor'
  | 'default_travel_type'
  | 'show_places_debug_notifications'
  | 'places.enabled'
  | 'places.mode'
  | 'places.radius'
  | `consent.${Topic}`
  // The answers given in the tour, until they are stored in an account.
  | `persist_${'devices' | 'workouts' | 'x_goal' | 'sleepSelected' | 'moodSelected' | 'placesSelected' | 'time'}`
  // What the user or the app has done on this device.
  | 'hasSetupSync'
  | 'healthkit'
  | 'healthkitFull'
  | 'lastQuickSyncTimestampX'
  | 'moodScore'
  | 'challenge_reminder'
  | 'nextTimeAskForReview'
  | 'referral_icon_1_unlocked'
  | 'takenOffer'
  | 'drafts'
  | 'startsAnewFor';

/** The device's key-value store of strings. */
export const deviceStore = {
  get: (key: DeviceKey): Promise<string | null> => AsyncStorage.getItem(key),
  set: (key: DeviceKey, value: string): Promise<void> => AsyncStorage.setItem(key, value),
  remove: (key: DeviceKey): Promise<void> => AsyncStorage.removeItem(key),
  /** Removes all values, except the one under the key `staying`. */
  async clear(staying?: DeviceKey): Promise<void> {
    // On iOS, the library's `clear` fails if nothing was ever stored. So the keys are removed one by one.
    const keys = await AsyncStorage.getAllKeys();
    await AsyncStorage.multiRemove(keys.filter((key) => key !== staying));
  },
  /** Whether all stored values survive a restart of the app. */
  keepsAll: (): boolean => true,
};
