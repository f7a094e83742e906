import type { Viewer } from '@/core/user/records';

export const YEAR_MS = 365 * 86_400_000;

export type ViewerAgeFields = Pick<Viewer, 'ageYear' | 'ageRemainder' | 'lastReceived'>;

/**
 * Returns the age in years, with its fraction, or NaN if it is unknown. `viewer` contains the age at the time when these
 * fields were received: whole years, and a remainder in billionths of a year.
 */
export function ageInYears(viewer: ViewerAgeFields | null | undefined, at = Date.now()): number {
  if (typeof viewer?.ageYear !== 'number') return Number.NaN;
  const fraction = ((viewer.ageRemainder ?? 0) % 1e9) / 1e9;
  const sinceReceived = viewer.lastReceived ? at - viewer.lastReceived.valueOf() : 0;
  return viewer.ageYear + fraction + sinceReceived / YEAR_MS;
}
