import type { LocationPermissionResponse } from 'expo-location';
import { Linking } from 'react-native';
import type { Access, Permission, Permissions } from './types';

export type { Access, Permission } from './types';

interface Answer {
  granted: boolean;
  canAskAgain: boolean;
}

type Service = Record<'check' | 'request', () => Promise<Answer>>;

/** Loads the module that handles each permission. Resolves to undefined if the device has no sensor for it. */
const services: Record<Access, () => Promise<Service | undefined>> = {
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
  async microphone() {
    const { Camera } = await import('expo-camera');
    return { check: Camera.getMicrophonePermissionsAsync, request: Camera.requestMicrophonePermissionsAsync };
  },
  async location() {
    const Location = await import('expo-location');
    const requirePrecise = (answer: LocationPermissionResponse) =>
      answer.android?.accuracy === 'coarse' ? { ...answer, granted: false } : answer;
    return {
      check: () => Location.getForegroundPermissionsAsync().then(requirePrecise),
      request: () => Location.requestForegroundPermissionsAsync().then(requirePrecise),
    };
  },
  async backgroundLocation() {
    const Location = await import('expo-location');
    return {
      check: Location.getBackgroundPermissionsAsync,
      // Phones offer the location "always" only to an app that may already use it while the app is open. So this asks for
      // that permission first.
      async request() {
        const whileOpen = await Location.requestForegroundPermissionsAsync();
        return whileOpen.granted ? Location.requestBackgroundPermissionsAsync() : whileOpen;
      },
    };
  },
  async motion() {
    const { Pedometer } = await import('expo-sensors');
    if (!(await Pedometer.isAvailableAsync())) return undefined;
    return { check: Pedometer.getPermissionsAsync, request: Pedometer.requestPermissionsAsync };
  },
};

async function answerOf(access: Access, question: keyof Service): Promise<Permission> {
  try {
    const service = await services[access]();
    if (!service) return 'restricted';
    const { granted, canAskAgain } = await service[question]();
    if (granted) return 'granted';
    return canAskAgain ? 'denied' : 'blocked';
  } catch (error) {
    // Expo Go rejects calls about permissions that it has not declared itself.
    console.log('Permission cannot be asked for:', access, error);
    return 'unavailable';
  }
}

export const permissions: Permissions = {
  check: (access) => answerOf(access, 'check'),
  request: (access) => answerOf(access, 'request'),
  async openSettings() {
    try {
      await Linking.openSettings();
      return true;
    } catch {
      return false;
    }
  },
};
