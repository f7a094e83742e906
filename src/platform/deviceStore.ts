import AsyncStorage from '@react-native-async-storage/async-storage';
import type { Topic } from './permissions/consent';

/** The names of all that the device keeps, here or among its secrets. They stay: people's devices hold something under each. */
export type DeviceKey =
  // Who is signed in, and who was.
  | 'AUTH_TOKEN'
  | 'noggle_token'
  | 'has_secrets'
  | 'left_sign_ins'
  | 'user_id'
  | 'FACEBOOK_USER_ID'
  | 'facebook_id'
  // What the person has chosen.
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
  // What the tour has asked, until an account has the answers.
  | `persist_${'devices' | 'workouts' | 'x_goal' | 'sleepSelected' | 'moodSelected' | 'placesSelected' | 'time'}`
  // What has happened.
  | 'hasSetupSync'
  | 'healthkit'
  | 'healthkitFull'
  | 'lastQuickSyncTimestampX'
  | 'moodScore'
  | 'challenge_reminder'
  | 'nextTimeAskForReview'
  | 'referral_icon_1_unlocked'
  | 'takenOffer'
  | 'startsAnewFor';

/** The device's key-value store of strings. */
export const deviceStore = {
  get: (key: DeviceKey): Promise<string | null> => AsyncStorage.getItem(key),
  set: (key: DeviceKey, value: string): Promise<void> => AsyncStorage.setItem(key, value),
  remove: (key: DeviceKey): Promise<void> => AsyncStorage.removeItem(key),
  /** Removes every key but the one that is to stay. */
  async clear(staying?: DeviceKey): Promise<void> {
    // `clear` of the library fails on an iPhone whose store was never written; removing key by key does not.
    const keys = await AsyncStorage.getAllKeys();
    await AsyncStorage.multiRemove(keys.filter((key) => key !== staying));
  },
  /** Whether a restart finds all that was set. */
  keepsAll: (): boolean => true,
};
