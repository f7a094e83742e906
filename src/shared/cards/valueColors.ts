import type { Sport } from '@/core/tarrow/records';
import { MILES_PER_METRE } from '@/core/text/units';

/** The colours for step counts, everywhere in the app. A count gets the first row whose `above` it exceeds. */
const stepBands = [
  { above: 20_000, text: '#18adc3', tint: '#1ba356' },
  { above: 15_000, text: '#29c3b6', tint: '#1ba356' },
  { above: 8000, text: '#2cb366', tint: '#1ba356' },
  { above: 6000, text: '#eddc1d', tint: '#bcba02' },
  { above: 3000, text: '#fba120', tint: '#dc8804' },
  { above: Number.NEGATIVE_INFINITY, text: '#e25a3a', tint: '#ca4728' },
] as const;

const bandOf = (steps: number | null | undefined) => (steps ? stepBands.find(({ above }) => steps > above) : undefined);

export const getStepsTextColor = (steps?: number | null): string | undefined => bandOf(steps)?.text;
export const getStepsTintColor = (steps?: number | null): string | undefined => bandOf(steps)?.tint;

/** A continuous scale for a step count: from red through yellow and green to cyan. */
export const getStepsColorHex = (steps?: number | string | null): string =>
  `hsla(${Math.min(180, (Number(steps) || 0) / 80)}, 82%, 35%, 0.98)`;

const FAST = '#22c180';
const GOOD = '#8ad828';
const FAIR = '#e7d21e';
const SLOW = '#ea8f2e';

type Way = Pick<Sport, 'meters' | 'duration'> | null | undefined;

/**
 * Returns a function that grades a pace. The arguments are the paces, in minutes per mile, below which it is fast, good or
 * fair.
 */
const paceColor =
  (fast: number, good: number, fair: number) =>
  (way: Way): string => {
    const { meters = 0, duration = 0 } = way ?? {};
    // A workout of up to 100 metres or 100 seconds is too short to be graded.
    if (!(meters > 100 && duration > 100)) return GOOD;
    const pace = duration / 60 / (MILES_PER_METRE * meters);
    if (pace < fast) return FAST;
    if (pace < good) return GOOD;
    return pace < fair ? FAIR : SLOW;
  };

export const getRunPaceColor = paceColor(9, 10, 11.5);
export const getBikePaceColor = paceColor(4, 6, 8);
