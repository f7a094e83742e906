import { permissions } from '@/platform/permissions';
import { canPickPhotos } from '@/platform/permissions/photos';

/**
 * Resolves to whether photos may be picked and saved. Requests a missing permission even if it seems to be blocked. On
 * Android, that may only mean that the user has closed the dialog without an answer.
 */
export const requestPhotoPermission = async (): Promise<boolean> =>
  canPickPhotos(await permissions.check('photo')) || (await permissions.request('photo')) === 'granted';
