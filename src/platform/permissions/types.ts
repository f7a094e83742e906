/** "photo" is the photo library. */
export type Access = 'photo' | 'camera';

/** "denied" can be asked for again, "blocked" only be changed in the device's settings. */
export type Permission = 'granted' | 'denied' | 'blocked' | 'unavailable';

/** What the person lets the app use. */
export interface Permissions {
  check(access: Access): Promise<Permission>;
  /** Asks the person, where the device still lets the app ask. */
  request(access: Access): Promise<Permission>;
}
