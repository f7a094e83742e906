import { isIos } from './os';

export interface WatchCrash {
  error: unknown;
}

type Listener = (reports: WatchCrash[]) => void;

const listeners = new Set<Listener>();
let reports: WatchCrash[] = [];

const standIn = {
  /** Returns an unsubscribe function. */
  onNewWatchCrash(listener: Listener): () => void {
    listeners.add(listener);
    return () => listeners.delete(listener);
  },
  clearReports(): void {
    reports = [];
  },
  /** Simulates reports from a paired watch. */
  receive(received: WatchCrash[]): void {
    reports.push(...received);
    for (const listener of listeners) listener([...reports]);
  },
};

/** Crash reports from a paired watch. There is no watch app yet, so this object only simulates them. */
export const appleWatchCrashReporter: typeof standIn | undefined = isIos ? standIn : undefined;
