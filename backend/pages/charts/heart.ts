import type { Context } from 'hono';
import type { Person } from '../../account/person';
import type { Backend } from '../../backend';
import { dayRecords } from '../../days/records';
import type { Point } from '../../drawing/svg';
import { type Day, daysFrom, type HeartRate, type Timestamp } from '../../life';
import { embeddedPage, isLight, messagePage, pageColorsOf } from '../page';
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
} from './plot';

/**
 * The app's screens place marks on these charts by the same scale: 240 beats a minute are at the top of the frame, 0 at its
 * bottom, and a day fills its width.
 */
const height = (bpm: number): number => CHART_SIZE - (bpm / 240) * CHART_SIZE;

/** The longest period, in hours, that `start` and `end` may name. The app asks for a night or a few days. */
const MOST_HOURS = 400;

const tones = (strength: number) =>
  verticalFade(
    'heart',
    [height(200) / CHART_SIZE, '#ff4e77', strength],
    [height(165) / CHART_SIZE, '#f1594c', strength],
    [height(135) / CHART_SIZE, '#e8a13c', strength],
    [height(105) / CHART_SIZE, '#3ec6a8', strength],
    [height(60) / CHART_SIZE, '#2a9fd0', strength],
  );

/**
 * The period that the chart covers: the days of the path or, if the query has `start` and `end`, those hours, for example a
 * night.
 */
export function requestedPeriod(
  c: Context,
  { life }: Person,
  days: Day[],
): { from: Timestamp; to: Timestamp; days: Day[] } {
  const [from, to] = [Number(c.req.query('start')), Number.parseInt(c.req.query('end') ?? '', 10)];
  if (from > 0 && to > from && to - from < MOST_HOURS * 3_600_000)
    return { from, to, days: daysFrom(life.dayAt(from), life.dayAt(to)) };
  return { from: life.at(days[0] ?? life.today(), 0), to: life.at(days.at(-1) ?? life.today(), 24), days };
}

/** Whether values are far enough apart. Those of a few minutes would make a line that is shorter than it is thick. */
const isVisibleAsLine = (points: readonly Point[]): boolean =>
  (points.at(-1)?.[0] ?? 0) - (points[0]?.[0] ?? 0) > CHART_SIZE / 200;

type Beat = Pick<HeartRate, 'time' | 'bpm'>;

/** The measured and the entered heart rates of some days. */
export const heartRatesOf = (backend: Backend, owner: Person, days: readonly Day[]): Beat[] =>
  days.flatMap((day) =>
    dayRecords(backend, owner, day)
      .heartrates()
      .map(({ time, bpm }) => ({ time: Date.parse(time), bpm })),
  );

/** The line of the heart rate, and the area under it. */
export function drawHeartRate(
  beats: readonly Beat[],
  from: Timestamp,
  to: Timestamp,
  width: number,
): { line: string; under: string } {
  // If there is no value for longer than this, in milliseconds, the line has a gap.
  const widest = Math.max(3 * 3_600_000, (to - from) / 20);
  const pieces: Point[][] = [];
  let last = 0;
  for (const { time, bpm } of beats) {
    if (time - last > widest) pieces.push([]);
    pieces.at(-1)?.push([((time - from) / (to - from)) * CHART_SIZE, height(bpm)]);
    last = time;
  }
  return {
    line: pieces
      .map((piece) =>
        isVisibleAsLine(piece)
          ? stroke(curve(piece), 'url(#heart)', width)
          : piece.map((point) => dot(point, 'url(#heart)', width + 3)).join(''),
      )
      .join(''),
    under: pieces
      .map((piece) => `<path d="${areaUnderCurve(piece, CHART_SIZE)}" fill="url(#heart)" opacity=".2"/>`)
      .join(''),
  };
}

/** Draws a row of 24 hours for each day. The peaks of a day may reach into the rows above. */
function heartRows(c: Context, backend: Backend, person: Person, days: Day[]): Response {
  const { life } = person;
  const beats = days.map((day) => heartRatesOf(backend, person, [day]));
  const many = days.length > 7;
  if (!many && beats.every(({ length }) => !length)) return messagePage(c, 'Not enough data yet');
  // With many days, the rows are low. Some room at the top is left for the peaks of the first day.
  const room = many ? 3 : 0;
  const pitch = CHART_SIZE / (days.length + room);
  const squeeze = (pitch * (many ? 6 : 1.75)) / CHART_SIZE;
  const rows = days.map((day, index) => {
    const foot = (index + 1 + room) * pitch;
    const { line } = drawHeartRate(beats[index] ?? [], life.at(day, 0), life.at(day, 24), many ? 1 : 1.5);
    // The foot of the row is at 35 beats a minute, because no heart rate is lower.
    const top = foot - height(35) * squeeze;
    const curve = `<g transform="translate(0 ${top.toFixed(1)}) scale(1 ${squeeze.toFixed(4)})">${line}</g>`;
    return many ? curve : horizontalLine(foot, pageColorsOf(c).hairline) + curve;
  });
  return embeddedPage(c, { body: chartSvg(tones(1), ...rows) });
}

/** The heart rate of one or several days: in rows or, with `inline=true` or a given period, as one long line. */
export function heartDayPage(c: Context, backend: Backend, person: Person, days: Day[]): Response {
  if (days.length > 1 && c.req.query('inline') !== 'true' && !c.req.query('start'))
    return heartRows(c, backend, person, days);
  const { from, to, days: shown } = requestedPeriod(c, person, days);
  const beats = heartRatesOf(backend, person, shown).filter(({ time }) => time >= from && time <= to);
  if (!beats.length) return messagePage(c, '');
  const colors = pageColorsOf(c);
  const lines = days.length > 1 || c.req.query('lines') === 'on';
  const latest = beats.at(-1);
  const { line, under } = drawHeartRate(beats, from, to, days.length > 3 ? 1.25 : 1.75);
  return embeddedPage(c, {
    body: chartSvg(
      tones(isLight(c) ? 0.95 : 1),
      lines ? [60, 100, 140].map((bpm) => horizontalLine(height(bpm), colors.hairline)).join('') : '',
      fadeToBottom(under),
      line,
      latest && days.length === 1 && days[0] === person.life.today()
        ? dot([((latest.time - from) / (to - from)) * CHART_SIZE, height(latest.bpm)], '#3ec6a8', 5)
        : '',
    ),
  });
}

export { height as heartHeight, tones as heartTones };
