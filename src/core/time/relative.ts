const MINUTE = 60;
const HOUR = 60 * MINUTE;
const DAY = 24 * HOUR;
/**
 * 400 Gregorian years have 146,097 days and 4800 months, so an average month is about 30.44 days.
 */
const MONTH = (DAY * 146_097) / 4800;

/** Returns a duration in words: "a few seconds", "12 minutes", "a day", "3 months". */
export function humanizeDuration(seconds: number): string {
  // The sign is dropped, so past and future read alike.
  const size = Math.abs(seconds);
  const minutes = Math.round(size / MINUTE);
  const hours = Math.round(size / HOUR);
  const days = Math.round(size / DAY);
  const months = Math.round(size / MONTH);
  // Units are rounded before they are compared: 25.5 days count as 26 and give "a month".
  if (Math.round(size) < 45) return 'a few seconds';
  if (minutes < 45) return minutes <= 1 ? 'a minute' : `${minutes} minutes`;
  if (hours < 22) return hours <= 1 ? 'an hour' : `${hours} hours`;
  if (days < 26) return days <= 1 ? 'a day' : `${days} days`;
  if (months < 11) return months <= 1 ? 'a month' : `${months} months`;
  const years = Math.round(size / (12 * MONTH));
  return years <= 1 ? 'a year' : `${years} years`;
}
