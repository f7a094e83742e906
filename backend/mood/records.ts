import type { Person } from '../account/person';
import type { Backend } from '../backend';
import type { Day, MoodCard } from '../life';

/** The cards of the mood survey that a user answered on a day, in order. */
export const moodsOn = ({ written }: Backend, owner: Person, day: Day): MoodCard[] =>
  written.recordsOn(owner, 'mood', day, [...owner.life.planOf(day).moods]).sort((a, b) => a.time - b.time);
