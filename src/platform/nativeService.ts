import { NativeModules } from 'react-native';
import { inBrowser } from './os';

/** Thrown when this build of the app has no native module for a call. Its message can be shown to the user. */
export class NotAvailableError extends Error {
  constructor(what: string) {
    super(`${what} is not available in this version of the app.`);
  }
}

/**
 * Returns one of the app's own native modules. If there is none, browsers and development builds get `standIn`, which
 * simulates it. A release build on a phone gets undefined: the app must not report that something was sent or tracked when
 * it was not.
 */
export function findService<Service>(name: string, standIn: Service): Service | undefined {
  const native: Service | undefined = inBrowser ? undefined : NativeModules[name];
  return native ?? (inBrowser || __DEV__ ? standIn : undefined);
}

/**
 * Returns the service, or throws a `NotAvailableError` if there is none. Call this in an async function, so that its
 * promise rejects.
 */
export function requireService<Service>(service: Service | undefined, what: string): Service {
  if (!service) throw new NotAvailableError(what);
  return service;
}
