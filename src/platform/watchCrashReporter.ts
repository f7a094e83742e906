import { isIos } from './os';

export interface WatchCrash {
  error: unknown;
}

type Listener = (reports: WatchCrash[]) => void;

const listeners = new Set<Listener>();
let reports: WatchCrash[] = [];

const standIn = {
  /** Gives back the way to stop listening. */
  onNewWatchCrash(listener: Listener): () => void {
    listeners.add(listener);
    return () => listeners.delete(listener);
  },
  clearReports(): void {
    reports = [];
  },
  /** What a paired watch would send. */
  receive(received: WatchCrash[]): void {
    reports.push(...received);
    for (const listener of listeners) listener([...reports]);
  },
};

/** Crash reports of a paired watch. No watch app exists yet: this keeps its place. */
export const watchCrashReporter: typeof standIn | undefined = isIos ? standIn : undefined;
