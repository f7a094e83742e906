import type { Context } from 'hono';
import { isDemo } from '../../account/demo';
import type { Person } from '../../account/person';
import type { Backend } from '../../backend';
import type { Point } from '../../drawing/svg';
import type { Day, HourlyAppUse, Timestamp } from '../../life';
import { pickAppForDemo } from '../demoDay';
import { embeddedPage, messagePage, pageColorsOf } from '../page';
import { requestedPeriod } from './heart';
import { areaUnderCurve, CHART_SIZE, chartSvg, curve, horizontalLine, stroke, verticalFade } from './plot';

const HOUR = 3_600_000;

const good = '#3ddc84';
const other = '#ff5a5f';

type Side = { color: string; counts(app: HourlyAppUse): boolean };
const sides: readonly Side[] = [
  { color: good, counts: ({ productivity }) => productivity > 0 },
  { color: other, counts: ({ productivity }) => productivity <= 0 },
];

/** Seconds at the computer in each hour between `from` and `to`. */
function hours(apps: readonly HourlyAppUse[], from: Timestamp, to: Timestamp): number[] {
  const slots = Array.from({ length: Math.ceil((to - from) / HOUR) }, () => 0);
  for (const { start, seconds } of apps) {
    const slot = Math.floor((start - from) / HOUR);
    const held = slots[slot];
    if (held !== undefined) slots[slot] = held + seconds;
  }
  return slots;
}

/** Returns the points of a curve over the hours. It begins and ends at the height `base`, and rises by at most `reach`. */
function wave(seconds: readonly number[], most: number, base: number, reach: number): Point[] {
  const width = CHART_SIZE / seconds.length;
  const heights = seconds.map((value) => base - Math.min(1, value / most) * reach);
  return [[0, base], ...heights.map((y, i): Point => [(i + 0.5) * width, y]), [CHART_SIZE, base]];
}

/**
 * Time at the computer by hour. Small charts are a single curve, green where the work was productive and red where it was
 * not. The large chart has two rows of bars: productive time above the middle line, and other time below it.
 */
export function productivityPage(c: Context, _: Backend, person: Person, days: Day[]): Response {
  const { from, to, days: shown } = requestedPeriod(c, person, days);
  const used = shown.flatMap((day) => person.life.planOf(day).apps);
  const named = c.req.query('app')?.replace(/\/$/, '');
  const wanted = named && isDemo(person) && c.req.query('demo') ? pickAppForDemo(named, used) : named;
  const apps = used.filter(({ activity }) => !wanted || activity === wanted);
  if (!apps.length) return messagePage(c, '');
  const colors = pageColorsOf(c);

  if (c.req.query('sparkline') === 'true' || c.req.query('style') === 'line') {
    const all = hours(apps, from, to);
    const productive = hours(
      apps.filter(({ productivity }) => productivity > 0),
      from,
      to,
    );
    const points = wave(all, Math.max(...all, wanted ? 1200 : 2400), 940, 780);
    const tones = all.map((seconds, i) => {
      const share = seconds ? (productive[i] ?? 0) / seconds : undefined;
      const offset = ((i + 0.5) / all.length).toFixed(3);
      // Hours without computer use are faint, because the app's screens write text over them.
      if (share === undefined) return `<stop offset="${offset}" stop-color="#5f7884" stop-opacity=".22"/>`;
      return `<stop offset="${offset}" stop-color="${share > 0.6 ? good : share > 0.3 ? '#f5d547' : other}"/>`;
    });
    return embeddedPage(c, {
      body: chartSvg(
        `<linearGradient id="work" gradientUnits="userSpaceOnUse" x1="0" x2="${CHART_SIZE}">${tones.join('')}</linearGradient>`,
        verticalFade('deep', [0, '#fff', 0.5], [1, '#fff', 0.06]),
        '<mask id="soft"><rect width="1000" height="1000" fill="url(#deep)"/></mask>',
        `<path d="${areaUnderCurve(points, 940)}" fill="url(#work)" mask="url(#soft)"/>`,
        stroke(curve(points), 'url(#work)', c.req.query('thin') ? 1 : 1.5),
      ),
    });
  }

  const most = Math.max(...sides.flatMap(({ counts }) => hours(apps.filter(counts), from, to)), 2400);
  return embeddedPage(c, {
    body: chartSvg(
      horizontalLine(CHART_SIZE / 2, colors.hairline),
      ...sides.map(({ color, counts }, i) => {
        const seconds = hours(apps.filter(counts), from, to);
        const width = CHART_SIZE / seconds.length;
        return seconds
          .map((value, hour) => {
            if (!value) return '';
            const size = Math.max(14, (value / most) * 440);
            const y = i ? CHART_SIZE / 2 + 12 : CHART_SIZE / 2 - 12 - size;
            return `<rect x="${(hour * width + width * 0.12).toFixed(1)}" y="${y.toFixed(1)}" width="${(width * 0.76).toFixed(1)}" height="${size.toFixed(1)}" fill="${color}"/>`;
          })
          .join('');
      }),
    ),
  });
}
