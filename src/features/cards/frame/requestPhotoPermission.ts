import { permissions } from '@/platform/permissions';
import { canPickPhotos } from '@/platform/permissions/photos';

/**
 * Resolves to whether photos may be picked and saved. Requests the permission whenever it is missing, even if it seems to
 * be blocked: Android reports a dialog that was closed without an answer like a final refusal, but still shows it again.
 */
export const requestPhotoPermission = async (): Promise<boolean> =>
  canPickPhotos(await permissions.check('photo')) || (await permissions.request('photo')) === 'granted';
