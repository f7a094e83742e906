import { simulatedPermissions } from './simulatedPermissions';
import type { Access, Permission, Permissions } from './types';

export type { Access, Permission } from './types';

const answers: Record<PermissionState, Permission> = { granted: 'granted', prompt: 'denied', denied: 'blocked' };

async function checkCamera(): Promise<Permission> {
  if (!navigator.mediaDevices) return 'unavailable';
  // Not every browser tells whether the camera is allowed. The app then has to ask the user.
  const status = await navigator.permissions.query({ name: 'camera' }).catch(() => undefined);
  return answers[status?.state ?? 'prompt'];
}

async function requestCamera(): Promise<Permission> {
  try {
    const stream = await navigator.mediaDevices.getUserMedia({ video: true });
    for (const track of stream.getTracks()) track.stop();
    return 'granted';
  } catch (error) {
    return error instanceof DOMException && error.name === 'NotAllowedError' ? checkCamera() : 'unavailable';
  }
}

async function check(access: Access): Promise<Permission> {
  // A page needs no permission for photos: the user picks and saves each of them.
  if (access === 'photo') return 'granted';
  if (access === 'camera') return checkCamera();
  if (access === 'location' && (await simulatedPermissions.given('backgroundLocation'))) return 'granted';
  const allowed = await simulatedPermissions.given(access);
  if (allowed === undefined) return 'denied';
  return allowed ? 'granted' : 'blocked';
}

export const permissions: Permissions = {
  check,
  async request(access) {
    if (access === 'camera') return requestCamera();
    if (access !== 'photo' && (await check(access)) === 'denied') await simulatedPermissions.ask(access);
    return check(access);
  },
  // A page has no settings in which the user could change an answer. So this asks again for everything that was refused.
  openSettings: simulatedPermissions.reconsider,
};
