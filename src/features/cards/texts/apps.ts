import type { AppUse } from '@/core/tarrow/records';
import { TextUtils } from '@/core/text/TextUtils';

/** Apps that were used for less time are left out. */
const LEAST_SECONDS = 240;

export const appName = ({ activity }: AppUse): string => TextUtils.filteredAppName(activity);

export function appWithTime(app: AppUse): string {
  const { seconds } = app;
  if (seconds >= 3960) return `${appName(app)} (${(seconds / 3600).toFixed(1)} hrs)`;
  return seconds > 600 ? `${appName(app)} (${Math.floor(seconds / 60)} min)` : appName(app);
}

/** The four apps that were used longest, in one line. */
export const listApps = (apps: readonly AppUse[] = [], write = appName): string =>
  apps
    .slice(0, 4)
    .filter(({ seconds }) => seconds >= LEAST_SECONDS)
    .map(write)
    .join(', ');
