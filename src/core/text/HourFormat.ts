import { LOCALE, readHourFormat } from '@/platform/hourFormat';

let hourFormat: string | undefined;

/** Whether the device shows times with 12 or 24 hours. Read on the first call, and then fixed until the app restarts. */
export const HourFormat = {
  getLocale: (): string => LOCALE,
  getHourFormat(): string {
    hourFormat ??= readHourFormat();
    return hourFormat;
  },
  is24HourFormat: (): boolean => HourFormat.getHourFormat() === '24',
};
