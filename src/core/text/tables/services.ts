/*
 * Names the service that data came from. `sleepSource` settles two special cases for nights and
 * leaves the others to `serviceName`, which falls back to the key in title case.
 */
import type { Night } from '@/core/sleep/records';
import { titleCase } from '../words';
import { createLookupTable, type LookupKey } from './lookupTable';

/**
 * Shared by three keys, so the app's name is written once.
 */
const OWN = { short: 'Quorvel' };

const SERVICES = createLookupTable<{ short: string; long?: string }>({
  x: OWN,
  user: OWN,
  manual: OWN,
  rescuetime: { short: 'RescueTime' },
  foursquare: { short: 'Swarm' },
  samsung: { short: 'Samsung Health' },
  healthkit: { short: 'Health', long: 'Apple Health' },
  runkeeper: { short: 'RunKeeper' },
  movesjson: { short: 'Moves import' },
  oura: { short: 'Oura', long: 'Oura ring' },
});

export function serviceName(service: LookupKey, long?: boolean): string {
  const names = SERVICES.get(service);
  // The long form is optional: "oura" gives "Oura ring", but "samsung" gives its short name in
  // both cases.
  return (long && names?.long) || names?.short || titleCase(service);
}

/** Returns the source of a night's data. For Apple Health, that is the app that wrote them there. */
export function sleepSource(night: Pick<Night, 'service' | 'source'> | null | undefined): string {
  // `||` also replaces an empty source, which `??` would keep.
  if (night?.service === 'healthkit') return night.source || 'Apple Health';
  // "user" is caught before the lookup, because `serviceName` would return the name in `OWN` for
  // it.
  return night?.service === 'user' ? 'Dadez OV' : serviceName(night?.service);
}
