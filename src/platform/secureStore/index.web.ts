import { deviceStore } from '../deviceStore';
import type { SecureStore } from './types';

/** A browser has no store for secrets: they lie where the other keys are. */
export const secureStore: SecureStore = deviceStore;
