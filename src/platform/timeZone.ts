import { getCalendars } from 'expo-localization';

const readZoneName = () => getCalendars()[0]?.timeZone ?? undefined;
let zone = readZoneName();

/** Whether the clocks of these time zones show the same time now, as in most neighbouring countries. */
function haveSameTime(...zones: (string | undefined)[]): boolean {
  const time = new Date();
  try {
    return new Set(zones.map((timeZone) => time.toLocaleString('en-US', { timeZone }))).size === 1;
  } catch {
    // `toLocaleString` throws if JavaScript does not know a time zone.
    return false;
  }
}

/**
 * Returns a text that changes when the device's time zone or its UTC offset changes. It stays the same if the new zone has
 * the same time as the old one.
 *
 * While the app runs on a phone, JavaScript may keep the time zone of the launch. So the name of the zone comes from the
 * system. The offset changes when daylight saving time begins or ends.
 */
export function readTimeZone(): string {
  const current = readZoneName();
  if (current !== zone && !haveSameTime(current, zone)) zone = current;
  return `${zone} ${new Date().getTimezoneOffset()}`;
}

/**
 * Makes JavaScript use the phone's current time zone. After a change, JavaScript may use the former time zone until it
 * needs an offset that it has not cached. Its cache holds the offsets of 32 periods, so this reads those of more periods.
 */
export function refreshTimeZone(): void {
  for (let year = 1971; year <= 2036; year++) new Date(Date.UTC(year, 0)).getTimezoneOffset();
}
