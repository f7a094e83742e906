import type { Permission } from './types';

/**
 * Whether photos may be picked and saved. In Expo Go on Android, the answer is "unavailable", because the app can't ask for
 * access to the photo library. Picking and saving photos work there without this access. Only listing the library requires
 * "granted".
 */
export const canPickPhotos = (answer: Permission): boolean => answer === 'granted' || answer === 'unavailable';
