/*
 * Gives the app one object for talking to the Samsung Health service. The service is looked up
 * once, when the module loads, together with a simulation that answers from the simulated
 * permissions. Each call then goes through `samsung()`, which requires the service at that moment,
 * so importing the module works even where there is none.
 */
import { findService, requireService } from '../nativeService';
import { simulatedPermissions } from '../permissions/simulatedPermissions';

export type ConnectionStatus =
  | 'SUCCESS'
  | 'NO_PERMISSIONS'
  | 'PLATFORM_NOT_INSTALLED'
  | 'PLATFORM_DISABLED'
  | 'PLATFORM_SIGNATURE_FAILURE'
  | 'OLD_VERSION_PLATFORM'
  | 'OLD_VERSION_SDK'
  | 'USER_AGREEMENT_NEEDED'
  | 'USER_PASSWORD_NEEDED'
  | 'USER_PASSWORD_POPUP'
  | 'UNKNOWN';

interface Service {
  getStatus(): Promise<ConnectionStatus>;
  /** Asks the user for the permissions. */
  authorize(): Promise<ConnectionStatus>;
  installApp(): Promise<void>;
  runApp(): Promise<void>;
  enableApp(): Promise<void>;
  /** Lets the user update this app, not Samsung Health. */
  updateApp(): Promise<void>;
}

/**
 * The simulation knows just these two results. An undefined answer counts as not allowed.
 */
const statusFor = (allowed?: boolean): ConnectionStatus => (allowed ? 'SUCCESS' : 'NO_PERMISSIONS');
const nothingToDo = async () => {};

const service = findService<Service>('SamsungHealth', {
  getStatus: async () => statusFor(await simulatedPermissions.given('health')),
  authorize: async () => statusFor(await simulatedPermissions.ask('health')),
  installApp: nothingToDo,
  runApp: nothingToDo,
  enableApp: nothingToDo,
  updateApp: nothingToDo,
});

const samsung = () => requireService(service, 'Samsung Health');

/** If `available` is false, every call rejects. */
export const SamsungHealth: Service & { available: boolean } = {
  available: !!service,
  // These wrappers are `async` so that an error thrown by `samsung()` reaches the caller as a
  // rejected promise, like an error of the service itself.
  getStatus: async () => samsung().getStatus(),
  authorize: async () => samsung().authorize(),
  installApp: async () => samsung().installApp(),
  runApp: async () => samsung().runApp(),
  enableApp: async () => samsung().enableApp(),
  updateApp: async () => samsung().updateApp(),
};
