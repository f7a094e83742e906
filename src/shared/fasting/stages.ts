import type { PictureName } from '@/pictures';

/** Each picture with the length of the fast, in hours, from which it is shown. The longest fast comes first. */
const RINGS: [fromHours: number, picture: PictureName][] = [
  [70, 'fasting/stage13.png'],
  [44, 'fasting/stage12.png'],
  [35, 'fasting/stage11.png'],
  [27, 'fasting/stage10.png'],
  [24, 'fasting/stage9.png'],
  [21, 'fasting/stage8.png'],
  [17, 'fasting/stage7.png'],
  [15, 'fasting/stage6.png'],
  [12, 'fasting/stage5.png'],
  [9, 'fasting/stage4.png'],
  [5, 'fasting/stage3.png'],
  [3, 'fasting/stage2.png'],
];

export const ringPicture = (hours: number): PictureName =>
  RINGS.find(([from]) => hours >= from)?.[1] ?? 'fasting/stage1.png';

export interface FastingStep {
  /** A "stage" is a state that the body has reached. A "connector" says what happens before or after a stage. */
  kind: 'stage' | 'connector';
  text: string;
  color: string;
}

const STEPS: (FastingStep & { fromHours: number })[] = [
  { fromHours: Number.NEGATIVE_INFINITY, kind: 'connector', text: 'Started digestion', color: '#e04c45' },
  { fromHours: 2, kind: 'stage', text: 'Anabolic', color: '#f57047' },
  { fromHours: 4, kind: 'connector', text: 'Using glycogen', color: '#f1a630' },
  { fromHours: 5, kind: 'stage', text: 'Catabolic', color: '#f1d830' },
  { fromHours: 17, kind: 'connector', text: 'Using stored fat', color: '#e6f821' },
  { fromHours: 17, kind: 'stage', text: 'Fasting', color: '#8bf821' },
  { fromHours: 25, kind: 'connector', text: 'Increased ketones', color: '#54e42e' },
  { fromHours: 25, kind: 'stage', text: 'Ketosis', color: '#54e42e' },
];

const BREAKING: FastingStep = { kind: 'connector', text: 'Breaking fast', color: '#54e42e' };

export const getFastingSteps = (hours: number, finished = false): FastingStep[] => [
  ...STEPS.filter(({ fromHours }) => hours >= fromHours),
  ...(finished ? [BREAKING] : []),
];

/** Formats the length of a fast for the ring: in hours, or from 33 hours on in days. */
export function formatFastingTime(hours: number): { whole: string; decimals: string; unit: 'hours' | 'days' } {
  const inDays = Number.parseInt(hours.toFixed(7), 10) > 32;
  const [whole = '', decimals = ''] = (inDays ? hours / 24 : hours).toFixed(7).split('.');
  return { whole, decimals, unit: inDays ? 'days' : 'hours' };
}
