import { getCalendars } from 'expo-localization';

const readZoneName = () => getCalendars()[0]?.timeZone ?? undefined;
let zone = readZoneName();

/** Whether the time zones have the same time now, as those of neighbouring countries mostly do. */
function haveSameTime(...zones: (string | undefined)[]): boolean {
  const time = new Date();
  try {
    return new Set(zones.map((timeZone) => time.toLocaleString('en-US', { timeZone }))).size === 1;
  } catch {
    // JavaScript does not know the time zone that the phone is set to.
    return false;
  }
}

/**
 * Returns a text that identifies the device's time zone and its offset. It stays the same if the zone changes to one with
 * the same time. On phones, running JavaScript may keep the time zone of its launch, so the name of the zone comes from the
 * system. The offset shows when daylight saving time begins.
 */
export function readTimeZone(): string {
  const current = readZoneName();
  if (current !== zone && !haveSameTime(current, zone)) zone = current;
  return `${zone} ${new Date().getTimezoneOffset()}`;
}

/**
 * Makes JavaScript use the phone's current time zone. When that has changed, JavaScript may use the former one until it
 * needs an offset that it has not cached. Its cache holds 32 periods, so this asks for more.
 */
export function refreshTimeZone(): void {
  for (let year = 1971; year <= 2036; year++) new Date(Date.UTC(year, 0)).getTimezoneOffset();
}
