import type { Insight } from '@/core/insights/records';

export type Texture = 'laser' | 'lasers' | 'dots3' | 'dots4' | 'dots5' | 'confetti';

/** The colours of an insight's card, which show its kind and urgency. */
export interface InsightCardPalette {
  /** The background colour. */
  base: string;
  /** The tint of the gradient over the whole background. */
  gradient: string;
  /** The tints of the gradients in the top left corner and at the right. */
  g1?: string;
  g2?: string;
  style?: Texture;
  /** The tints of the texture's layers. */
  t1?: string;
  t2?: string;
  /** The text colour, for a background that is too pale for white. */
  ink?: string;
}

/** Also used until an insight is opened, so that the colour does not give away how urgent it is. */
const DEFAULT: InsightCardPalette = { base: '#5f7884', gradient: '#9abec5' };

const CONGRATS: InsightCardPalette = {
  base: '#c4b197',
  gradient: 'rgba(240,225,180,0.65)',
  g1: '#d5b3b8',
  g2: '#ddc4a3',
  style: 'confetti',
  ink: '#2e2415',
};

/**
 * The entries are sorted by `above`, the highest first. An insight gets the first palette whose `above` is lower than the
 * insight's severity.
 */
type Grades = readonly (readonly [above: number, palette: InsightCardPalette])[];

const WARNINGS: Grades = [
  [
    85,
    { base: '#ff2d47', gradient: '#ff831f', g1: '#ffaf32', g2: '#c41c50', style: 'dots4', t1: 'rgba(150,20,90,0.6)' },
  ],
  [70, { base: '#e66234', gradient: '#fc4163', g1: 'rgba(250,190,60,0.8)', style: 'dots5', t1: 'rgba(150,20,90,0.3)' }],
  [
    65,
    {
      base: '#ff8d39',
      gradient: '#f84d36',
      g1: '#edde35',
      g2: '#ce2e5f',
      style: 'dots3',
      t1: 'rgba(240,255,40,0.35)',
      ink: '#1f1403',
    },
  ],
  [
    45,
    {
      base: '#e5be1f',
      gradient: '#e4de41',
      g1: '#ffeb63',
      g2: '#94a43b',
      style: 'lasers',
      t1: 'rgba(255,255,255,0.1)',
      ink: '#2b2400',
    },
  ],
];

const MISSING: Grades = [
  [
    35,
    {
      base: '#eb997c',
      gradient: 'rgba(215,99,160,0.6)',
      g1: '#a7397e',
      g2: '#f3bf44',
      style: 'dots5',
      t1: 'rgba(150,11,150,0.22)',
      ink: '#1f1403',
    },
  ],
  [
    20,
    {
      base: '#26bd7c',
      gradient: '#55d947',
      g1: '#bdd840',
      g2: '#187769',
      style: 'laser',
      t1: 'rgba(60,230,70,0.2)',
      t2: 'rgba(90,250,240,0.15)',
      ink: '#1f1403',
    },
  ],
];

const NOTES: Grades = [
  [
    15,
    { base: '#418b9e', gradient: '#419e89', style: 'laser', t1: 'rgba(100,255,240,0.11)', t2: 'rgba(140,150,255,0.3)' },
  ],
  [
    -Infinity,
    { base: '#384c5f', gradient: '#615978', style: 'laser', t1: 'rgba(60,230,70,0.08)', t2: 'rgba(90,250,240,0.08)' },
  ],
];

const GRADES = new Map([
  ['warning', WARNINGS],
  ['setup', MISSING],
  ['missing', MISSING],
]);

export function getInsightCardColors(insight: Insight | null | undefined): InsightCardPalette {
  if (!insight?.id || !insight.opened) return DEFAULT;
  const { insightType = '', severityScore = 0 } = insight;
  if (insightType === 'congrats') return CONGRATS;
  const grades = [...(GRADES.get(insightType) ?? []), ...NOTES];
  return grades.find(([above]) => severityScore > above)?.[1] ?? DEFAULT;
}
