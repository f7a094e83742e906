/*
 * Checks the health score helpers through the object that the folder exports. The first tables
 * cover the pure functions, mostly at the bounds where a grade, word or colour changes. The later
 * tests render the bubble, bars and breakdown and look at the resulting texts and widths.
 */
import { render, screen } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { loadDrawing } from '@/pictures';
import { HealthScoreHelpers as Helpers, type ScoreParts } from '.';

// The two scales part at their bounds: 97 is above 96, hence A+, but the strict A+ starts at 99,
// so it falls to A. A score of 5 isn't above 5 and gets no normal letter, while the strict scale
// still has one for anything above 0.
test.each([
  [99, 'A+', 'A+'],
  [97, 'A+', 'A'],
  [90, 'A', 'A-'],
  [80, 'B', 'B-'],
  [76.5, 'C+', 'C+'],
  [72, 'C', 'C-'],
  [60, 'C', 'D-'],
  [30, 'D', 'T'],
  [5, '?', '0'],
  [0, '?', '?'],
  [undefined, '?', '?'],
])('%d is %s, and %s when graded hard', (score, grade, strict) => {
  expect([Helpers.getScoreGrade(score, false), Helpers.getScoreGrade(score, true)]).toEqual([grade, strict]);
});

// 0 and -3 take different paths: 0 counts as no score at all, while a negative score is looked up
// and matches no step.
test.each([
  [97, 'Perfect', 'Perfect'],
  [70, 'Average', 'Acceptable'],
  [50, 'Not Ideal', 'Unhealthy'],
  [0, 'Unknown', 'Unknown'],
  [-3, 'Missing', 'Missing'],
])('%d is called %s, and %s when graded hard', (score, word, strict) => {
  expect([Helpers.getOwlGrade(score, false), Helpers.getOwlGrade(score, true)]).toEqual([word, strict]);
});

// A delta of 0 takes the worse phrase. The `constructor` row makes sure that a name which plain
// JavaScript objects inherit isn't mistaken for a known category.
test.each([
  [{ category: 'sleep_duration', delta: 0 }, false, 'slept less'],
  [{ category: 'stress', delta: -2 }, true, 'more stress'],
  [{ category: 'activity_steps', delta: 2 }, false, 'been walking more'],
  [{ category: 'vo2max', delta: 2 }, true, 'had higher VO₂ Max'],
  [{ category: 'constructor', delta: 2 }, true, ''],
  [{ delta: 2 }, true, ''],
])('the change %j, short: %s, reads "%s"', (diff, short, text) => {
  expect(Helpers.getDiffText(diff, short)).toBe(text);
});

// Covers scores that sit exactly on a bound, which belong to the next lower step: 86 gets the
// colour of 83. Below 0, `getGradeColor` computes a hue: 1.88 * -10 - 65 = -83.8. `as const` keeps
// the names literal, so they can index the helpers.
test.each([
  ['getHealthBarColor', 72.5, 'hsla(72.5, 90%, 40%, 0.9)'],
  ['getHealthBarColor', 0, '#5f7884'],
  ['getNegativeHealthBarColor', 60, 'hsla(-2, 90%, 40%, 0.9)'],
  ['getTextScoreColor', 50, 'hsla(68, 99%, 42%, 0.99)'],
  ['getGradeColor', -10, 'hsla(-83.8, 99%, 41%, 0.99)'],
  ['getGradeColor', 0, 'rgba(120,160,190,0.7)'],
  ['getGradeColor', 86, '#aecf71'],
  ['getHealthScoreColor', 90, '#84c73c'],
  ['getHealthScoreColor', -1, '#5f7884'],
] as const)('%s of %d is %s', (name, score, color) => {
  expect(Helpers[name](score)).toBe(color);
});

beforeAll(() => loadDrawing('insights/hex.png'));
const draw = (element: ReactElement | null) => render(<View>{element}</View>);
/**
 * Matches just the host elements, whose type is the string `Text`, so the component wrapped around
 * each one isn't counted too. The children are returned raw, which is why the score is expected as
 * a number.
 */
const texts = () =>
  screen.UNSAFE_root.findAll(({ type }) => String(type) === 'Text').map(({ props }) => props.children);

// The last row has no third text, because a total of 0 draws the spinner.
test.each([
  [{ totalScore: 65, lite: true }, ['ESTIMATED', 'HEALTHSPAN', 65]],
  [{ totalScore: 65.5, lite: true }, ['ESTIMATED', 'LIFESPAN', 66]],
  [{ totalScore: 0 }, ['HEALTH', 'SCORE']],
])('the bubble of %j', (score, expected) => {
  draw(Helpers.renderHealthScoreBubble(score));
  expect(texts()).toEqual(expected);
});

const flat = (style: object | undefined): { width?: string } => StyleSheet.flatten(style) ?? {};
test.each<[ScoreParts, string, string]>([
  [{ places_circadian: 97, immune: 70 }, 'IMMUNITY', '70%'],
  [{ places_circadian: 0, immune: 70 }, 'IMMUNITY', '70%'],
  [{ places_circadian: 40, immune: 70 }, 'JETLAG', '60%'],
])('the parts %j have a bar %s of %s', (parts, label, width) => {
  draw(Helpers.renderHealthScoreBars(parts));
  // Climbs from the label to the whole item, then collects everything below with a width. The item
  // has a width of its own, so the last match is taken, which is the fill.
  const shell = screen.getByText(label).parent?.parent?.findAll(({ props }) => 'width' in flat(props.style));
  expect(flat(shell?.at(-1)?.props.style).width).toBe(width);
});

// Six messages are five of the seven good factors plus the single missing one. The empty `ok` list
// must not leave a header behind.
test('the breakdown shows the first factors of each list that has any', () => {
  const factor = (icon: string) => ({ type: icon, message: `About ${icon}`, icon });
  const good = ['protein', 'a', 'b', 'c', 'd', 'e', 'f'].map(factor);
  draw(Helpers.renderHealthScoreDetails({ good, ok: [], missing: [factor('coffee')] }));
  expect(screen.getAllByText(/^About/)).toHaveLength(6);
  screen.getByText('MISSING');
  expect(screen.queryByText('AVERAGE')).toBeNull();
});
