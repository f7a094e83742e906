/*
 * Turns the scores of an analyzed meal into a short paragraph of plain advice. The analysis is
 * first reduced to plain numbers, then three passes each return a string: a verdict, remarks on
 * single nutrients, and advice on repeating the meal. Sentences end with a space so that the parts
 * can be joined directly, and an empty string means there is nothing to say. The remarks depend on
 * whether a verdict precedes them, and the advice on how long they are.
 */
import { Text } from 'react-native';
import type { FoodQualityAnalysis } from './records';

const READ = [
  'alcohol',
  'energyBalance',
  'energyPercent',
  'fiberAmountScore',
  'fiberScore',
  'nutrientDensity',
  'proteinGrams',
  'proteinPercent',
  'proteinScore',
  'sugarGrams',
  'sugarScore',
  'totalScore',
] as const;

/** A missing score is NaN, so that every comparison with it is false. */
type Scores = Record<(typeof READ)[number], number>;

/**
 * `??` replaces only null and undefined, so a real score of 0 stays 0 and can still trigger the
 * low-score sentences.
 */
const scoresOf = (analysis: FoodQualityAnalysis): Scores =>
  Object.fromEntries(READ.map((name) => [name, analysis[name] ?? Number.NaN])) as Scores;

/**
 * The first match wins. Where the sugar test doesn't apply, a total of 92 with an energyPercent of
 * 75 fails the first test and gets the sentence about a large meal; at exactly 70 it matches
 * neither and returns an empty string.
 */
function verdict({ totalScore, energyPercent, proteinGrams, sugarGrams, sugarScore }: Scores): string {
  if (totalScore >= 90 && energyPercent < 70) return 'This meal seems well balanced! ';
  if (proteinGrams < 1.5 * sugarGrams && sugarScore < 50 && proteinGrams < 30)
    return 'This meal has more sugar than protein, so should be eaten only rarely. ';
  if (totalScore >= 75 && energyPercent > 70)
    return 'This meal looks good, but is large. Be mindful of the size and timing of your next few meals to manage your daily average. ';
  if (totalScore >= 70) return '';
  if (totalScore > 50) return 'This meal could be improved if eaten frequently. ';
  // Reached with totals up to 50 or NaN. From 30 to 50, and for NaN, nothing is said.
  return totalScore < 30 ? 'Some deficiencies were detected with the nutrients in this meal. ' : '';
}

function sugarRemark({ alcohol, proteinGrams, sugarGrams, totalScore }: Scores, subject: string): string {
  const sugar = Math.round(sugarGrams);
  let remark = `Be mindful of your sugar intake for the day, since this meal had ${sugar} grams. `;
  if (alcohol > 5) remark = `This meal had ${sugar} grams of sugar & ${Number(alcohol.toFixed(2))} grams of alcohol. `;
  else if (totalScore < 60) remark = `${subject} had ${sugar} grams of sugar. `;
  // Compares the unrounded grams, so 80.4 is shown as 80 and still counts as over the limit.
  if (sugarGrams > 80) return `${remark}That is more than the recommended limit for a day! `;
  if (proteinGrams < 15 && sugarGrams > 40)
    return `${remark}This much sugar in an imbalanced meal can disrupt your glucose levels and cause you to feel tired after a few hours. `;
  return remark;
}

function alcoholRemark({ alcohol, energyBalance, nutrientDensity }: Scores): string {
  const found = `${Math.round(alcohol)} grams of alcohol detected, which`;
  const surplus = 'adds extra calories without nutrients (pushing you far into an energy surplus)';
  if (alcohol > 40) return `${found} ${surplus} and can increase bodyfat levels. `;
  if (energyBalance > 300) return `${found} ${surplus}. `;
  if (nutrientDensity < 50)
    return `${found} can add empty calories (reducing nutrient density) and decrease sleep quality. `;
  return `${found} can reduce nutrient density and your sleep quality after the meal. `;
}

function remarks(scores: Scores, hasVerdict: boolean): string {
  const { alcohol, fiberAmountScore, fiberScore, nutrientDensity, proteinGrams } = scores;
  const { proteinPercent, proteinScore, sugarGrams, sugarScore, totalScore } = scores;
  let text = '';
  // Only one of the two remarks appears. Alcohol next to a sugar remark is mentioned inside it, if
  // above 5 grams.
  if (sugarScore < 70 && sugarGrams > 20) text += sugarRemark(scores, hasVerdict ? 'It' : 'This meal');
  else if (alcohol > 10) text += alcoholRemark(scores);

  if (proteinScore >= 80 && proteinPercent >= 25)
    text += `This meal is ${proteinPercent.toFixed(1)}% protein, which helps maintain muscle mass & satiety. `;
  else if (proteinScore < 25 && proteinGrams < 10)
    text += `This meal is ${text && 'also '}low in protein, which can result in feeling hungry or low energy soon after, and loss of muscle mass over time. `;

  if (totalScore >= 80 && nutrientDensity > 60 && fiberScore > 60)
    text += 'This meal has many of the nutrients you need. ';

  if (sugarScore < 40)
    text += 'This meal may cause a spike in your glucose levels. Walking after may help counteract this slightly. ';
  else if (totalScore > 80 && sugarScore > 90) text += 'This meal may help maintain stable glucose levels. ';

  // `gradeFiber` sets the amount score to 1 if fiber is missing or zero, so such meals get this
  // remark too. With a target of 15 grams, 0.4 grams score 2.7 and also count.
  if (totalScore >= 45 && fiberAmountScore < 3)
    text += `This meal is very low in fiber${totalScore >= 70 ? ', though' : ' which can be increased with vegetables and whole grains'}. `;
  if (totalScore >= 50 && nutrientDensity < 40)
    text += 'The ratio of vitamins and minerals in this meal is low, which can impact your health if eaten often. ';
  return text;
}

function advice({ energyPercent, nutrientDensity, proteinGrams, totalScore }: Scores): string {
  if (totalScore >= 90 && energyPercent < 70) return 'This meal is great to repeat daily. ';
  if (totalScore >= 75 && totalScore < 90 && energyPercent < 60) return 'You should eat meals like these often! ';
  if (totalScore > 55) {
    if (proteinGrams < 20 && nutrientDensity < 50)
      return 'Try increasing the amount of protein and vegetables if you repeat this meal, to ensure you get enough\u00a0nutrients. ';
    return proteinGrams < 15 ? 'Try adding more protein the next time you eat this. ' : '';
  }
  if (totalScore >= 50) return '';
  if (totalScore >= 20) return 'Try to not repeat this more than a few times a\u00a0week. ';
  // The second look at totalScore matters for NaN, which fails every test above and would
  // otherwise get this advice whenever energyPercent is over 60.
  return totalScore < 20 && energyPercent > 60
    ? 'Try to eat this just a few times a month on special\u00a0occasions. '
    : '';
}

/** Explains the grade of a meal. After long remarks, the advice is left out or gets a paragraph of its own. */
export function getFoodGradeSentence(analysis: FoodQualityAnalysis, _strict?: boolean) {
  const scores = scoresOf(analysis);
  const opening = verdict(scores);
  const middle = remarks(scores, opening !== '');
  // Remarks of 120 characters put the advice after a blank line; 150 or more drop it.
  const closing = middle.length < 150 ? advice(scores) : '';
  return (
    <Text>
      {opening}
      {middle}
      {closing && middle.length > 100 ? `\n\n${closing}` : closing}
    </Text>
  );
}
