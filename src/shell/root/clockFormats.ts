import { HourFormat } from '@/core/text/HourFormat';
import { setClockFormats } from '@/core/time';

/** The device's choice between 12 and 24 hours, for every time that is written with "LT". */
export const initMomentFormating = (): void =>
  setClockFormats(() =>
    HourFormat.is24HourFormat() ? { LT: 'HH:mm', LTS: 'HH:mm:ss' } : { LT: 'hh:mm a', LTS: 'hh:mm:ss a' },
  );
