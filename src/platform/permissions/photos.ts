import type { Permission } from './types';

/**
 * Whether photos may be picked and saved. Expo Go on Android can't ask for access to the photo library, but neither the
 * system's photo picker nor saving needs it. Only listing the library requires "granted".
 */
export const canPickPhotos = (answer: Permission): boolean => answer === 'granted' || answer === 'unavailable';
