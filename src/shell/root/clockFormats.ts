import { HourFormat } from '@/core/text/HourFormat';
import { setClockFormats } from '@/core/time';

/** The device's choice between 12 and 24 hours, for every time that is written with "LT". */
export function initMomentFormating(): void {
  const is24 = HourFormat.is24HourFormat();
  setClockFormats({ LT: is24 ? 'HH:mm' : 'hh:mm a', LTS: is24 ? 'HH:mm:ss' : 'hh:mm:ss a' });
}
