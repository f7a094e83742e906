import { useEffect, useState } from 'react';
import { memoizePerSession } from '@/core/api';
import { InsightActionCreators } from '@/core/insights/InsightActionCreators';
import { UserActionCreators } from '@/core/user/UserActionCreators';
import { UserStore } from '@/core/user/UserStore';
import { alert } from '@/platform/alert';
import { type FoodInsights, fetchFoodInsights } from '@/shared/food/insights';
import { useDelayedFetches } from '@/shared/hooks/useDelayedFetches';
import { useRequest } from '@/shared/hooks/useRequest';
import { useTimers } from '@/shared/hooks/useTimers';
import type { CommonSectionState } from './analyticsState';
import { syncReminders } from './reminders';
import type { Section } from './sections/section';

const RETRY = 800;
const REMINDERS_AFTER = 800;

/** The users and sections whose own request has succeeded since the sign-in. */
const getLoaded = memoizePerSession(() => new Set<string>());

/**
 * Sends the first requests of a section. `onFinished` runs whenever a response or a timeout ends loading, so it may run
 * several times.
 */
export function useSectionRequests(
  name: string,
  section: Section | undefined,
  subject: CommonSectionState,
  onFinished: () => void,
) {
  const { userId, user, viewer, isValid } = subject;
  const key = `${userId} ${name}`;
  const { username = '' } = user;
  const timers = useTimers();
  const [insights, setInsights] = useState<FoodInsights>({});
  const finish = () => timers.closed || onFinished();

  async function fetchUser(first = true) {
    const isKnown = () => Boolean(UserStore.getUserById(userId).id);
    if (isKnown()) return;
    await UserActionCreators.getUserById(userId);
    if (isKnown()) return;
    // The user's record did not arrive, for example because the device is offline. Ends loading, so that the section shows
    // its empty state or the failure. The section fills once the record has arrived.
    if (first && section) finish();
    timers.after(RETRY, () => fetchUser(false));
  }

  function begin() {
    if (!isValid) {
      alert('Invalid user ID', userId);
      if (!userId) alert('Missing user');
      return;
    }
    fetchUser();
    UserActionCreators.getAttributesForUser(userId, true);
  }
  useDelayedFetches([[0, begin]], { when: Boolean(viewer.id) });

  const finishAfter = (ms: number) => void timers.after(ms, finish);
  const request = useRequest(async () => {
    const isSuccessful = (await section?.fetch({ ...subject, username, finish, finishAfter })) !== false;
    if (isSuccessful) getLoaded().add(key);
    return isSuccessful;
  });
  useDelayedFetches([[0, request.refetch]], {
    when: Boolean(user.id) || (isValid && Boolean(section?.needsNoRecord)),
  });

  useDelayedFetches(
    [
      [0, () => section?.graded && InsightActionCreators.getLatestHealthScore(userId, username)],
      [0, () => section?.withFoodInsights && fetchFoodInsights(username).then((found) => found && setInsights(found))],
    ],
    { when: Boolean(username) },
  );
  return { insights, request, wasLoaded: getLoaded().has(key) };
}

/** Updates this device's reminders to the stored choices, which may have been made on another device. */
export function useReminderSync({
  isSelf,
  hasAttributes,
  reminderTimes,
  viewer: { firstName },
}: CommonSectionState): void {
  const timers = useTimers();
  const [due, setDue] = useState(false);
  useEffect(() => void timers.after(REMINDERS_AFTER, () => setDue(true)), [timers]);

  // Until the attributes are loaded, every choice would look like "off".
  const ready = due && isSelf && hasAttributes;
  const { mood, meditation } = reminderTimes;
  useEffect(() => {
    if (ready) syncReminders('mood', mood, firstName);
  }, [ready, mood, firstName]);
  useEffect(() => {
    if (ready) syncReminders('meditation', meditation, firstName);
  }, [ready, meditation, firstName]);
}
