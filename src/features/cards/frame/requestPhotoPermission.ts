import { permissions } from '@/platform/permissions';
import { canPickPhotos } from '@/platform/permissions/photos';

/** "refused": the user has just denied access. "blocked": access can only be allowed in the device's settings. */
export async function requestPhotoPermission(): Promise<'granted' | 'refused' | 'blocked'> {
  const held = await permissions.check('photo');
  if (canPickPhotos(held)) return 'granted';
  if (held !== 'denied') return 'blocked';
  return (await permissions.request('photo')) === 'granted' ? 'granted' : 'refused';
}
