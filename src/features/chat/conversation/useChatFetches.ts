import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect, useMemo, useRef, useState } from 'react';
import { InsightActionCreators } from '@/core/insights/InsightActionCreators';
import { now } from '@/core/time';
import { Credentials } from '@/core/user/Credentials';
import { PushChannel } from '@/core/user/PushChannel';
import { UserActionCreators } from '@/core/user/UserActionCreators';
import { UserHelpers } from '@/core/user/UserHelpers';
import { UserStore } from '@/core/user/UserStore';
import { analytics } from '@/platform/analytics';
import { appState } from '@/platform/appState';
import { AppBadges } from '@/platform/badge';
import { LocalNotificationsManager, notifications } from '@/platform/notifications';
import { isIos } from '@/platform/os';
import { useRefetchWhenStale } from '@/shared/hooks/useRefetchWhenStale';
import { type Timers, useTimers } from '@/shared/hooks/useTimers';
import type { ChatItem } from '../rows/describe';
import type { Entry } from './feed';
import type { People } from './people';

const POLL = 45_000;
/** In milliseconds: when to poll after a message was sent, because a reply is most likely then. */
const AFTER_SENDING = [64, 15_000, 60_000];
const REMINDER_MINUTES = 71.1 * 60;

const dayKey = (offset: number) => now().add(offset, 'days').dayKey();

function resetUnreads(viewerId: string): void {
  UserActionCreators.setUnreadCount(viewerId, 0);
  UserActionCreators.setOpenedChat(viewerId);
  AppBadges.clearBadges(() => undefined);
}

function rescheduleReminder(): void {
  LocalNotificationsManager.scheduleNotification({
    identifier: 'xchat',
    date: now().add(Math.round(REMINDER_MINUTES), 'minutes').startOf('hour').toUtcText(),
    title: 'It’s been a few days since you checked in with your coach',
    body: 'Post your latest updates to share your progress & stay accountable',
    sound: false,
    uri: '/x/',
  });
}

/**
 * Asks for the permission to send notifications, and assigns the device's push channel to the viewer. Called when a new
 * member opens their chat, because they will want to know when their coach replies.
 */
async function reassociate(viewerId: string): Promise<void> {
  if (!isIos) return;
  try {
    await notifications.requestPermission();
    if (UserStore.getViewer()?.id === viewerId && !Credentials.getUserOverride())
      await PushChannel.associateUserId(viewerId);
  } catch (error) {
    console.log('Chat > Could not register for notifications', error);
  }
}

/** The state of the request for all days that the chat shows. Polls fetch only the last few days, and don't change it. */
export type HistoryStatus = 'loading' | 'loaded' | 'failed';

/** The requests of an open chat. `people` is a ref, so that later requests use its current value. */
function chatRequests(people: { current: People }, timers: Timers, onHistory: (history: HistoryStatus) => void) {
  let poll: ReturnType<Timers['after']> | undefined;

  function latestFetch(): void {
    const { ownerId } = people.current;
    InsightActionCreators.fetchXFeedItems(ownerId, dayKey(-2), dayKey(1), true);
    UserActionCreators.getAttributesForUser(ownerId);
    if (poll !== undefined) timers.clear(poll);
    poll = timers.after(POLL, latestFetch);
  }

  function fetchExtraFeedItems(): void {
    const { ownerId, owner } = people.current;
    if (owner.username) InsightActionCreators.fetchXFeedItemsExtra(ownerId, owner.username);
    else timers.after(600, fetchExtraFeedItems);
  }

  function fetchHistory(): Promise<boolean> {
    const { ownerId, daysBack } = people.current;
    return InsightActionCreators.fetchXFeedItems(ownerId, dayKey(-daysBack), dayKey(1), true);
  }

  function fetchAcademy(): void {
    const { ownerId, viewer } = people.current;
    UserActionCreators.getAcademy(ownerId, viewer.username);
  }

  function initialFetches(): void {
    const { ownerId, viewer } = people.current;
    onHistory('loading');
    fetchHistory().then((answered) => onHistory(answered ? 'loaded' : 'failed'));
    if (UserHelpers.isCoach(viewer)) UserActionCreators.getAttributesForUser(ownerId);
    fetchExtraFeedItems();
    InsightActionCreators.getUserInsights(ownerId, true);
    UserActionCreators.getExperimentsForUser(ownerId, dayKey(-180), dayKey(30), true);
  }

  function openOwnChat(from: string | undefined): void {
    const { ownerId, viewer } = people.current;
    latestFetch();
    timers.after(220, () => {
      resetUnreads(ownerId);
      rescheduleReminder();
      analytics.logEvent('X_Chat', { from, viewer: viewer.username ?? '' });
    });
    timers.after(900, () => {
      initialFetches();
      if (UserStore.getAttributesForUser(ownerId).x_unread?.value !== '0') resetUnreads(ownerId);
    });
    if ((viewer.daysSinceSignup ?? Number.NaN) < 2) reassociate(ownerId);
  }

  /** Repeats the first requests after a failure. The academy is among them, because rows about chapters show its texts. */
  function reload(): void {
    const { ownerId, self } = people.current;
    fetchAcademy();
    if (!self) UserActionCreators.getUserById(ownerId);
    initialFetches();
  }

  return { latestFetch, fetchExtraFeedItems, fetchAcademy, fetchHistory, initialFetches, openOwnChat, reload };
}

