import type { Person } from '../account/person';
import { attributeValueOf } from '../coach/clients';
import { type Sport, sportsOn } from '../days/sports';
import { addDays, type Day, daysFrom, weekdayOf } from '../life';
import { type Card, card, type FeedContext, noonOf } from './card';

const programmeOf = (owner: Person) => attributeValueOf(owner, 'workout_equipment');

/**
 * The generated workouts of sample people contain strength training, but no workouts of a programme. Turns such a training
 * into one of the programme that the person has chosen: the first, second or third workout, depending on the day of the
 * week. Workouts that users have entered stay as they are.
 */
function inProgramme(owner: Person, day: Day, sport: Sport): Sport {
  const isEntered = !owner.life.planOf(day).workouts.some(({ id }) => id === sport.id);
  if (isEntered || !sport.workout_type.includes('Strength')) return sport;
  const number = Math.min(3, Math.floor(weekdayOf(day) / 2) + 1);
  return { ...sport, service: 'x', workout_type: `${programmeOf(owner)}_${number}` };
}

/** The card of the strength programme, with its workouts of this week and the three weeks before. */
export function strengthCard({ backend, owner }: FeedContext): Card[] {
  const program = programmeOf(owner);
  if (!program) return [];
  const { life } = owner;
  const today = life.today();
  const days = daysFrom(addDays(today, -21 - weekdayOf(today)), today).map((day) => ({
    date: noonOf(owner, day),
    key: day,
    logs: sportsOn(backend, owner, day, 'workout')
      .map((sport) => inProgramme(owner, day, sport))
      .filter(({ workout_type }) => workout_type.startsWith(`${program}_`))
      .map(({ start_time, end_time, workout_type }) => ({ start_time, end_time, workout_type })),
  }));
  const data = { program, days, last_program_workout: days.flatMap(({ logs }) => logs).at(-1) };
  return [
    card('workout_program', today, Math.min(life.at(today, 5.5), life.now()), { title: 'Strength Program', data }),
  ];
}
