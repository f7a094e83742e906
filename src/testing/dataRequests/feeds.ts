/*
 * Pairs requests for feeds, stats, insights and notifications with functions that read the
 * matching store. Each entry first holds the function that sends the request and then, where there
 * is one, the function that reads the result, both taking the person they are about. Most requests
 * stand alone, but getFeedItem needs the id of an existing item, so it goes through
 * requestAfterLoading, which gets the public feed request, a finder for the first id and the
 * follow-up request.
 */
import { AlgoFeedActionCreators } from '@/core/feed/AlgoFeedActionCreators';
import { FeedStore } from '@/core/feed/FeedStore';
import { InsightActionCreators } from '@/core/insights/InsightActionCreators';
import { InsightStore } from '@/core/insights/InsightStore';
import { NotificationActionCreators } from '@/core/notifications/NotificationActionCreators';
import { NotificationStore } from '@/core/notifications/NotificationStore';
import { StatActionCreators } from '@/core/stats/StatActionCreators';
import { StatStore } from '@/core/stats/StatStore';
import { type DataRequests, dayKeyWithAllData, requestAfterLoading, week, weekStart } from './common';

/**
 * The days, week and year feeds are all read with getEntireFeed, so a filled feed doesn't show
 * which of the three requests filled it. The public feed is read with getFeed(true) and the friend
 * feed with getFeed(), and swapping them would read the other selection. The getFeedItem reader
 * looks up the first public id again instead of remembering it, so it matches the requested item
 * only while the order of that feed stays the same. Entries with a single function, such as
 * getSocialFeed or fetchClients, send a request and offer nothing to read.
 */
export const feeds: DataRequests[] = [
  [
    AlgoFeedActionCreators,
    {
      getLatestFeed: [
        ({ id, username }) => AlgoFeedActionCreators.getLatestFeed(id, username, true),
        () => FeedStore.getLatest(),
      ],
      getDaysFeed: [
        ({ id, username }) => AlgoFeedActionCreators.getDaysFeed(id, username, weekStart, dayKeyWithAllData, true),
        () => FeedStore.getEntireFeed(),
      ],
      getSocialFeed: [({ id, username }) => AlgoFeedActionCreators.getSocialFeed(id, username, true)],
      getStreaksFeed: [({ id, username }) => AlgoFeedActionCreators.getStreaksFeed(id, username, true)],
      getWeekFeed: [
        ({ id, username }) => AlgoFeedActionCreators.getWeekFeed(id, username, true),
        () => FeedStore.getEntireFeed(),
      ],
      getYearFeed: [
        ({ id, username }) => AlgoFeedActionCreators.getYearFeed(id, username, true),
        () => FeedStore.getEntireFeed(),
      ],
      getMonthFeed: [() => AlgoFeedActionCreators.getMonthFeed()],
    },
  ],
  [
    StatActionCreators,
    {
      fetchLatestStatData: [
        ({ id }) => StatActionCreators.fetchLatestStatData(id, 5, true),
        () => StatStore.getYourHighlights(true),
      ],
      fetchStatForSlug: [() => StatActionCreators.fetchStatForSlug('week')],
      getPublicFeed: [
        ({ username }) => StatActionCreators.getPublicFeed(username, true),
        () => StatStore.getFeed(true),
      ],
      getFriendFeed: [({ username }) => StatActionCreators.getFriendFeed(username, true), () => StatStore.getFeed()],
      getFeedItem: [
        ({ id, username }) =>
          requestAfterLoading(
            StatActionCreators.getPublicFeed(username, true),
            () => StatStore.getFeed(true)[0]?.id,
            (item) => StatActionCreators.getFeedItem(item, id),
          ),
        () => StatStore.getFeedItemById(StatStore.getFeed(true)[0]?.id ?? ''),
      ],
    },
  ],
  [
    InsightActionCreators,
    {
      getLatestHealthScore: [
        ({ id, username }) => InsightActionCreators.getLatestHealthScore(id, username, true),
        ({ id }) => InsightStore.getHealthScore(id),
      ],
      getUserInsights: [
        ({ id }) => InsightActionCreators.getUserInsights(id, true),
        ({ id }) => InsightStore.getInsightsByUserId(id),
      ],
      fetchXFeedItems: [
        ({ id }) => InsightActionCreators.fetchXFeedItems(id, weekStart, dayKeyWithAllData, true),
        ({ id }) => InsightStore.getFeedItemsByDays(id, week),
      ],
      fetchXFeedItemsExtra: [({ id, username }) => InsightActionCreators.fetchXFeedItemsExtra(id, username)],
      fetchClients: [({ username }) => InsightActionCreators.fetchClients(username, true)],
    },
  ],
  [
    NotificationActionCreators,
    {
      fetchNotifications: [
        ({ id }) => NotificationActionCreators.fetchNotifications(id),
        () => NotificationStore.getNotifications(),
      ],
    },
  ],
];
