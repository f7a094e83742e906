import { useEffect, useState } from 'react';
import { inBrowser } from '@/platform/os';

type Handle = ReturnType<typeof setTimeout>;

/** As long as a phone's screens take to slide; browsers change them at once. */
const TRANSITION = inBrowser ? 0 : 350;

export interface Timers {
  /** Runs once after so many milliseconds; nothing runs once the screen is closed. */
  after(ms: number, run: () => void): Handle;
  every(ms: number, run: () => void): Handle;
  /** Runs once what is moving on the screen has come to rest. */
  afterTransition(run: () => void): Handle;
  /** Stops one timer, or all of them. */
  clear(handle?: Handle): void;
  /** The screen is gone: answers that come now are for nobody. */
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

/** A screen's timers. They end when it closes, and answers that come later start no new ones. */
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
