import { appleWatchCrashReporter } from '@/platform/appleWatchCrashReporter';
import { crashReporting } from '@/platform/crashReporting';

/** Forwards the crash reports of a paired watch. Returns an unsubscribe function. */
export function forwardWatchCrashes(): () => void {
  const reporter = appleWatchCrashReporter;
  if (!reporter) return () => {};
  return reporter.onNewWatchCrash((reports) => {
    for (const { error } of reports) crashReporting.recordError(error);
    reporter.clearReports();
  });
}
