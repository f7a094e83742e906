/*
 * Works out the three texts that name a workout on its picture: a short title, a title and a
 * subtitle. Sports for which `enduranceTitle` gives a result take their short title from it; the
 * others are described by their workout type and duration.
 */
import type { Sport } from '@/core/tarrow/records';
import { TextUtils } from '@/core/text/TextUtils';
import type { User } from '@/core/user/records';
import {
  distanceText,
  distanceWithLongUnit,
  enduranceTitle,
  keepFirstWordsTogether,
  NBSP,
  roundedDuration,
} from '@/features/cards/entries/words';
import type { SportName } from '@/shared/activities';

const { getWorkoutVerb, titleCase } = TextUtils;

const TITLES: Partial<Record<SportName, string>> = { run: 'Running', bike: 'Cycling' };

/**
 * Runs, rides and swims have the same titles as on the cards. A gym workout is named after its type here, never after its
 * venue.
 */
export function dodedodezTitles(sport: Partial<Sport>, type: SportName, city: string | undefined, viewer: User) {
  const { workoutType, meters, duration } = sport;
  // The first match wins: the city, then the fixed name of the sport, then the workout type. A
  // bike ride without a city becomes "Cycling", and a gym workout of type "Yoga" becomes "Yoga".
  const title = city || TITLES[type] || (workoutType === 'Other' ? 'Workout' : getWorkoutVerb(workoutType));
  const endurance = enduranceTitle(sport, type, viewer);
  if (endurance) return { shortTitle: endurance.title, title, subtitle: distanceText(sport, type, viewer, city) };

  const nameless = workoutType === 'Gym' || workoutType === 'Other';
  const verb = nameless ? 'worked out' : workoutType && 'workout';
  // The non-breaking space keeps "for" on the same line as the number: a duration of 2700 gives
  // "for 45 minutes".
  const time = `for${NBSP}${keepFirstWordsTogether(roundedDuration(duration))}`;
  return {
    shortTitle: workoutType ? `${nameless ? 'Worked out' : getWorkoutVerb(workoutType)} ${time}` : city || 'Workout',
    title,
    subtitle:
      meters && city
        ? `${titleCase(verb)} ${distanceWithLongUnit(meters, viewer)}`.trim()
        : distanceText(sport, type, viewer),
  };
}
