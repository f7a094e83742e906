/*
 * Condenses a person's days into small HTML tiles, each with one figure and a bar chart.
 * `summaryTiles` walks through the fixed list in `tiles`, drops what is hidden, not allowed or
 * without data, and passes the remaining series to `sparkline`. That order matters, because
 * `sparkline` needs at least one known value.
 */
import type { Person } from '../../account/person';
import type { Backend } from '../../backend';
import { escapeXml, roundCoordinate } from '../../drawing/svg';
import { maySee } from '../../gate';
import type { Day } from '../../life';
import { formatMeasure, type Series, seriesOf, topicOfMeasure } from '../../measures';

/** Each tile shows an average, or the total. */
const tiles: readonly [type: string, title: string, total?: true][] = [
  ['healthscore', 'Health score'],
  ['sleep', 'Sleep a night'],
  ['steps', 'Steps a day'],
  ['workouts', 'Workouts in all', true],
  ['runs', 'Running in all', true],
  ['rhr', 'Resting heart rate'],
  ['hrv', 'Variability'],
  ['mood', 'Mood'],
  ['meditation', 'Meditation in all', true],
  ['productive', 'Focused work a day'],
  ['protein', 'Protein a day'],
  ['weight', 'Weight'],
];

/** A small bar chart of the days, without texts. */
function sparkline({ measure, values }: Series): string {
  // Keeps the chart to 60 bars at most by averaging neighbouring days: 30 days stay single, 90
  // days become 45 bars of two, and 365 days become 53 bars of up to seven.
  const size = Math.ceil(values.length / 60);
  const slots = Array.from({ length: Math.ceil(values.length / size) }, (_, i) => {
    const known = values.slice(i * size, (i + 1) * size).flatMap(({ value }) => value ?? []);
    return known.length ? known.reduce((sum, value) => sum + value, 0) / known.length : undefined;
  });
  const known = slots.filter((value) => value !== undefined);
  const high = Math.max(...known);
  // Bars start at zero. Other shapes start below their lowest value, so that small changes show:
  // values from 60 to 70 give 55.99. The extra 0.01 keeps the range above zero when all values are
  // equal.
  const low = measure.shape === 'bars' ? 0 : Math.min(...known) - (high - Math.min(...known)) * 0.4 - 0.01;
  const bars = slots.map((value, i) => {
    // An unknown slot draws nothing but keeps its index, so the gap stays visible. A known zero
    // still gets a bar 2 units high.
    if (value === undefined) return '';
    const height = Math.max(2, ((value - low) / (high - low || 1)) * 34);
    return `<rect x="${roundCoordinate(i)}" y="${roundCoordinate(34 - height)}" width=".72" height="${roundCoordinate(height)}"/>`;
  });
  return `<svg viewBox="0 0 ${slots.length} 34" preserveAspectRatio="none" fill="${measure.color}" aria-hidden="true">${bars.join('')}</svg>`;
}

/** Returns a tile for each measure that has data on these days. */
export function summaryTiles(backend: Backend, owner: Person, days: readonly Day[], reader?: Person): string {
  // The figures use the units of whoever reads the page, or the owner's for a visitor.
  const { units } = (reader ?? owner).user.display_preferences;
  const found = tiles.flatMap(([type, title, total]) => {
    // This applies to the owner's own view too, before any access check.
    if (type === 'weight' && owner.user.display_preferences.hide_weight) return [];
    if (!maySee(backend, reader, owner, topicOfMeasure(type))) return [];
    const series = seriesOf(backend, owner, type, days);
    const known = series?.values.flatMap(({ value }) => value ?? []) ?? [];
    if (!series || !known.length) return [];
    const sum = known.reduce((all, value) => all + value, 0);
    // The tile's title already contains the word "steps".
    const measure = type === 'steps' ? { ...series.measure, noun: undefined } : series.measure;
    // The average counts only days with a value: 4000 and 8000 steps in an otherwise empty week
    // give 6000.
    const value = formatMeasure(measure, total ? sum : sum / known.length, units);
    return `<div class="tile"><b>${escapeXml(value)}</b><small>${escapeXml(title)}</small>${sparkline(series)}</div>`;
  });
  return found.length ? `<div class="tiles">${found.join('')}</div>` : '<p>Nothing is known of these days yet.</p>';
}
