import { deviceStore } from '../deviceStore';
import type { SecureStore } from './types';

/** Browsers have no secure storage: secrets are stored with the other keys. */
export const secureStore: SecureStore = deviceStore;
