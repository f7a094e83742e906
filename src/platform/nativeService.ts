import { NativeModules } from 'react-native';
import { inBrowser } from './os';

/** What a call fails with where this build lacks the service behind it. Its message can be shown as it is. */
export class NotAvailableError extends Error {
  constructor(what: string) {
    super(`${what} is not available in this version of the app.`);
  }
}

/**
 * One of the app's own native services, by the name of its module. Where there is none, the stand-in answers in
 * browsers and development builds. It never does in a release on a phone: nobody may be told that something was
 * sent or tracked when it was not.
 */
export function findService<Service>(name: string, standIn: Service): Service | undefined {
  const native: Service | undefined = inBrowser ? undefined : NativeModules[name];
  return native ?? (inBrowser || __DEV__ ? standIn : undefined);
}

/** For an async call, which then fails with `NotAvailable`. */
export function requireService<Service>(service: Service | undefined, what: string): Service {
  if (!service) throw new NotAvailableError(what);
  return service;
}
