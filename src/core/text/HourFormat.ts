import { HOUR_FORMAT, LOCALE } from '@/platform/hourFormat';

/** The device's clock convention, fixed for the run. */
export const HourFormat = {
  getLocale: (): string => LOCALE,
  getHourFormat: (): string => HOUR_FORMAT,
  is24HourFormat: (): boolean => HOUR_FORMAT === '24',
};
