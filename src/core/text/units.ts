import type { Units, User } from '@/core/user/records';

export type UserWithUnits = Pick<User, 'displayPreferences'> | null | undefined;

/** Imperial until the user chooses. */
export const unitsOf = (person: UserWithUnits): Units => person?.displayPreferences?.units || 'imperial';

/** In Canada, distances are metric and body weights imperial. In Britain it is the other way round. */
export function measuresInKilometres(person: UserWithUnits): boolean {
  const units = unitsOf(person);
  return units === 'metric' || units === 'canada';
}

export function weighsInKilograms(person: UserWithUnits): boolean {
  const units = unitsOf(person);
  return units === 'metric' || units === 'british';
}

export const MILES_PER_METRE = 0.000621371;
export const FEET_PER_METRE = 3.280839895;
export const YARDS_PER_METRE = 1.09361;
export const KILOGRAMS_PER_POUND = 0.453592;

export const METRES_PER_MILE = 1609.34;
export const METRES_PER_FOOT = 0.3048;
export const POUNDS_PER_KILOGRAM = 2.20462;
