import { HourFormat } from '@/core/text/HourFormat';
import { setClockFormats } from '@/core/time';

/** Applies the device's 12- or 24-hour setting to every time that is formatted with "LT". */
export const initMomentFormating = (): void =>
  setClockFormats(() =>
    HourFormat.is24HourFormat() ? { LT: 'HH:mm', LTS: 'HH:mm:ss' } : { LT: 'hh:mm a', LTS: 'hh:mm:ss a' },
  );
