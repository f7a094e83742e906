/**
 * "photo" is the photo library. "location" applies while the app is open, "backgroundLocation" at all times. On Android,
 * users may allow only their approximate location: that is enough for "backgroundLocation", but not for "location".
 */
export type Access = 'photo' | 'camera' | 'microphone' | 'location' | 'backgroundLocation' | 'motion';

/**
 * - "denied": the app can ask the user, again or for the first time.
 * - "blocked": the user can only change it in the device's settings. Android also reports this after a dialog that was closed
 *   without an answer, and then the app can ask again.
 * - "restricted": the device has no sensor for "motion".
 * - "unavailable": the app can't ask at all.
 */
export type Permission = 'granted' | 'denied' | 'blocked' | 'restricted' | 'unavailable';

/** What the user allows the app to use. */
export interface Permissions {
  check(access: Access): Promise<Permission>;
  /** Asks the user for the permission, if the device still lets the app do so. */
  request(access: Access): Promise<Permission>;
  /**
   * Opens the app's page in the device's settings, and resolves to false if there is none. Check the permission again
   * afterwards.
   */
  openSettings(): Promise<boolean>;
}
