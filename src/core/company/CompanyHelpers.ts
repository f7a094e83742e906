import type { DateTime } from '@/core/time';
import type { User } from '@/core/user/records';
import type { CompanyRecord } from './records';

/** Anything that takes up part of a user's day. */
interface Activity {
  id?: string;
  startTime?: DateTime;
  endTime?: DateTime;
  duplicate?: boolean;
}

/**
 * Whether two activities of one day overlap. Times are compared in whole seconds, and activities also overlap if one begins
 * when the other ends.
 */
export function activitiesOverlap(a: Activity, b: Activity): boolean {
  if (!a.startTime || !b.startTime || a.startTime.dayKey() !== b.startTime.dayKey()) return false;
  const endOf = ({ startTime, endTime }: Activity) => (endTime ?? startTime)?.unix() ?? 0;
  return a.startTime.unix() <= endOf(b) && b.startTime.unix() <= endOf(a);
}

export const CompanyHelpers = {
  isOwner: (company: CompanyRecord | null | undefined, user: User | null | undefined): boolean =>
    Boolean(company?.ownerId && user?.id) && company?.ownerId === user?.id,

  /**
   * Returns the activities without duplicates, since several devices may record the same workout. Of two activities that
   * overlap, only the later one in the list remains, unless it was already marked as a duplicate. If A overlaps B, and B
   * overlaps C, only C remains.
   */
  dedupeActivities<T extends Activity>(activities: readonly T[]): T[] {
    for (const activity of activities) {
      const isCovered = activities.some(
        (other) => other.id !== activity.id && !other.duplicate && activitiesOverlap(activity, other),
      );
      if (isCovered) activity.duplicate = true;
    }
    return activities.filter(({ duplicate }) => !duplicate);
  },
};
