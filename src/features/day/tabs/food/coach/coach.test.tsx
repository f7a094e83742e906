/*
 * Tests the coach's tiles and verdict through the box that contains them, so each case also covers
 * how the analysis and totals are passed down. The tables sit close to the thresholds in the code,
 * and a changed comparison or limit should therefore fail at least one row. Labels, remarks and
 * grades are found by their visible text, and colours are read from the style of that text.
 */
import { render, screen } from '@testing-library/react-native';
import { FoodAnalysis } from '@/core/food/FoodAnalysis';
import type { FoodQualityAnalysis } from '@/core/food/records';
import { parseLocalTime } from '@/core/tarrow/sampleRecords';
import { loadDrawing } from '@/pictures';
import { MetabolicCoachBox } from './MetabolicCoachBox';

// Loads the picture in advance, so that it doesn't cause a re-render in the middle of a test.
beforeAll(() => loadDrawing('meals/energy.png'));

/**
 * Starts from an empty workspace, so a case names only the amounts it is about.
 */
const totals = (amounts: object) => ({ ...FoodAnalysis.getEmptyWorkspace(), ...amounts });
const cluster = (clock: string, calories: number) => ({
  startTime: parseLocalTime(`2024-03-05 ${clock}`),
  totals: totals({ calories }),
});
/**
 * Relies on the label's style being an array whose last entry holds the colour. Adding another
 * style after it would break the colour tests.
 */
const colorOf = (text: string) => screen.getByText(text).props.style.at(-1).color;

/**
 * 301 kilocalories is the smallest whole number that gets a grade. The snack below has 300 and
 * gets none, although its cluster is the same.
 */
const meal = { scope: 'meal', analysis: { totalScore: 86 }, totals: totals({ calories: 301 }), tl: false } as const;
const once = [cluster('12:00', 301)];

test.each([
  ['a meal', { ...meal, clusters: once }, 'A', undefined],
  [
    'a meal under strict grading',
    { ...meal, clusters: once, tl: true },
    'A-',
    /Strict grading mode is on in settings\.$/,
  ],
  ['a snack', { ...meal, clusters: once, totals: totals({ calories: 300 }) }, undefined, undefined],
  ['a day', { ...meal, clusters: once, scope: 'day' as const }, undefined, undefined],
  [
    'two meals and a coffee',
    { ...meal, clusters: [cluster('09:00', 400), cluster('11:00', 15), cluster('14:30', 300)] },
    undefined,
    /^3 meals detected with varying grades at 9:00 am and 11:00 am\. The averaged grade is around A\./,
  ],
])('the verdict on %s', (_, props, letter, text) => {
  // The pattern matches a text that is nothing but a grade, so a grade within a sentence doesn't
  // count, and the letters V, M and P of the nutrient densities fall outside its range. Without a
  // match the result is undefined, which is what the cases without a letter expect.
  render(<MetabolicCoachBox {...props} />);
  expect(screen.queryByText(/^[A-F][+-]?$/)?.props.children).toBe(letter);
  if (text) screen.getByText(text);
  // The tiles have to appear even when there is no verdict.
  screen.getByText('Energy Balance');
});

// 60.05 and 80.05 lie just above the limits for orange and red, while 25 is the lowest energy
// whose deficit is green. The empty analysis shows that an unknown protein score leaves "Loss" in
// the neutral colour.
test.each<[FoodQualityAnalysis, string, string]>([
  [{ energyPercent: 60.05 }, 'Surplus', '#d87d24'],
  [{ energyPercent: 80.05 }, 'Surplus', '#f52249'],
  [{ energyPercent: 25 }, 'Deficit', '#70ba39'],
  [{ energyPercent: 5 }, 'Deficit', '#d87d24'],
  [{ processing: 10 }, 'Processed', '#f52249'],
  [{ processing: 99 }, 'Whole', '#70ba39'],
  [{ proteinScore: 24 }, 'Loss', '#f52249'],
  [{}, 'Loss', 'rgba(205,225,255,0.64)'],
])('%j colours "%s" %s', (analysis, label, color) => {
  render(<MetabolicCoachBox scope="day" analysis={analysis} totals={totals({ calories: 900 })} />);
  expect(colorOf(label)).toBe(color);
});

/**
 * Picks out the remarks but not the titles: "stabilize" doesn't match "Glucose Stability", nor
 * "balanced" "Energy Balance".
 */
const GLUCOSE = /carbohydrates$|sugar|balanced|spike|stabilize/i;
// The whole list is compared, so a row also fails on a remark too many. In the second row the
// remark on high sugar suppresses the one with the 55 grams. In the fourth, exactly 60%
// carbohydrates is neither above nor below the limit.
test.each([
  [{ carbPercent: 61.4 }, {}, ['This meal was 61% carbohydrates']],
  [{ carbPercent: 50, sugar: 55 }, { sugarAmountScore: 20 }, ['This meal has a high amount of sugar!']],
  [{ carbPercent: 50, sugar: 55.4 }, { sugarAmountScore: 40 }, ['This meal had 55 grams of sugar!']],
  [{ carbPercent: 60, sugar: 14 }, { sugarAmountScore: 91, carbPercentScore: 81 }, ['Low amount of sugar']],
  [{ sugar: 60 }, { carbPercentScore: 39 }, ['Imbalanced meal can cause a glucose spike']],
])('food with %j and %j', (amounts, scores, remarks) => {
  render(<MetabolicCoachBox scope="day" analysis={scores} totals={totals(amounts)} />);
  expect(screen.queryAllByText(GLUCOSE).map(({ props }) => props.children)).toEqual(remarks);
});
