import { crashReporting } from '@/platform/crashReporting';
import { watchCrashReporter } from '@/platform/watchCrashReporter';

/** Forwards the crash reports of a paired watch. Returns an unsubscribe function. */
export function forwardWatchCrashes(): () => void {
  const reporter = watchCrashReporter;
  if (!reporter) return () => {};
  return reporter.onNewWatchCrash((reports) => {
    for (const { error } of reports) crashReporting.recordError(error);
    reporter.clearReports();
  });
}
