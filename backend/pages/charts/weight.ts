import type { Context } from 'hono';
import type { Units } from '../../../src/core/user/records';
import type { Person } from '../../account/person';
import type { Backend } from '../../backend';
import { escapeXml, type Point } from '../../drawing/svg';
import { addDays, type Day, daysFrom } from '../../life';
import { formatMeasure, seriesOf } from '../../measures';
import { embeddedPage, messagePage, pageColorsOf } from '../page';
import {
  areaUnderCurve,
  CHART_SIZE,
  type ChartValues,
  chartSvg,
  curve,
  dot,
  horizontalLine,
  scale,
  smoothed,
  stroke,
  verticalFade,
} from './plot';

/**
 * The width of the chart. The current value is to the right of it. The app writes dates below the chart, and spreads them
 * over the same width (see `WeightTicks`).
 */
const ROOM = 0.85 * CHART_SIZE;

/** Weight or body fat over some days. */
export function weightPage(c: Context, backend: Backend, person: Person, days: Day[], units: Units): Response {
  const series = seriesOf(backend, person, c.req.query('bodyfat') === 'on' ? 'bodyfat' : 'weight', days);
  const known = series?.values.flatMap(({ value }, i) => (value === undefined ? [] : [{ value, at: i }]));
  if (!series || !known?.length) return messagePage(c, 'No weight yet');
  // The app sets `leftside` when it lays this chart over another one. The line then has a colour of its own, and the values
  // are on the left.
  const leftside = c.req.query('leftside') === 'on';
  const measure = leftside ? { ...series.measure, color: '#b98cff' } : series.measure;
  const colors = pageColorsOf(c);
  const values = known.map(({ value }) => value);
  const y = scale(values, 170, 800);
  const place = ({ at, value }: ChartValues[number]): Point => [((at + 0.5) / days.length) * ROOM, y(value)];
  // For a long period, the line is smoothed, and the readings are dots around it.
  const isLong = known.length > 20;
  const points = (isLong ? smoothed(known, days.length / 2) : known).map(place);
  const label = (value: number) => formatMeasure(measure, value, units);
  const small = c.req.query('small') === 'true' || c.req.query('size') === 'small';
  const last = known.at(-1);
  const end = points.at(-1);
  const now = (leftside ? [values[0], last?.value] : [last?.value]).map((value = 0) => label(value)).join(' to ');
  const marks = small || leftside ? [] : [Math.max(...values), Math.min(...values)];
  return embeddedPage(c, {
    style: `.now,.mark{position:absolute;transform:translateY(-50%);white-space:nowrap}.now{left:87%;right:2%;white-space:normal;line-height:1.1;font-size:${small ? 11 : 13}px;color:${measure.color}}.mark{left:1%;color:${colors.quiet};transform:translateY(-120%)}@media(max-width:260px){.now{left:auto;right:4%;white-space:nowrap;transform:translateY(-175%)}}@media(max-width:110px){.now{display:none}}`,
    body:
      chartSvg(
        verticalFade('under', [0, measure.color, 0.34], [1, measure.color, 0]),
        marks.map((value) => horizontalLine(y(value), colors.hairline)).join(''),
        `<path d="${areaUnderCurve(points, CHART_SIZE)}" fill="url(#under)"/>`,
        points[1] ? stroke(curve(points), measure.color, 2) : '',
        `<g opacity="${isLong ? 0.4 : 1}">${known.map((one) => dot(place(one), measure.color, isLong ? 2.5 : 4)).join('')}</g>`,
        end ? dot(end, '#fff', 7) + dot(end, measure.color, 4.5) : '',
      ) +
      marks
        .map(
          (value) => `<span class="mark" style="top:${(y(value) / 10).toFixed(1)}%">${escapeXml(label(value))}</span>`,
        )
        .join('') +
      (last && end
        ? `<b class="now" style="${leftside ? 'left:2%;top:4%' : `top:${(end[1] / 10).toFixed(1)}%`}">${escapeXml(now)}</b>`
        : ''),
  });
}

/** Weight or body fat over the last `count` days, including today. */
export const latestWeightPage = (c: Context, backend: Backend, person: Person, count: number, units: Units): Response =>
  weightPage(c, backend, person, daysFrom(addDays(person.life.today(), 1 - count), person.life.today()), units);
