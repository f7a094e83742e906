import { now } from '@/core/time';
import { UserActionCreators } from '@/core/user/UserActionCreators';
import type { GetDay } from '../openDay';

/** The home screen's bubble goes once the latest report has been seen. */
export function markReportViewed(getDay: GetDay): void {
  const { guest, timers, data } = getDay();
  const id = data.viewer?.id;
  if (guest || !id || data.daysAgo > 2) return;

  const today = now();
  const viewed = Number(data.attributes.yesterday_report?.value);
  UserActionCreators.setAttribute(id, 'yesterday_report', 'Viewed Report', String(today.unix()));
  if (viewed < today.subtract(1, 'day').startOf('day').unix())
    timers.after(100, () => UserActionCreators.getAttributesForUser(id, true));
}
