import { NativeModules } from 'react-native';
import { inBrowser } from './os';

/** Thrown when this build lacks the native service that a call needs. Its message can be shown to the user. */
export class NotAvailableError extends Error {
  constructor(what: string) {
    super(`${what} is not available in this version of the app.`);
  }
}

/**
 * Returns one of the app's own native modules. Without it, browsers and development builds get the stand-in. A release
 * build on a phone never does: the app must not report that something was sent or tracked when it was not.
 */
export function findService<Service>(name: string, standIn: Service): Service | undefined {
  const native: Service | undefined = inBrowser ? undefined : NativeModules[name];
  return native ?? (inBrowser || __DEV__ ? standIn : undefined);
}

/** To be called in an async function, which then rejects with `NotAvailableError`. */
export function requireService<Service>(service: Service | undefined, what: string): Service {
  if (!service) throw new NotAvailableError(what);
  return service;
}
