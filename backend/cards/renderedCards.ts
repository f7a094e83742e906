import type { Person } from '../account/person';
import type { Backend } from '../backend';
import { addDays, type Day, type DayPlan, daysFrom, formatUtc, seededId, seededRandom } from '../life';
import { NO_DAY } from '../written';

/** A card that was rendered and saved as a picture, or a card's background photo. */
export interface Stat {
  id: string;
  slug: string;
  render_image_id?: string;
  user_id: string;
  updated_time: string;
  /** The photo behind the card. */
  image?: { id: string; uri: string; processed_uri?: string; colors?: string[] };
}

export type Layout = 'steps2' | 'runmap' | 'sleep' | 'map1' | 'heart';

export interface RenderedCard extends Stat {
  render_image_id: string;
  day: Day;
  layout: Layout;
}

/** Whether a day has enough data for a card of this layout. */
const suits: Record<Layout, (plan: DayPlan) => boolean> = {
  runmap: ({ workouts }) => workouts.some(({ sport }) => sport === 'run'),
  map1: ({ trips }) => trips.length > 2,
  steps2: ({ stepCount }) => stepCount > 9000,
  sleep: ({ night }) => (night?.score ?? 0) > 84,
  heart: ({ workouts, heart }) => workouts.length > 0 && heart.length > 20,
};
const layouts = Object.keys(suits) as Layout[];

/** The slug that the app gives to the picture of a day's card. */
const slugOf = ({ id }: Person, day: Day, layout: Layout): string => `${id}_tarrowimg${day}day_${layout}`;

/** The cards that a sample person has saved as pictures in the last weeks, newest first. */
export function sampleRenderedCards(owner: Person): RenderedCard[] {
  const { life } = owner;
  const today = life.today();
  return daysFrom(addDays(today, -24), addDays(today, -1))
    .reverse()
    .flatMap((day) => {
      const chance = seededRandom(owner.id, day, 'card');
      const plan = life.planOf(day);
      const fitting = layouts.filter((layout) => suits[layout](plan));
      if (!fitting.length || !chance.chance(0.3)) return [];
      const layout = chance.pick(fitting);
      return {
        id: seededId(day, owner.id, 'stat'),
        slug: slugOf(owner, day, layout),
        render_image_id: seededId(day, owner.id, 'render'),
        user_id: owner.id,
        updated_time: formatUtc(life.at(day, 21.4)),
        day,
        layout,
      };
    });
}

/** A user's cards and card photos, newest first. */
export function cardPicturesOf({ written }: Backend, owner: Person): Stat[] {
  const drawn: Stat[] = sampleRenderedCards(owner).map(({ day, layout, ...stat }) => stat);
  return written
    .recordsOn(owner, 'stat', NO_DAY, drawn)
    .sort((a, b) => Date.parse(b.updated_time) - Date.parse(a.updated_time));
}

/** The path of the picture on the media storage. */
export const picturePath = (owner: { id: string }, image: string): string => `image/orig/${owner.id}/${image}.png`;
