import type { Context } from 'hono';
import type { Units } from '../../src/core/user/records';
import type { Person } from '../account/person';
import type { Backend } from '../backend';
import { escapeXml, minAndMax, type Point } from '../drawing/svg';
import { addDays, daysFrom, metersBetween } from '../life';
import { formatDistance } from '../measures';
import { drawHeartRate, heartHeight, heartRatesOf, heartTones } from './charts/heart';
import {
  areaUnderCurve,
  CHART_SIZE,
  chartSvg,
  curve,
  dot,
  fadeToBottom,
  horizontalLine,
  stroke,
  verticalFade,
} from './charts/plot';
import { validPlaces } from './map/route';
import type { Place } from './map/view';
import { embeddedPage, messagePage, pageColorsOf } from './page';

/** A workout with its day and owner. */
export interface FoundWorkout {
  owner: Person;
  day: string;
  sport: { start_time: string; end_time: string; meters?: number; climb?: number; points?: unknown };
}

const zones: readonly [from: number, name: string][] = [
  [104, 'Warm-up'],
  [121, 'Endurance'],
  [138, 'Stamina'],
  [152, 'Anaerobic'],
  [167, 'VO₂ max'],
];

/** The longest time, in milliseconds, between two values that a device measures during a workout. */
const MEASURED_EVERY = 5 * 60_000;

/** The heart rate during a workout. The scale covers only the measured range, to use the full height of the frame. */
export function heartSportPage(c: Context, backend: Backend, { owner, day, sport }: FoundWorkout): Response {
  const [from, to] = [Date.parse(sport.start_time), Date.parse(sport.end_time)];
  const beats = heartRatesOf(backend, owner, daysFrom(day, addDays(day, 1))).filter(
    ({ time }) => time >= from && time <= to,
  );
  const [first, last] = [beats[0], beats.at(-1)];
  if (!first || !last || to <= from) return messagePage(c, 'No heart rate was recorded');
  const colors = pageColorsOf(c);
  const rates = beats.map(({ bpm }) => bpm);
  const [low, high] = minAndMax(rates);
  const room = (high - low) * 0.3 + 8;
  const [bottom, top] = [Math.max(0, low - room), high + room];
  // `drawHeartRate` uses the scale of a whole day, so its line is stretched to the range of this workout.
  const stretch = CHART_SIZE / (heartHeight(bottom) - heartHeight(top));
  const at = (bpm: number) => (heartHeight(bpm) - heartHeight(top)) * stretch;
  const lines = c.req.query('lines') === 'off' ? [] : zones.filter(([bpm]) => bpm > bottom + 4 && bpm < top - 4);
  const numbers = c.req.query('numbers')?.startsWith('off')
    ? []
    : [...new Map([high, low].map((bpm) => [bpm, beats.find((beat) => beat.bpm === bpm)]))];
  // A device measures until the end, so its line fills the frame. Single values that the user has entered don't.
  const isMeasured = beats.length > 1;
  const ends = [
    ...(isMeasured && first.time - from < MEASURED_EVERY ? [{ ...first, time: from }] : []),
    ...beats,
    ...(isMeasured && to - last.time < MEASURED_EVERY ? [{ ...last, time: to }] : []),
  ];
  const drawn = drawHeartRate(ends, from, to, 2);
  const stretched = (shapes: string) =>
    `<g transform="translate(0 ${(-heartHeight(top) * stretch).toFixed(1)}) scale(1 ${stretch.toFixed(4)})">${shapes}</g>`;
  // The names of the zones are on the side of the chart where fewer of them overlap the heart rate curve or its numbers.
  // Names that overlap these on that side are left out.
  const readableNames = (start: number, end: number) => {
    const isNear = ({ time }: { time: number }) =>
      time >= from + start * (to - from) && time <= from + end * (to - from);
    const near = ends.filter(isNear);
    const numbersNear = numbers.filter(([, beat]) => beat && isNear(beat));
    return lines.filter(
      ([bpm]) =>
        (near.every((beat) => beat.bpm < bpm) || near.every((beat) => beat.bpm > bpm + 8)) &&
        // In a low chart, both numbers are below the curve.
        numbersNear.every(([number]) => bpm - number > 12 || number - bpm > 20),
    );
  };
  const [left, right] = [readableNames(0, 0.2), readableNames(0.8, 1)];
  const [side, named] = right.length > left.length ? ['right', right] : ['left', left];
  return embeddedPage(c, {
    style: `.zone,.bpm{position:absolute;white-space:nowrap}.zone{${side}:2%;transform:translateY(-110%);color:${colors.quiet};font-size:9px;text-shadow:0 0 3px ${colors.background}}.bpm{transform:translate(-50%,-135%);font-size:12px;font-weight:700;text-shadow:0 0 3px ${colors.background},0 0 3px ${colors.background}}.bpm.low{transform:translate(-50%,35%)}@media(max-height:130px){.zone{display:none}}@media(max-height:170px){.bpm{transform:translate(-50%,35%)}}`,
    body:
      chartSvg(
        heartTones(1),
        lines.map(([bpm]) => horizontalLine(at(bpm), colors.hairline)).join(''),
        fadeToBottom(stretched(drawn.under)),
        stretched(drawn.line),
      ) +
      named
        .map(([bpm, name]) => `<span class="zone" style="top:${(at(bpm) / 10).toFixed(1)}%">${escapeXml(name)}</span>`)
        .join('') +
      numbers
        .map(([bpm, beat]) => {
          const x = Math.min(94, Math.max(6, (((beat?.time ?? from) - from) / (to - from)) * 100));
          const y = (at(bpm) / 10).toFixed(1);
          return `<span class="bpm${bpm === low ? ' low' : ''}" style="left:${x.toFixed(1)}%;top:${y}%">${bpm}</span>`;
        })
        .join(''),
  });
}

