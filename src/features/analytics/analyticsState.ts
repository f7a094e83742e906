/*
 * Gathers user, insight and reminder data for one user id into a plain object, read from the
 * stores again on each call. `CommonSectionState` is derived from that object, so a new field
 * becomes part of the type by itself. On the viewer's own data, both professional flags are false.
 */
import { InsightStore } from '@/core/insights/InsightStore';
import type { User } from '@/core/user/records';
import { UserHelpers } from '@/core/user/UserHelpers';
import { UserStore } from '@/core/user/UserStore';
import { canBeUserId } from '@/shared/hooks/useValidUserId';
import { REMINDER_SETTINGS } from './reminders';

/** Returns the user whose data the screen shows, the viewer, and the data that all sections need. */
export function buildCommonSectionState(userId: string) {
  const viewer: User = UserStore.getViewer() ?? {};
  // Without a viewer, `viewer.id` is undefined, and an undefined `userId` would equal it. The
  // check for an id rules that out.
  const isSelf = Boolean(userId) && userId === viewer.id;
  const isValid = isSelf || canBeUserId(userId);
  const attributes = UserStore.getAttributesForUser(userId);
  return {
    userId,
    viewer,
    isSelf,
    isValid,
    isCoach: !isSelf && UserHelpers.isCoach(viewer),
    isNutritionist: !isSelf && UserHelpers.isNutritionist(viewer),
    /** Empty until another user's record has arrived. */
    user: UserStore.getUserById(userId),
    hasAttributes: UserStore.hasAttributesOf(userId),
    reminderTimes: {
      meditation: attributes[REMINDER_SETTINGS.meditation.slug]?.value,
      mood: attributes[REMINDER_SETTINGS.mood.slug]?.value,
    },
    attributes,
    score: InsightStore.getHealthScore(userId),
    grades: InsightStore.getGrades(userId),
  };
}

export type CommonSectionState = ReturnType<typeof buildCommonSectionState>;
