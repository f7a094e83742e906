import type { Context } from 'hono';
import type { Person } from '../../account/person';
import type { Backend } from '../../backend';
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

/** The line of the heart rate, and the area under it. */
export function drawHeartRate(
  beats: readonly Pick<HeartRate, 'time' | 'bpm'>[],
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
    line: pieces.map((piece) => (piece[1] ? stroke(curve(piece), 'url(#heart)', width) : '')).join(''),
    under: pieces
      .map((piece) => `<path d="${areaUnderCurve(piece, CHART_SIZE)}" fill="url(#heart)" opacity=".2"/>`)
      .join(''),
  };
}

/** Draws a row of 24 hours for each day. The peaks of a day may reach into the rows above. */
function heartRows(c: Context, { life }: Person, days: Day[]): Response {
  const many = days.length > 7;
  if (!many && days.every((day) => !life.planOf(day).heart.length)) return messagePage(c, 'Not enough data yet');
  // With many days, the rows are low. Some room at the top is left for the peaks of the first day.
  const room = many ? 3 : 0;
  const pitch = CHART_SIZE / (days.length + room);
  const squeeze = (pitch * (many ? 6 : 1.75)) / CHART_SIZE;
  const rows = days.map((day, index) => {
    const foot = (index + 1 + room) * pitch;
    const { line } = drawHeartRate(life.planOf(day).heart, life.at(day, 0), life.at(day, 24), many ? 1 : 1.5);
    // The foot of the row is at 35 beats a minute, because no heart rate is lower.
    const top = foot - height(35) * squeeze;
    const curve = `<g transform="translate(0 ${top.toFixed(1)}) scale(1 ${squeeze.toFixed(4)})">${line}</g>`;
    return many ? curve : horizontalLine(foot, pageColorsOf(c).hairline) + curve;
  });
  return embeddedPage(c, { body: chartSvg(tones(1), ...rows) });
}

/** The heart rate of one or several days: in rows or, with `inline=true` or a given period, as one long line. */
export function heartDayPage(c: Context, _: Backend, person: Person, days: Day[]): Response {
  if (days.length > 1 && c.req.query('inline') !== 'true' && !c.req.query('start')) return heartRows(c, person, days);
  const { from, to, days: shown } = requestedPeriod(c, person, days);
  const beats = shown.flatMap((day) => person.life.planOf(day).heart).filter(({ time }) => time >= from && time <= to);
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
