import type { MoodDimension } from '@/core/mood/records';

const GRADES = [
  [90, '#37efca'],
  [80, '#25c255'],
  [70, '#bccc32'],
  [60, '#da9a2b'],
  [50, '#cc4829'],
] as const;

export const moodGradeColor = (total: number): string => GRADES.find(([from]) => total >= from)?.[1] ?? '#8e2b13';

const COLORS: Record<MoodDimension, { high: string; low: string }> = {
  happiness: { high: '#188e28', low: '#ad2d0f' },
  energy: { high: '#90be22', low: '#d7642b' },
  social: { high: '#1b9a94', low: '#ba0f02' },
  wellness: { high: '#0889dd', low: '#b80fe9' },
};

export interface MoodChip {
  text: string;
  /** Undefined if the value is only mildly high or low. */
  color?: string;
}

/**
 * A rule for a chip, which is a short label such as "Happy". Each dimension shows the chip of the first rule that applies.
 */
type Rule = [side: 'above' | 'below', bound: number, text: string, mild?: 'mild'];
type Rules = [MoodDimension, Rule[]][];

/** For the result right after a survey. */
export const SURVEY_CHIP_RULES: Rules = [
  [
    'happiness',
    [
      ['above', 90, 'Very Happy'],
      ['above', 75, 'Happy'],
      ['below', 20, 'Sad'],
      ['below', 40, 'Not Happy'],
    ],
  ],
  [
    'energy',
    [
      ['above', 85, 'High energy'],
      ['above', 70, 'Strong'],
      ['below', 30, 'Very Tired'],
      ['below', 50, 'Low Energy'],
    ],
  ],
  [
    'social',
    [
      ['above', 80, 'Sociable'],
      ['below', 50, 'Not Social'],
    ],
  ],
  [
    'wellness',
    [
      ['above', 80, 'Calm'],
      ['below', 50, 'Anxious'],
    ],
  ],
];

/** For the history. Most bounds are higher than in `SURVEY_CHIP_RULES`, so more values count as low, and fewer as high. */
export const HISTORY_CHIP_RULES: Rules = [
  [
    'happiness',
    [
      ['above', 75, 'Happy'],
      ['below', 40, 'Sad'],
      ['below', 50, 'Unhappy'],
      ['below', 60, 'Unhappy', 'mild'],
    ],
  ],
  [
    'energy',
    [
      ['above', 80, 'Strong'],
      ['below', 50, 'Tired'],
      ['below', 60, 'Tired', 'mild'],
    ],
  ],
  [
    'social',
    [
      ['above', 90, 'Friendly'],
      ['below', 40, 'Angry'],
      ['below', 45, 'Hostile'],
      ['below', 60, 'Hostile', 'mild'],
    ],
  ],
  [
    'wellness',
    [
      ['above', 90, 'Calm'],
      ['below', 60, 'Worried'],
    ],
  ],
];

export function getMoodChips(score: Record<MoodDimension, number>, rules: Rules): MoodChip[] {
  return rules.flatMap(([dimension, ofDimension]) => {
    const value = score[dimension];
    const rule = ofDimension.find(([side, bound]) => (side === 'above' ? value > bound : value < bound));
    if (!rule) return [];
    const [side, , text, mild] = rule;
    return { text, color: mild ? undefined : COLORS[dimension][side === 'above' ? 'high' : 'low'] };
  });
}