/** Loads the chat, polls for new messages while it is open, and marks the viewer's own chat as read. */
export function useChatFetches(people: People, from: string | undefined) {
  const timers = useTimers();
  const latest = useRef(people);
  latest.current = people;
  const [history, setHistory] = useState<HistoryStatus>('loading');
  const [requests] = useState(() => chatRequests(latest, timers, setHistory));
  const [preloadFinished, setPreloadFinished] = useState(false);
  const [refreshing, setRefreshing] = useState(false);
  const { ownerId, self, asCoach } = people;

  useEffect(() => {
    if (!self && !asCoach) return;
    timers.after(420, requests.fetchAcademy);
    if (self) requests.openOwnChat(from);
    else {
      UserActionCreators.getUserById(ownerId);
      requests.initialFetches();
    }
    timers.after(800, () => setPreloadFinished(true));
    timers.after(9000, requests.latestFetch);
    return () => timers.clear();
  }, [ownerId, self, asCoach, from, requests, timers]);

  // The history links to meals and activities. If the user changes one there, the history is stale on return.
  useRefetchWhenStale(() => (history === 'failed' ? requests.reload() : requests.fetchHistory()));

  const actions = useMemo(
    () => ({
      handleRefresh() {
        setRefreshing(true);
        const { self, ownerId } = latest.current;
        if (self) UserActionCreators.setOpenedChat(ownerId);
        requests.latestFetch();
        requests.fetchExtraFeedItems();
        timers.after(600, () => setRefreshing(false));
      },
      pollForReply() {
        for (const wait of AFTER_SENDING) timers.after(wait, requests.latestFetch);
      },
    }),
    [requests, timers],
  );
  return { ...actions, preloadFinished, refreshing, history, reload: requests.reload };
}

/**
 * Marks new messages as read while the owner of the chat has it open. If the app is in the background or another screen
 * covers the chat, the messages stay unread until the owner returns.
 */
export function useMarkAsRead({ self, ownerId }: People, items: readonly Entry[]): void {
  const screen = useContext(NavigationContext);
  const received = items.find((item): item is ChatItem => !('day' in item) && item.authorId !== ownerId);
  const latest = received?.createdTime?.unix() ?? 0;
  // Opening the chat already marks the messages that it shows.
  const readUntil = useRef(latest);

  useEffect(() => {
    if (!self) return;
    const read = () => {
      if (latest <= readUntil.current || !appState.isActive() || screen?.isFocused() === false) return;
      readUntil.current = latest;
      UserActionCreators.setUnreadCount(ownerId, 0);
    };
    read();
    const stops = [appState.listen(read), screen?.addListener('focus', read)];
    return () => {
      for (const stop of stops) stop?.();
    };
  }, [self, ownerId, latest, screen]);
}
