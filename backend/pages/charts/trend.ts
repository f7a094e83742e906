import type { Context } from 'hono';
import type { Units } from '../../../src/core/user/records';
import type { Person } from '../../account/person';
import type { Backend } from '../../backend';
import { escapeXml, type Point, withOpacity } from '../../drawing/svg';
import { addDays, type Day } from '../../life';
import { formatMeasure, meanOf, type Series, seriesOf } from '../../measures';
import { embeddedPage, messagePage, type PageContent, pageColorsOf, postToApp } from '../page';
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

/** Trends of more than 100 days are drawn by weeks. */
function grouped({ values }: Series): { points: ChartValues; slots: number } {
  const count = values.length > 100 ? 7 : 1;
  const slots = Math.ceil(values.length / count);
  const points = Array.from({ length: slots }, (_, at) => {
    const known = values.slice(at * count, (at + 1) * count).filter(({ value }) => value !== undefined);
    const size = known.reduce((sum, { seconds = 1 }) => sum + seconds, 0);
    return size ? { at, value: meanOf(known), size } : undefined;
  }).filter((point) => point !== undefined);
  return { points, slots };
}

/** The trend in one sentence: the average, and how the later half compares with the earlier one. */
function summary(series: Series, units: Units): string {
  const known = series.values.filter(({ value }) => value !== undefined);
  const usual = `${formatMeasure(series.measure, meanOf(known), units)} on average`;
  const half = Math.floor(known.length / 2);
  if (half < 3) return usual;
  const [before, after] = [meanOf(known.slice(0, half)), meanOf(known.slice(half))];
  // A percentage makes no sense for temperatures, whose zero is arbitrary.
  if (series.measure.unit === 'celsius') {
    const degrees = Math.round((after - before) * (units === 'imperial' ? 1.8 : 1));
    return degrees ? `${usual}, ${degrees > 0 ? 'up' : 'down'} ${Math.abs(degrees)}°` : usual;
  }
  const change = Math.round(((after - before) / Math.abs(before)) * 100);
  return Number.isFinite(change) && Math.abs(change) >= 2
    ? `${usual}, ${change > 0 ? 'up' : 'down'} ${Math.abs(change)}%`
    : usual;
}

function line(measured: ChartValues, slots: number, color: string, thick: boolean): string {
  const y = scale(measured.map(({ value }) => value));
  const points = smoothed(measured, slots);
  const place = ({ at, value }: ChartValues[number]): Point => [20 + ((at + 0.5) / slots) * 950, y(value)];
  // If nothing was measured for longer than this, the line has a gap.
  const widest = Math.max(4, slots * 0.12);
  const pieces: Point[][] = [];
  points.forEach((point, i) => {
    const last = points[i - 1];
    if (!last || point.at - last.at > widest) pieces.push([]);
    pieces.at(-1)?.push(place(point));
  });
  const latest = points.at(-1);
  return (
    verticalFade('under', [0, color, 0.34], [1, color, 0]) +
    (points === measured
      ? ''
      : `<g opacity=".45">${measured.map((point) => dot(place(point), color, 3)).join('')}</g>`) +
    pieces.map((piece) => `<path d="${areaUnderCurve(piece, CHART_SIZE)}" fill="url(#under)"/>`).join('') +
    pieces
      .map((piece) =>
        piece[1] ? stroke(curve(piece), color, thick ? 4 : 2.25) : piece.map((one) => dot(one, color, 5)).join(''),
      )
      .join('') +
    (latest ? dot(place(latest), '#ffffff', thick ? 9 : 7) + dot(place(latest), color, thick ? 6 : 4.5) : '')
  );
}

/** Bars are HTML elements, so that their corners stay round when the frame is stretched. */
function bars(points: ChartValues, slots: number): string {
  const most = Math.max(...points.map(({ value }) => value));
  const known = new Map(points.map(({ at, value }) => [at, value]));
  return `<div class="bars">${Array.from({ length: slots }, (_, at) => {
    const height = ((known.get(at) ?? 0) / most) * 100;
    return `<i${height ? ` style="height:${height.toFixed(1)}%"` : ''}></i>`;
  }).join('')}</div>`;
}

const style = (count: number, color: string) => `
.bars{position:absolute;top:14%;right:2%;bottom:4%;left:2%;display:flex;align-items:flex-end;gap:${count > 40 ? '1px' : count > 20 ? '2px' : '5%'}}
.bars i{flex:1;border-radius:3px 3px 1px 1px;background:linear-gradient(${color},${withOpacity(color, 0.45)});min-width:1px;max-width:26px;margin:0 auto}
.mark{position:absolute;left:2%;top:2%;display:flex;align-items:center;gap:5px;font-size:11px;white-space:nowrap}
.mark::before{content:"";width:17px;border-top:1px dashed;opacity:.6}
@media(max-height:100px){.mark{display:none}}`;

/**
 * Adds today to a period that ends yesterday. For "the last 7 days", the app requests 7 days from a week ago on, and the
 * last of these is yesterday.
 */
function upToNow(days: Day[], today: Day): Day[] {
  return days.length > 1 && days.at(-1) === addDays(today, -1) ? [...days, today] : days;
}

/** Leaves out today for amounts that add up during a day, unless there are no other values. */
function finished(series: Series, today: Day): Series {
  if (series.measure.shape !== 'bars') return series;
  const values = series.values.filter(({ day }) => day < today);
  return values.some(({ value }) => value !== undefined) ? { ...series, values } : series;
}

export function trendPage(c: Context, backend: Backend, person: Person, days: Day[], units: Units): Response {
  const today = person.life.today();
  const series = seriesOf(backend, person, c.req.query('type') ?? '', upToNow(days, today));
  const known = series?.values.flatMap(({ value }) => value ?? []);
  if (!series || !known?.length) return messagePage(c, c.req.query('unlabeled') ? '' : 'Not enough data yet');
  const { measure } = series;
  const { points, slots } = grouped(series);
  const colors = pageColorsOf(c);
  const over = finished(series, today);
  const usual = meanOf(over.values);
  const top =
    measure.shape === 'bars'
      ? 960 - (usual / Math.max(...points.map(({ value }) => value))) * 820
      : scale(points.map(({ value }) => value))(usual);
  const drawn: PageContent = {
    style: style(slots, measure.color),
    body:
      (measure.shape === 'bars' ? bars(points, slots) : '') +
      chartSvg(
        c.req.query('unlabeled') ? '' : horizontalLine(top, colors.quiet, true),
        measure.shape === 'line' ? line(points, slots, measure.color, c.req.query('thick') === 'true') : '',
      ) +
      (c.req.query('unlabeled')
        ? ''
        : // The average is shown above the chart, as a legend. Beside the dashed line, the text would hide the chart.
          `<span class="mark">${escapeXml(formatMeasure(measure, usual, units))}</span>`),
    script: postToApp(summary(over, units)),
  };
  return embeddedPage(c, drawn);
}
