import { permissions } from '@/platform/permissions';
import { canPickPhotos } from '@/platform/permissions/photos';

/** "refused": the person has just said no. "blocked": only the device's settings can change it. */
export async function askForPhotos(): Promise<'granted' | 'refused' | 'blocked'> {
  const held = await permissions.check('photo');
  if (canPickPhotos(held)) return 'granted';
  if (held !== 'denied') return 'blocked';
  return (await permissions.request('photo')) === 'granted' ? 'granted' : 'refused';
}
