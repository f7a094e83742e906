import { type Drawing, type Shape, stops } from './drawing';

const SIDE = 100;
const MIDDLE = SIDE / 2;

interface Dial {
  /** Degrees clockwise from the top. */
  start: number;
  sweep: number;
  stroke: number;
  colors: readonly [from: string, to: string];
}

const SCORE_STEPS = [5, 10, 15, 20, 25, 30, 35, 40, 45, 50, 55, 60, 65, 70, 75, 80, 85, 90, 95, 100] as const;
export type ScoreStep = (typeof SCORE_STEPS)[number];

/** One picture for each step of a score, as `prefix_5.png` to `prefix_100.png`. */
export const dials = <Prefix extends string>(prefix: Prefix, dial: Dial) =>
  Object.fromEntries(SCORE_STEPS.map((step) => [`${prefix}_${step}.png`, filledDial(dial, step)])) as Record<
    `${Prefix}_${ScoreStep}.png`,
    Drawing
  >;

function filledDial({ start, sweep, stroke, colors }: Dial, percent: number): Drawing {
  const radius = MIDDLE - stroke / 2 - 1;
  // An arc that ends where it starts would be none at all.
  const angle = Math.min(359.9, (sweep * percent) / 100);
  const at = (degrees: number) => {
    const turn = ((degrees - 90) * Math.PI) / 180;
    return `${(MIDDLE + radius * Math.cos(turn)).toFixed(2)} ${(MIDDLE + radius * Math.sin(turn)).toFixed(2)}`;
  };
  const d = `M${at(start)}A${radius} ${radius} 0 ${angle > 180 ? 1 : 0} 1 ${at(start + angle)}`;
  const arc: Shape = ['path', { d, fill: 'none', stroke: 'url(#shine)', strokeWidth: stroke, strokeLinecap: 'round' }];
  const light = { id: 'shine', x1: 0, y1: 0, x2: SIDE, y2: SIDE, gradientUnits: 'userSpaceOnUse' };
  return {
    width: SIDE,
    height: SIDE,
    color: '#ffffff',
    fit: 'contain',
    shapes: [['defs', {}, [['linearGradient', light, stops(...colors)]]], arc],
  };
}

/** What lies under the filled part. */
export const emptyDial = (dial: Omit<Dial, 'colors'>): Drawing =>
  filledDial({ ...dial, colors: ['rgba(145,201,230,0.16)', 'rgba(145,201,230,0.16)'] }, 100);
