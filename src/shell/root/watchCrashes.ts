import { crashReporting } from '@/platform/crashReporting';
import { watchCrashReporter } from '@/platform/watchCrashReporter';

/** Hands on what a paired watch reports; gives back the way to stop listening. */
export function forwardWatchCrashes(): () => void {
  const reporter = watchCrashReporter;
  if (!reporter) return () => {};
  return reporter.onNewWatchCrash((reports) => {
    for (const { error } of reports) crashReporting.recordError(error);
    reporter.clearReports();
  });
}