/** An invented altitude in metres, always the same for the same place. */
function altitude({ lat, lon }: Place): number {
  const [x, y] = [lon * 210, lat * 285];
  return Math.max(
    2,
    24 + 14 * Math.sin(x + 1) * Math.cos(y / 1.2) + 6 * Math.sin((x + y) / 0.47) + Math.sin(x * 7 + y),
  );
}

/** The altitude along a run or ride. */
export function elevationPage(c: Context, _: Backend, { sport }: FoundWorkout, units: Units): Response {
  const places = validPlaces(sport.points);
  if (places.length < 3) return messagePage(c, 'No route was recorded');
  let along = 0;
  const ways = places.map((place, i) => {
    along += metersBetween(places[i - 1] ?? place, place);
    return along;
  });
  const hills = places.map(altitude);
  const uphill = hills.reduce((sum, height, i) => sum + Math.max(0, height - (hills[i - 1] ?? height)), 0);
  // If the workout has a measured climb, the hills are scaled to match it.
  const climb = sport.climb ?? uphill;
  const [low] = minAndMax(hills);
  const all = hills.map((height) => low + (height - low) * (climb / (uphill || 1)));
  const [, high] = minAndMax(all);
  const range = Math.max(high - low, 20);
  const points = all.map(
    (height, i): Point => [((ways[i] ?? 0) / (along || 1)) * CHART_SIZE, 860 - ((height - low) / range) * 620],
  );
  const colors = pageColorsOf(c);
  const peak = points[all.indexOf(high)] ?? [0, 0];
  const grouped = (value: number) => Math.round(value).toLocaleString('en-US');
  const inFeet = ['imperial', 'british'].includes(units);
  const say = (meters: number) => (inFeet ? `${grouped(meters * 3.281)} ft` : `${grouped(meters)} m`);
  const x = Math.min(90, Math.max(10, peak[0] / 10));
  return embeddedPage(c, {
    style: `.peak,.sum{position:absolute;white-space:nowrap}.peak{left:${x.toFixed(1)}%;top:${(peak[1] / 10).toFixed(1)}%;transform:translate(-50%,-150%);font-size:12px;font-weight:700}.sum{${x > 55 ? 'left' : 'right'}:3%;top:4%;color:${colors.quiet};font-size:11px}@media(max-height:90px){.sum{display:none}}`,
    body:
      chartSvg(
        verticalFade('hills', [0.2, '#46dd8d', 0.75], [1, '#29befc', 0]),
        `<path d="${areaUnderCurve(points, CHART_SIZE)}" fill="url(#hills)"/>`,
        stroke(curve(points), '#5fe3a1', 2),
        dot(peak, '#fff', 8),
        dot(peak, '#46dd8d', 5),
      ) +
      `<span class="peak">${say(high)}</span><span class="sum">${say(climb)} up in ${escapeXml(formatDistance(sport.meters || along, units))}</span>`,
  });
}
