import { consent } from './consent';
import type { Access, Permission, Permissions } from './types';

export type { Access, Permission } from './types';

const answers: Record<PermissionState, Permission> = { granted: 'granted', prompt: 'denied', denied: 'blocked' };

async function checkCamera(): Promise<Permission> {
  if (!navigator.mediaDevices) return 'unavailable';
  // Not every browser can tell before it has asked the user.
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
  // Photos are picked and saved one by one, which needs no permission.
  if (access === 'photo') return 'granted';
  if (access === 'camera') return checkCamera();
  if (access === 'location' && (await consent.given('backgroundLocation'))) return 'granted';
  const allowed = await consent.given(access);
  if (allowed === undefined) return 'denied';
  return allowed ? 'granted' : 'blocked';
}

export const permissions: Permissions = {
  check,
  async request(access) {
    if (access === 'camera') return requestCamera();
    if (access !== 'photo' && (await check(access)) === 'denied') await consent.ask(access);
    return check(access);
  },
  // A page has no settings to open. So everything that was refused is asked again, because there would be no other way to
  // allow it.
  openSettings: consent.reconsider,
};
