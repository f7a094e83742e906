/*
 * Draws a sample person's saved card as a square SVG document. The card is looked up by the id of
 * its picture, and its layout selects the function that turns the plan of that day into a title, a
 * value, a colour and a drawing. These are then placed on a shared background with the date and
 * the username. Nothing is stored here: each call derives the card and its drawing again from the
 * person's data.
 */
import type { Person } from '../account/person';
import {
  circle,
  escapeXml,
  line,
  type Point,
  rect,
  roundCoordinate,
  slantedGradient,
  svgDocument,
  verticalGradient,
} from '../drawing/svg';
import { addDays, type DayPlan, daysFrom } from '../life';
import { formatDistance, formatDuration } from '../measures';
import { backgroundOf } from '../pages/map/background';
import { darkMapStyle } from '../pages/map/mapStyles';
import { svgPathOf } from '../pages/map/page';
import { type Place, simplifyLine, Viewport } from '../pages/map/view';
import { type Layout, type RenderedCard, sampleRenderedCards } from './renderedCards';

const SIDE = 1080;

interface Face {
  title: string;
  value: string;
  color: string;
  /**
   * SVG markup that goes into the document as it is, whereas the title and the value are escaped.
   */
  drawing: string;
}

/** Bars along the lower half, from the left to the right edge. */
function bars(values: readonly number[], color: string): string {
  // The 1 prevents a division by zero if all values are zero.
  const most = Math.max(...values, 1);
  const width = 920 / values.length;
  return values
    .map((value, i) => {
      // The highest bar is 470 tall, so its top is at 460. With a maximum of 1000, a value of 500
      // gives 235. A zero still gets a faint stub of 6, which keeps its slot visible.
      const height = Math.max(6, (value / most) * 470);
      return rect(80 + i * width, 930 - height, width * 0.66, height, color, {
        rx: Math.min(14, width / 4),
        opacity: value ? '1' : '.2',
      });
    })
    .join('');
}

/** Draws routes on a map that fills the card. The card's text is on the upper part of the map, which is darker. */
function map(ways: readonly (readonly Place[])[], color: string): string {
  const view = new Viewport(ways.flat());
  // Simplifies after the projection, so the tolerance of 1.5 is in units of the map and not in
  // degrees.
  const tracks = ways.map((way) =>
    svgPathOf(
      simplifyLine(
        way.map((place) => view.at(place)),
        1.5,
      ),
    ),
  );
  const stroke = (width: number, tint: string, opacity: string) => line(tracks.join(''), tint, width, { opacity });
  // The view box puts the map's origin at x 540 and about y 682 of the card, below the text. The
  // gradient `shade` is defined in `cardPicture`, so this markup only works inside that document.
  return `<svg x="0" y="0" width="${SIDE}" height="${SIDE}" viewBox="-760 -960 1520 1520" preserveAspectRatio="xMidYMid slice">${backgroundOf(view, darkMapStyle, 1)}${stroke(38, color, '.22')}${stroke(14, color, '1')}</svg>${rect(0, 0, SIDE, 460, 'url(#shade)')}`;
}

function heart({ heart: beats }: DayPlan): string {
  const [first, last] = [beats[0]?.time ?? 0, beats.at(-1)?.time ?? 1];
  // The beats must be in order of time, because the first and last ones set the scale. 40 bpm is
  // at y 990, and 140 bpm is at 580.
  const points = beats.map(
    ({ time, bpm }): Point => [((time - first) / (last - first)) * SIDE, 990 - (bpm - 40) * 4.1],
  );
  return line(svgPathOf(points), '#ff5a7a', 9);
}

