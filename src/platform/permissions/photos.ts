import type { Permission } from './types';

/**
 * Whether photos may be picked and saved. Expo Go on Android cannot even ask for the photo library, but the system's
 * own picker needs no right, nor does saving: only a list of the library takes "granted".
 */
export const canPickPhotos = (answer: Permission): boolean => answer === 'granted' || answer === 'unavailable';
