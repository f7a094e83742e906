import { LOCALE, readHourFormat } from '@/platform/hourFormat';

let hourFormat: string | undefined;

/** The device's clock convention, fixed for the run from the first time that somebody asks. */
export const HourFormat = {
  getLocale: (): string => LOCALE,
  getHourFormat(): string {
    hourFormat ??= readHourFormat();
    return hourFormat;
  },
  is24HourFormat: (): boolean => HourFormat.getHourFormat() === '24',
};
