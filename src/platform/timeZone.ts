import { getCalendars } from 'expo-localization';

const nameOfZone = () => getCalendars()[0]?.timeZone ?? undefined;
let zone = nameOfZone();

/** Neighbouring countries have zones of their own, and mostly one clock. */
function showSameTime(...zones: (string | undefined)[]): boolean {
  const time = new Date();
  try {
    return new Set(zones.map((timeZone) => time.toLocaleString('en-US', { timeZone }))).size === 1;
  } catch {
    // The phone has chosen a zone that JavaScript does not know.
    return false;
  }
}

/**
 * Another text for each clock that the device has had. A phone's running JavaScript may go on with the zone that it was
 * started in, so the system is asked for its name; the offset tells when summer time begins.
 */
export function readTimeZone(): string {
  const current = nameOfZone();
  if (current !== zone && !showSameTime(current, zone)) zone = current;
  return `${zone} ${new Date().getTimezoneOffset()}`;
}

/**
 * Has JavaScript read times on the clock that the phone shows. After a flight it may go on with the former one until it is
 * asked for a time that it has not met lately: it remembers 32 spans.
 */
export function refreshTimeZone(): void {
  for (let year = 1971; year <= 2036; year++) new Date(Date.UTC(year, 0)).getTimezoneOffset();
}