const faces: Record<Layout, (owner: Person, plan: DayPlan) => Face> = {
  steps2: (_, { steps, stepCount }) => {
    const hours = Array.from({ length: 18 }, () => 0);
    const [first] = steps;
    for (const { start, steps: count } of steps) {
      // Hours count from the first entry, not from midnight: if that starts at 07:00, steps at
      // 09:30 go into slot 2. Anything after the 17th hour is added to the last slot.
      const hour = Math.min(17, Math.floor((start - (first?.start ?? start)) / 3_600_000));
      hours[hour] = (hours[hour] ?? 0) + count;
    }
    return {
      title: 'Steps',
      value: stepCount.toLocaleString('en-US'),
      color: '#46dd8d',
      drawing: bars(hours, '#46dd8d'),
    };
  },
  sleep: ({ life }, { day, night }) => {
    // The two weeks that end with the card's day. A day without a night counts as 0, so the other
    // bars keep their places.
    const nights = daysFrom(addDays(day, -13), day).map((one) => life.planOf(one).night?.asleep ?? 0);
    return {
      title: 'Sleep',
      value: formatDuration(night?.asleep ?? 0),
      color: '#8f9cff',
      drawing: bars(nights, '#8f9cff'),
    };
  },
  heart: (_, plan) => {
    const most = Math.max(0, ...plan.heart.map(({ bpm }) => bpm));
    return { title: 'Heart rate reached', value: `${most} bpm`, color: '#ff5a7a', drawing: heart(plan) };
  },
  runmap: ({ user }, { workouts }) => {
    const run = workouts.find(({ sport }) => sport === 'run');
    const value = formatDistance(run?.meters ?? 0, user.display_preferences.units);
    return { title: run?.name ?? 'Run', value, color: '#f7d447', drawing: map([run?.trip?.points ?? []], '#f7d447') };
  },
  map1: (_, { trips, stays }) => {
    const count = new Set(stays.map(({ place }) => place.key)).size;
    // One view has to fit all routes, so a flight would shrink the trips in town. Flights and
    // train rides are drawn only if there is nothing else.
    const near = trips.filter(({ activity }) => activity !== 'airplane' && activity !== 'train');
    const drawing = map(
      (near.length ? near : trips).map(({ points }) => points),
      '#29befc',
    );
    return { title: 'A day in town', value: `${count} places`, color: '#29befc', drawing };
  },
};

/** The picture of a card, as the app would have drawn it on that day. */
function cardPicture(owner: Person, { day, layout }: RenderedCard): string {
  const { title, value, color, drawing } = faces[layout](owner, owner.life.planOf(day));
  // Parsed and formatted in UTC, so the server's time zone can't shift the date: 2026-11-04
  // becomes Wednesday, November 4.
  const date = new Date(`${day}T00:00:00Z`).toLocaleDateString('en-US', {
    weekday: 'long',
    month: 'long',
    day: 'numeric',
    timeZone: 'UTC',
  });
  // Names of runs may contain characters such as &, so the words are escaped. `more` is not, and
  // must only get fixed attributes.
  const text = (y: number, size: number, fill: string, words: string, more = '') =>
    `<text x="80" y="${roundCoordinate(y)}" fill="${fill}" font-size="${size}" ${more}>${escapeXml(words)}</text>`;
  return svgDocument(
    SIDE,
    SIDE,
    slantedGradient('ground', [0, '#16304a'], [1, '#060c15']),
    verticalGradient('shade', [0, '#060c15', 0.92], [0.55, '#060c15', 0.62], [1, '#060c15', 0]),
    rect(0, 0, SIDE, SIDE, 'url(#ground)'),
    drawing,
    `<g font-family="DINPro, Barlow, 'DIN Alternate', 'Roboto Condensed', sans-serif" font-weight="600">${text(132, 40, '#9fc4da', title.toUpperCase(), 'letter-spacing="4"')}${text(270, 136, '#ffffff', value, 'font-weight="700"')}${text(336, 38, '#9fc4da', date)}${text(1030, 32, '#9fc4da', `@${owner.user.username}`)}</g>`,
    circle(992, 118, 20, color),
  );
}

/** A sample person's card by the id of its picture. */
export function renderedCard(owner: Person, image: string): string | undefined {
  // Searches only the generated cards of the last weeks. Other ids, such as those of uploaded
  // pictures, give undefined.
  const render = sampleRenderedCards(owner).find(({ render_image_id }) => render_image_id === image);
  return render && cardPicture(owner, render);
}
