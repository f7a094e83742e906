/*
 * Renders two views of one week as embedded pages: a grid of HTML cells with a row per measure,
 * and an SVG with a row per day. Both use just the first entry of `days` and derive the other six
 * themselves, but `weekGridPage` takes it as the start of the week and `mindmapPage` as its end.
 * Without an entry, today takes that place. The grid reads its values through `seriesOf` and
 * shortens them with `brief`, while the other view reads the day plans in `life` directly.
 */
import type { Context } from 'hono';
import type { Units } from '../../../src/core/user/records';
import type { Person } from '../../account/person';
import type { Backend } from '../../backend';
import { escapeXml, mixColors } from '../../drawing/svg';
import { addDays, type Day, daysFrom } from '../../life';
import { formatMeasure, type Series, seriesOf } from '../../measures';
import { embeddedPage, pageColorsOf } from '../page';
import { CHART_SIZE, chartSvg, stroke } from './plot';

/** The rows of the week, in the order and colours of the labels on the app's screen. */
const rows = [
  ['weather', '#f7d447'],
  ['computer', '#3ddc84'],
  ['steps', '#29befc'],
  ['sleep', '#8f6bff'],
  ['hrv', '#ff5a9c'],
  ['rhr', '#ff5a9c'],
] as const;

/** Shortens a value to fit into a cell: whole hours and thousands. */
function brief(measure: Series['measure'], value: number, units: Units): string {
  const whole = { time: 3600, count: 1000 }[measure.unit as string];
  // Values up to one whole unit stay exact, so 900 steps don't turn into 1,000 and ten minutes
  // don't turn into 0 hours. Above that, 27,000 seconds (7.5 hours) become 28,800. Other units
  // have no entry in the table and pass unchanged.
  const rounded = whole && value > whole ? Math.round(value / whole) * whole : value;
  // The unit has to go first, because the second pattern only matches thousands at the very end:
  // "8,000 steps" becomes "8,000" and then "8k".
  return formatMeasure(measure, rounded, units)
    .replace(/ (steps|bpm|ms)$/, '')
    .replace(/,000$/, 'k');
}

/** Six measures of seven days, one below the other. The higher the value, the fuller the cell. */
export function weekGridPage(c: Context, backend: Backend, person: Person, days: Day[]): Response {
  const first = days[0] ?? person.life.today();
  const week = daysFrom(first, addDays(first, 6));
  const { units } = person.user.display_preferences;
  const cells = rows.map(([type, color]) => {
    const series = seriesOf(backend, person, type, week);
    if (!series) return '';
    const { measure } = series;
    const values = series.values.map(({ value }) => value);
    const known = values.filter((value) => value !== undefined);
    // Without known values these are infinite, but then every cell below returns before using
    // them.
    const low = Math.min(...known);
    // Equal values would give a range of 0, so 1 keeps the divisions below defined.
    const range = Math.max(...known) - low || 1;
    return values
      .map((value) => {
        // The empty cell holds the place of the day. Cells flow into seven columns, so leaving one
        // out would shift all that follow.
        if (value === undefined) return '<i></i>';
        // Bars are filled in proportion to the highest value: with 4,000 and 8,000 steps, the
        // lower cell is half full. Other measures spread from 25% at the lowest value to 100% at
        // the highest, so 60 between 50 and 70 gives 63%.
        const share = measure.shape === 'bars' ? value / (low + range) : 0.25 + 0.75 * ((value - low) / range);
        return `<i style="--fill:${Math.round(share * 100)}%;--color:${color}">${escapeXml(brief(measure, value, units))}</i>`;
      })
      .join('');
  });
  return embeddedPage(c, {
    style: `.stack{position:absolute;top:1%;right:1%;bottom:1%;left:1%;display:grid;grid-template-columns:repeat(7,1fr);grid-template-rows:repeat(6,1fr);gap:3px}
.stack i{position:relative;display:grid;place-items:center;font-style:normal;border-radius:4px;overflow:hidden;background:rgba(145,201,230,.07);text-shadow:0 1px 2px rgba(0,0,0,.35)}
.stack i::before{content:"";position:absolute;right:0;bottom:0;left:0;height:var(--fill,0);background:var(--color);opacity:.42;z-index:-1}`,
    body: `<div class="stack">${cells.join('')}</div>`,
  });
}

/**
 * The computer use of the week that ends on a day: a row for each day, in which the colour shows how productive each hour
 * was.
 */
export function mindmapPage(c: Context, _: Backend, { life }: Person, days: Day[]): Response {
  const last = days[0] ?? life.today();
  const week = daysFrom(addDays(last, -6), last);
  const colors = pageColorsOf(c);
  const shapes = week.flatMap((day, row) => {
    const start = life.at(day, 0);
    const y = ((row + 0.5) / 7) * CHART_SIZE;
    const x = (time: number) => ((time - start) / 86_400_000) * CHART_SIZE;
    const plan = life.planOf(day);
    const hours = new Map<number, { productive: number; all: number }>();
    for (const { start: begun, seconds, productivity } of plan.apps) {
      // Several apps can share a start, so their seconds are added up under it.
      const held = hours.get(begun) ?? { productive: 0, all: 0 };
      hours.set(begun, { productive: held.productive + (productivity > 0 ? seconds : 0), all: held.all + seconds });
    }
    // Later shapes are painted over earlier ones: the hairline is at the back, then the hours,
    // then the songs as dots 34 units above the middle of the row.
    return [
      stroke(`M0 ${y.toFixed(1)}H${CHART_SIZE}`, colors.hairline, 1),
      ...[...hours].map(([begun, { productive, all }]) => {
        // The factor lets the colour reach its productive end at five sixths of the time. Half
        // productive gives 0.6.
        const color = mixColors('#ffdc23', '#37d339', Math.min(1, (productive / all) * 1.2));
        // The stroke begins 5 minutes after the start and ends at minute 55 at the latest, which
        // leaves a gap between full hours. With 1,800 seconds it runs from minute 5 to minute 30
        // and is about 7.7 wide; the width stops growing at 12.
        return stroke(
          `M${x(begun + 300_000).toFixed(1)} ${y.toFixed(1)}H${x(begun + Math.min(all, 3300) * 1000).toFixed(1)}`,
          color,
          3 + Math.min(9, all / 380),
        );
      }),
      ...plan.songs.map((song) => stroke(`M${x(song.start).toFixed(1)} ${(y - 34).toFixed(1)}h0`, '#8f77e6', 4)),
    ];
  });
  return embeddedPage(c, { body: chartSvg(...shapes) });
}
