/*
 * Draws glucose or ketone readings as an embedded chart. Readings are gathered from the day
 * records and sorted by time, scaled to chart coordinates, split into pieces at long pauses, and
 * drawn as areas, lines and dots. The labels of the limits are HTML laid over the SVG, placed by
 * the same scale.
 */
import type { Context } from 'hono';
import type { Person } from '../../account/person';
import type { Backend } from '../../backend';
import { dayRecords } from '../../days/records';
import { escapeXml, type Point } from '../../drawing/svg';
import type { Day } from '../../life';
import { embeddedPage, messagePage, pageColorsOf } from '../page';
import { areaUnderCurve, CHART_SIZE, chartSvg, curve, dot, horizontalLine, stroke, verticalFade } from './plot';

const kinds = {
  glucose: { lowest: 60, highest: 190, marks: [100, 140], color: '#ff5a7a', unit: 'mg/dL' },
  ketone: { lowest: 0, highest: 2, marks: [0.5, 1.5], color: '#b98cff', unit: 'mmol/L' },
} as const;

/** The readings of some days, with lines at the limits of the healthy range. */
export function bloodPage(c: Context, backend: Backend, owner: Person, days: Day[]): Response {
  const { life } = owner;
  const type = c.req.query('type')?.startsWith('ketone') ? 'ketone' : 'glucose';
  const { lowest, highest, marks, color, unit } = kinds[type];
  const readings = days
    .map((day) => dayRecords(backend, owner, day))
    .flatMap((day) =>
      type === 'ketone'
        ? day.ketones().map(({ time, ketone }) => ({ time: Date.parse(time), value: ketone }))
        : day.bloodsugar().map(({ time, glucose }) => ({ time: Date.parse(time), value: glucose })),
    )
    .sort((a, b) => a.time - b.time);
  if (!readings.length) return messagePage(c, 'No readings');
  const from = life.at(days[0] ?? life.today(), 0);
  const to = life.at(days.at(-1) ?? life.today(), 24);
  // The scale grows only for high readings, with 5% of room: a glucose of 200 makes the top 210,
  // while lower ones leave it at 190.
  const top = Math.max(highest, ...readings.map(({ value }) => value * 1.05));
  // The lowest value is at 940 and the top at 60, since y grows downwards. With a top of 190, a
  // glucose of 100 is at about 669.
  const height = (value: number) => 940 - ((value - lowest) / (top - lowest)) * 880;
  const points = readings.map(({ time, value }): Point => [((time - from) / (to - from)) * CHART_SIZE, height(value)]);
  const pieces: Point[][] = [];
  points.forEach((point, i) => {
    const last = points[i - 1];
    // Turns the horizontal distance back into milliseconds. A pause of more than seven hours
    // starts a new piece, so no line bridges it; the first point has no predecessor and opens the
    // first piece.
    if (!last || ((point[0] - last[0]) / CHART_SIZE) * (to - from) > 7 * 3_600_000) pieces.push([]);
    pieces.at(-1)?.push(point);
  });
  const colors = pageColorsOf(c);
  // A piece with a single reading gets no line, only its dot.
  return embeddedPage(c, {
    style: `.mark{position:absolute;left:1%;transform:translateY(-115%);color:${colors.quiet};text-shadow:0 0 3px ${colors.background},0 0 3px ${colors.background}}`,
    body:
      chartSvg(
        verticalFade('under', [0, color, 0.36], [1, color, 0]),
        marks.map((mark) => horizontalLine(height(mark), colors.quiet, true)).join(''),
        pieces
          .map(
            (piece) =>
              `<path d="${areaUnderCurve(piece, CHART_SIZE)}" fill="url(#under)"/>${piece[1] ? stroke(curve(piece), color, days.length > 3 ? 1.25 : 1.75) : ''}`,
          )
          .join(''),
        points.map((point) => dot(point, color, points.length > 40 ? 2 : 5)).join(''),
      ) +
      marks
        .map(
          (mark) =>
            `<span class="mark" style="top:${(height(mark) / 10).toFixed(1)}%">${escapeXml(`${mark} ${unit}`)}</span>`,
        )
        .join(''),
  });
}
