/*
 * Turns a Celsius value, bare or inside a reading, into rounded text in the viewer's unit.
 */
import { type Numeric, toNumber } from './numeric';
import { type UserWithUnits, unitsOf } from './units';

interface Reading {
  temperatureCelsius?: Numeric;
}

/** Returns "71° F", or an empty text if there is no reading. */
export function temperatureFormat(reading: Reading | Numeric, viewer?: UserWithUnits, noUnit?: boolean): string {
  const celsius = toNumber(reading && typeof reading === 'object' ? reading.temperatureCelsius : reading);
  if (Number.isNaN(celsius)) return '';
  // The units "canada" and "british" get Celsius too.
  const fahrenheit = unitsOf(viewer) === 'imperial';
  // 21.5 °C gives 1.8 * 21.5 + 32 = 70.7, shown as 71.
  const degrees = Math.round(fahrenheit ? 1.8 * celsius + 32 : celsius) + 0;
  return noUnit ? String(degrees) : `${degrees}° ${fahrenheit ? 'F' : 'C'}`;
}
