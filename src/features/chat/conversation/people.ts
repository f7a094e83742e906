import { InsightStore } from '@/core/insights/InsightStore';
import type { User } from '@/core/user/records';
import { UserHelpers } from '@/core/user/UserHelpers';
import { UserStore } from '@/core/user/UserStore';
import { settings } from '@/settings';

/** "everything" is the tab that is labelled "History". */
export type ChatTab = 'coach' | 'support' | 'everything';

export type People = ReturnType<typeof buildPeople>;

function hoursAhead(viewer: User, owner: User): number {
  const hours = Number.parseFloat(String(viewer.timezone)) - Number.parseFloat(String(owner.timezone));
  return Math.trunc(hours) || 0;
}

/** The viewer and the owner of a chat, and what is known about the owner. */
export function buildPeople(wantedId: string) {
  const viewer: User = UserStore.getViewer() ?? {};
  const ownerId = wantedId || (viewer.id ?? '');
  const owner = UserStore.getUserById(ownerId);
  const self = ownerId === viewer.id;
  const attributes = UserStore.getAttributesForUser(ownerId);
  const coachId = attributes.coach_select?.value ?? '';
  const idle = attributes.idle?.value === 'true';
  const insight = InsightStore.getLatestInsight(ownerId);
  return {
    viewer,
    owner,
    ownerId,
    self,
    /** Whether a coach is reading a client's chat. */
    asCoach: !self && UserHelpers.isCoach(viewer),
    attributesKnown: UserStore.hasAttributesOf(ownerId),
    coachId,
    selectedAI: coachId === settings.aiCoachAccountId,
    /** For how many days the chat is loaded. It is more for inactive members, because their last messages are older. */
    daysBack: idle ? (self ? 365 : 140) : 90,
    timeDiff: self ? 0 : hoursAhead(viewer, owner),
    insight: insight?.title ? insight : undefined,
    experiment: UserStore.getExperiments(ownerId).at(-1),
  };
}

/**
 * `wanted` is the route's `tab` parameter. Its value "all" stands for the History tab, which is "everything" in `ChatTab`.
 */
export function initialChatTab(
  people: Pick<People, 'asCoach' | 'attributesKnown' | 'coachId' | 'selectedAI'>,
  wanted?: string,
): ChatTab {
  if (wanted === 'support') return 'support';
  // A client without a coach writes to the support team. So a coach who opens the chat of such a client starts in the
  // support tab.
  if (people.asCoach) return people.attributesKnown && !people.coachId ? 'support' : 'coach';
  if (people.coachId) return people.selectedAI ? 'everything' : 'coach';
  return wanted === 'all' ? 'everything' : 'support';
}
