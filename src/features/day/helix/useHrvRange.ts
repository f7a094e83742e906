import { useEffect, useMemo, useState } from 'react';
import type { HrvSample } from '@/core/tarrow/records';
import { useTimers } from '@/shared/useTimers';

type Samples = readonly HrvSample[] | undefined;

export interface HrvRange {
  minHrv: Partial<HrvSample>;
  maxHrv: Partial<HrvSample>;
}

const OPENING = 800;
const UNKNOWN: HrvRange = { minHrv: {}, maxHrv: {} };

/** Of equal samples the first. */
function rangeOf(samples: Samples): HrvRange {
  const [first, ...others] = samples ?? [];
  if (!first) return UNKNOWN;
  return {
    minHrv: others.reduce((min, sample) => (sample.hrv < min.hrv ? sample : min), first),
    maxHrv: others.reduce((max, sample) => (sample.hrv > max.hrv ? sample : max), first),
  };
}

/** The lowest and the highest of the day's heart rate variabilities; while the day opens, none yet. */
export function useHrvRange(samples: Samples): HrvRange {
  const timers = useTimers();
  const [opening, setOpening] = useState<{ samples: Samples } | null>({ samples });
  useEffect(() => {
    timers.after(OPENING, () => setOpening(null));
  }, [timers]);
  const range = useMemo(() => rangeOf(samples), [samples]);
  return opening && opening.samples === samples ? UNKNOWN : range;
}
