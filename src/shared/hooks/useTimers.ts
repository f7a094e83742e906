import { useEffect, useState } from 'react';
import { inBrowser } from '@/platform/os';

type Handle = ReturnType<typeof setTimeout>;

/** In milliseconds. The duration of a screen transition on iOS and Android. Browsers have none. */
const TRANSITION = inBrowser ? 0 : 350;

export interface Timers {
  /** Calls `run` once after this many milliseconds, unless the screen has closed. */
  after(ms: number, run: () => void): Handle;
  every(ms: number, run: () => void): Handle;
  /** Waits as long as a screen transition takes, then calls `run`. */
  afterTransition(run: () => void): Handle;
  /** Stops one timer, or all of them. */
  clear(handle?: Handle): void;
  /** Whether the screen has closed. A response that arrives after that must be ignored. */
  readonly closed: boolean;
}

class ScreenTimers implements Timers {
  private readonly pending = new Set<Handle>();
  closed = false;

  after = (ms: number, run: () => void): Handle => {
    const handle = setTimeout(() => {
      this.pending.delete(handle);
      if (!this.closed) run();
    }, ms);
    this.pending.add(handle);
    return handle;
  };
  every = (ms: number, run: () => void): Handle => {
    const handle = setInterval(() => {
      if (!this.closed) run();
    }, ms);
    this.pending.add(handle);
    return handle;
  };
  afterTransition = (run: () => void): Handle => this.after(TRANSITION, run);
  // Timeouts and intervals share one pool of handles, so `clearTimeout` stops either.
  clear = (handle?: Handle): void => {
    for (const each of handle === undefined ? this.pending : [handle]) {
      clearTimeout(each);
      this.pending.delete(each);
    }
  };
}

/** Timers that are stopped when the screen closes. After that, new timers never call their function. */
export function useTimers(): Timers {
  const [timers] = useState(() => new ScreenTimers());
  useEffect(() => {
    timers.closed = false;
    return () => {
      timers.closed = true;
      timers.clear();
    };
  }, [timers]);
  return timers;
}
