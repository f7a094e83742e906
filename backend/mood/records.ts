import type { Person } from '../account/people';
import type { Backend } from '../app';
import type { Day, MoodCard } from '../life';

/** The cards that somebody answered on a day, in order. */
export const moodsOn = ({ written }: Backend, owner: Person, day: Day): MoodCard[] =>
  written.over(owner, 'mood', day, [...owner.life.planOf(day).moods]).sort((a, b) => a.time - b.time);
