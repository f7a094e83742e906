/** "photo" is the photo library; "location" holds while the app is open, "backgroundLocation" at all times. */
export type Access = 'photo' | 'camera' | 'microphone' | 'location' | 'backgroundLocation' | 'motion';

/**
 * "denied" can be asked for, again or for the first time; "blocked" only be changed in the device's settings.
 * "restricted" is the answer for motion on a device without the sensor.
 */
export type Permission = 'granted' | 'denied' | 'blocked' | 'restricted' | 'unavailable';

/** What the person lets the app use. */
export interface Permissions {
  check(access: Access): Promise<Permission>;
  /** Asks the person, where the device still lets the app ask. */
  request(access: Access): Promise<Permission>;
  /** Opens the app's page in the device's settings; false where there is none. Check again afterwards. */
  openSettings(): Promise<boolean>;
}
