import type { Permission, Permissions } from './types';

export type { Access, Permission } from './types';

const answers: Record<PermissionState, Permission> = { granted: 'granted', prompt: 'denied', denied: 'blocked' };

async function checkCamera(): Promise<Permission> {
  if (!navigator.mediaDevices) return 'unavailable';
  const { state } = await navigator.permissions.query({ name: 'camera' as PermissionName });
  return answers[state];
}

async function requestCamera(): Promise<Permission> {
  try {
    const stream = await navigator.mediaDevices.getUserMedia({ video: true });
    for (const track of stream.getTracks()) track.stop();
    return 'granted';
  } catch {
    return checkCamera();
  }
}

/** Photos are picked and saved one by one, which needs no permission. */
export const permissions: Permissions = {
  check: async (access) => (access === 'photo' ? 'granted' : checkCamera()),
  request: async (access) => (access === 'photo' ? 'granted' : requestCamera()),
};
