import { permissions } from '@/platform/permissions';

/** "refused": the person has just said no. "blocked": only the device's settings can change it. */
export async function askForPhotos(): Promise<'granted' | 'refused' | 'blocked'> {
  const held = await permissions.check('photo');
  if (held === 'granted') return 'granted';
  if (held !== 'denied') return 'blocked';
  return (await permissions.request('photo')) === 'granted' ? 'granted' : 'refused';
}
