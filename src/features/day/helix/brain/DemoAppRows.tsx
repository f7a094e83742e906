import { memo } from 'react';
import type { AppUse } from '@/core/tarrow/records';
import { settings } from '@/settings';
import { chartAddress } from '@/shared/webview';
import { AppRow } from './AppRow';
import type { AppRowsProps } from './AppRows';
import { elapsedDayPercent, topApps } from './topApps';

/** The demo account has no charts for some apps of the demo day. Their rows show the charts of other apps instead. */
const KEYS = new Map([
  ['calendar', 'simulator'],
  [settings.demo.streamingApp, settings.demo.socialSite],
]);

/** Like `AppRows`, but with the charts of the demo account's fixed day. */
export const DemoAppRows = memo(function DemoAppRows(props: Omit<AppRowsProps, 'username'>) {
  const { computer, date, title, light, multiplier = 1 } = props;
  const look = { light, zoomed: multiplier > 1.2, dayEnds: elapsedDayPercent(title, date), demo: true };

  const renderDemoApp = (app: AppUse) => {
    const url = chartAddress(settings.demo.username, 'productivity_webview', '2019/12/15/1', {
      style: 'line',
      sparkline: true,
      demo: true,
      app: KEYS.get(app.activity) ?? app.activity,
      total: computer.total,
      base: light ? 'light' : undefined,
    });
    return <AppRow key={app.activity} app={app} url={url} {...look} />;
  };

  return topApps(computer).map(renderDemoApp);
});
