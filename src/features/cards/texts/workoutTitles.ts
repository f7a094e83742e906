import type { Sport } from '@/core/tarrow/records';
import { TextUtils } from '@/core/text/TextUtils';
import { MILES_PER_METRE, type UserWithUnits } from '@/core/text/units';
import type { SportName } from '@/shared/activities';
import type { WorkoutData } from '../CardProps';
import { distanceWithLongUnit, keepFirstWordsTogether, NBSP, roundedDuration } from './figures';

type Workout = Partial<Sport>;

const { durationFormat, formattedYards, getWorkoutName, titleCase } = TextUtils;

export const isSwim = ({ workoutType }: Workout): boolean => workoutType === 'Swimming';

/**
 * Returns the verb for a run. A slow run counts as a walk, or as a hike if it was steep. A run of up to a mile always
 * counts as a run, because its pace says too little.
 */
export function runVerb({ meters = 0, duration = 0, climb = 0 }: Workout): 'ran' | 'walked' | 'hiked' {
  const miles = meters * MILES_PER_METRE;
  if (miles <= 1 || duration / 60 / miles < 18) return 'ran';
  return climb > 400 ? 'hiked' : 'walked';
}

const nouns = { ran: 'run', walked: 'walk', hiked: 'hike' } as const;

/** Returns the title of a run, a ride or a swim, such as "Ran 5.2 miles". Returns undefined for any other workout. */
export function enduranceTitle(workout: Workout, type: SportName | undefined, viewer: UserWithUnits) {
  const { meters = 0, duration } = workout;
  const distance = distanceWithLongUnit(meters, viewer);
  if (type === 'run') {
    const verb = runVerb(workout);
    const how = meters ? ` ${distance}` : duration ? ` for ${durationFormat(duration)}` : '';
    return { verb, noun: nouns[verb], title: titleCase(verb) + how };
  }
  if (type === 'bike')
    return {
      verb: 'rode',
      noun: 'ride',
      title: meters > 1000 ? `Rode ${distance}` : `Cycled ${roundedDuration(duration)}`,
    };
  if (!isSwim(workout)) return undefined;
  const how = meters > 100 ? formattedYards(meters, false, viewer) : durationFormat(duration);
  return { verb: 'swam', noun: 'swim', title: `Swam ${how}` };
}

/**
 * Returns the line under the title of a workout. It is "5.2 miles" under the title "Running", but "Ran 5.2 miles" under the
 * name of a city.
 */
export function distanceText(
  workout: Workout,
  type: SportName | undefined,
  viewer: UserWithUnits,
  city?: string,
): string {
  const { meters, duration } = workout;
  if (!meters) return durationFormat(duration);
  if (isSwim(workout)) return formattedYards(meters, false, viewer);
  const distance = distanceWithLongUnit(meters, viewer);
  if (!city) return distance;
  if (type === 'bike') return `${distance.replace(' miles', ' mile')} ride`;
  return `${titleCase(type === 'run' ? runVerb(workout) : gymWords(workout, venueOf(workout, type)).verb)} ${distance}`.trim();
}

type Venue = Pick<Workout, 'name' | 'categoryName'>;

function venueOf(workout: Workout, type: SportName | undefined): Venue | undefined {
  if (type !== 'gym') return undefined;
  return workout.visit ?? (workout.name && workout.categoryName ? workout : undefined);
}

function gymWords({ workoutType, duration }: Workout, venue?: Venue, city?: string) {
  const time = roundedDuration(duration);
  if (venue?.name) {
    const shortTitle = keepFirstWordsTogether(venue.name);
    return { verb: 'workout', shortTitle, sentence: `Worked out at ${shortTitle}` };
  }
  if (workoutType && workoutType !== 'Gym' && workoutType !== 'Other') {
    const shortTitle = getWorkoutName(workoutType);
    return {
      verb: 'workout',
      shortTitle,
      sentence: `${shortTitle} for${NBSP}${keepFirstWordsTogether(time)}`,
      named: true,
    };
  }
  return { verb: '', shortTitle: city || 'Workout', sentence: `Worked out for ${time}` };
}

const kindTitles: Partial<Record<SportName, string>> = { run: 'Running', bike: 'Cycling' };

/** Returns all texts that the layouts use for a workout. */
export function workoutWords({ item = {}, sportType, city, viewer }: WorkoutData & { viewer: UserWithUnits }) {
  const venue = venueOf(item, sportType);
  const endurance = enduranceTitle(item, sportType, viewer);
  const words = endurance
    ? { verb: endurance.verb, shortTitle: endurance.title, sentence: endurance.title }
    : gymWords(item, venue, city);
  return {
    named: false,
    ...words,
    venue,
    noun: endurance?.noun ?? '',
    placeTitle: city || venue?.name || (sportType && kindTitles[sportType]) || getWorkoutName(item.workoutType),
    distance: distanceText(item, sportType, viewer, city) || venue?.name,
    /** "1 hr 20 min". Rounded to the minute, as in the titles. */
    time: TextUtils.formattedDuration(60 * Math.round((item.duration ?? TextUtils.getDuration(item) ?? 0) / 60)),
  };
}

/** The title of the sheet with all figures, and the type of workout that the sheet shows. */
export function statsSheetTitle(data: WorkoutData & { viewer: UserWithUnits }): { title: string; type?: string } {
  const { item = {}, sportType, city } = data;
  const { venue, noun } = workoutWords(data);
  if (sportType === 'bike') return { title: city ? `${city} ride` : 'Bike ride', type: 'Cycling' };
  if (isSwim(item)) return { title: 'Swim', type: 'Swimming' };
  if (sportType === 'run') return { title: city ? `${city} ${noun}` : titleCase(noun), type: 'Run' };
  if (sportType !== 'gym') return { title: 'Your run' };
  if (venue?.name) return { title: venue.name, type: venue.categoryName };
  const { name, categoryName, workoutType, service } = item;
  if (name && categoryName) return { title: name, type: categoryName };
  if (name === 'Other') return { title: city || 'Workout' };
  if (!workoutType || workoutType === 'Other') return { title: name || 'Workout' };
  return { title: service === 'x' ? getWorkoutName(workoutType) : workoutType };
}
