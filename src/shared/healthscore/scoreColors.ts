type Score = number | null | undefined;
/** A score gets the colour of the first entry whose `above` it exceeds. */
type Steps = readonly (readonly [above: number, color: string])[];

const MISSING = '#5f7884';

const HEALTH: Steps = [
  [90, '#3cc780'],
  [80, '#84c73c'],
  [75, '#9fd32e'],
  [70, '#ccdf29'],
  [65, '#d7d130'],
  [60, '#ce9321'],
  [50, '#c24f2b'],
  [0, '#c22b4e'],
];

const GRADES: Steps = [
  [90, '#58b883'],
  [86, '#a5c36e'],
  [83, '#aecf71'],
  [80, '#d9d36d'],
  [75, '#ebbe5d'],
  [70, '#f0a36b'],
  [65, '#eb9269'],
  [60, '#e68075'],
  [50, '#e9656e'],
  [0, '#dc4f59'],
];

const find = (steps: Steps, score: number) => steps.find(([above]) => score > above)?.[1];

export const getHealthScoreColor = (score: Score): string => find(HEALTH, score ?? 0) ?? MISSING;

/** Softer colours than those of `getHealthScoreColor`, for grades and texts. Scores below 0 get a colour, too. */
export function getGradeColor(score: Score): string {
  if (!score) return 'rgba(120,160,190,0.7)';
  return find(GRADES, score) ?? `hsla(${1.88 * score - 65}, 99%, 41%, 0.99)`;
}

/** From red at 0 to green at 100. */
export const getHealthBarColor = (value: Score): string => (value ? `hsla(${value}, 90%, 40%, 0.9)` : MISSING);

/** For values that should be low, such as jet lag. */
export const getNegativeHealthBarColor = (value: Score): string =>
  value ? `hsla(${100 - 1.7 * value}, 90%, 40%, 0.9)` : MISSING;

export const getTextScoreColor = (value: Score): string => (value ? `hsla(${value + 18}, 99%, 42%, 0.99)` : MISSING);
