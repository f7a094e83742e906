import type { Access, Permission, Permissions } from './types';

export type { Access, Permission } from './types';

interface Answer {
  granted: boolean;
  canAskAgain: boolean;
}

const services: Record<Access, () => Promise<Record<'check' | 'request', () => Promise<Answer>>>> = {
  async photo() {
    const { getPermissionsAsync, requestPermissionsAsync } = await import('expo-media-library');
    return {
      check: () => getPermissionsAsync(false, ['photo']),
      request: () => requestPermissionsAsync(false, ['photo']),
    };
  },
  async camera() {
    const { Camera } = await import('expo-camera');
    return { check: Camera.getCameraPermissionsAsync, request: Camera.requestCameraPermissionsAsync };
  },
};

function read({ granted, canAskAgain }: Answer): Permission {
  if (granted) return 'granted';
  return canAskAgain ? 'denied' : 'blocked';
}

export const permissions: Permissions = {
  check: async (access) => read(await (await services[access]()).check()),
  request: async (access) => read(await (await services[access]()).request()),
};
