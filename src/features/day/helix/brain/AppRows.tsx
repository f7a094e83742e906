/*
 * Turns a day's computer use into one `AppRow` for each app that `topApps` returns, in the same
 * order. Each row gets the address of its own chart, and all of them share the same look and end
 * of the day.
 */
import { memo } from 'react';
import type { AppUse } from '@/core/tarrow/records';
import type { ComputerDay } from '@/core/tarrow/summaries';
import type { DateTime } from '@/core/time';
import { chartAddress, formatDayForUrl } from '@/shared/webview';
import { AppRow } from './AppRow';
import { elapsedDayPercent, topApps } from './topApps';

export interface AppRowsProps {
  computer: ComputerDay;
  date: DateTime;
  title: string;
  username?: string;
  light?: boolean;
  multiplier?: number;
}

/** The most used apps and websites of the day. */
export const AppRows = memo(function AppRows({ computer, date, title, username, light, multiplier = 1 }: AppRowsProps) {
  const look = { light, zoomed: multiplier > 1.2, dayEnds: elapsedDayPercent(title, date) };

  const renderApp = (app: AppUse) => {
    // `total` is the computer time of the whole day, not that of the app, so all charts get the
    // same number.
    const url = chartAddress(username, 'productivity_webview', `${formatDayForUrl(date)}/1`, {
      style: 'line',
      sparkline: true,
      app: app.activity,
      total: computer.total,
      base: light ? 'light' : undefined,
    });
    return <AppRow key={app.activity} app={app} url={url} {...look} />;
  };

  return topApps(computer).map(renderApp);
});
