/*
 * Checks a permission first and requests it only if the check leaves it open, then reduces the
 * answer to a boolean. The two functions differ when a permission is unavailable: no camera means
 * false, while the microphone counts as allowed.
 */
import { alert } from '@/platform/alert';
import { permissions } from '@/platform/permissions';

export async function askForCameraPermission(): Promise<boolean> {
  const checked = await permissions.check('camera');
  if (checked === 'unavailable') alert('Camera functionality is not possible on this device');
  // An unavailable camera returns false here, without a request that couldn't succeed.
  if (checked === 'unavailable' || checked === 'granted') return checked === 'granted';
  const answer = await permissions.request('camera');
  if (answer === 'unavailable') alert('This feature is unavailable on this device');
  return answer === 'granted';
}

/** Platforms without this permission always allow recording. */
export async function askForMicrophonePermission(): Promise<boolean> {
  const checked = await permissions.check('microphone');
  if (checked === 'unavailable' || checked === 'granted') return true;
  // A denied check still leads to a request, so the user can change their mind.
  const answer = await permissions.request('microphone');
  if (answer === 'unavailable') alert('This functionality is not possible on this device');
  return answer === 'granted';
}

export const tellNotReady = () =>
  alert('Camera not ready', 'Please try again, or take the photo on your phone and upload it later.');
