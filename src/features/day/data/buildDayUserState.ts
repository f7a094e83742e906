/*
 * Describes whose day it is, who is looking at it, and which notes and habits belong to it.
 * `viewer` is the owner of the day and `originalViewer` the signed-in user. Attributes, feed items
 * and places follow the owner, whereas the nutritionist and coach roles follow the signed-in user.
 */
import { InsightStore } from '@/core/insights/InsightStore';
import type { XFeedItem } from '@/core/insights/records';
import type { DateTime } from '@/core/time';
import { UserHelpers } from '@/core/user/UserHelpers';
import { UserStore } from '@/core/user/UserStore';
import { type Guest, ownerOf, singleDayRange } from './person';
import type { DayUserState, HabitKind } from './records';

/**
 * Typed as plain strings so that `includes` accepts any item type, while `satisfies` still checks
 * each entry.
 */
const HABITS: readonly string[] = ['habit1', 'habit2', 'habit3', 'habit4'] satisfies HabitKind[];

const isHabit = (item: XFeedItem): item is XFeedItem & { type: HabitKind } => HABITS.includes(item.type ?? '');

export function buildDayUserState(day: DateTime, guest?: Guest): DayUserState {
  const originalViewer = UserStore.getViewer();
  const viewer = ownerOf(guest);
  const attributes = UserStore.getAttributesForUser(viewer?.id);
  // The range has one day, so its first entry is the whole result.
  const items = InsightStore.getFeedItemsByDays(viewer?.id ?? '', singleDayRange(day))[0]?.data ?? [];
  // If a habit occurs twice, the later item in the list replaces the earlier one. An absent `tw`
  // attribute counts as on.
  return {
    viewer,
    originalViewer,
    self: !guest?.id || guest.id === originalViewer?.id,
    attributes,
    foodTrackingStrategy: attributes.food_tracking_strategy?.value ?? '',
    tw: attributes.tw?.value !== 'off',
    journalItems: items.filter(({ type }) => type === 'journal'),
    habitLogs: Object.fromEntries(items.filter(isHabit).map((item) => [item.type, item])),
    isNutritionist: UserHelpers.isNutritionist(originalViewer),
    coach: UserHelpers.isCoach(originalViewer),
    hasPlaces: UserHelpers.hasPlacesTag(viewer),
  };
}
