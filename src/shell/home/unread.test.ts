/*
 * Checks the three unread rules of the home screen against a clock held at a fixed moment. The
 * report and review cases build attributes and pass them in directly, while the chat cases also
 * fill the shared insight store, since their result combines an attribute with the messages held
 * there.
 */
import { InsightActions } from '@/core/insights/InsightActions';
import { DateTime } from '@/core/time';
import { countUnreadChats, isDataReviewUnread, isYesterdaysReportUnread } from './unread';

/**
 * Months count from zero, so this is March 11.
 */
const NOW = DateTime.local(2026, 2, 11, 10);
const unix = (time: DateTime) => ({ value: String(time.unix()) });
const at = (day: number, hour: number, minute = 0) => DateTime.local(2026, 2, day, hour, minute);

beforeEach(() => {
  jest.useFakeTimers({ now: NOW.valueOf() });
});
afterEach(() => jest.useRealTimers());

// At noon on the 11th, the limit is the start of the 9th: a reading at 23:00 on the 9th is recent
// enough, one on the 8th isn't.
test.each([
  ['never opened', undefined, at(11, 12), false],
  ['read late on the day before yesterday', at(9, 23), at(11, 12), false],
  ['read three days ago, and it is ten', at(8, 23), at(11, 10), true],
  ['read three days ago, before ten', at(8, 23), at(11, 9, 59), false],
])("whether yesterday's report counts as unread: %s", (_, read, present, unread) => {
  jest.setSystemTime(present.valueOf());
  expect(isYesterdaysReportUnread(read ? { yesterday_report: unix(read) } : {})).toBe(unread);
});

test.each([
  ['none', undefined, undefined, false],
  ['not opened', at(9, 12), undefined, true],
  ['not opened before it ran out', at(11, 9).subtract(90, 'days'), undefined, false],
  ['opened before it was written', at(9, 12), at(9, 11), true],
  ['opened in the same second', at(9, 12), at(9, 12), false],
])('whether a data review counts as unread: %s', (_, written, opened, unread) => {
  const attributes = {
    ...(written && { data_review_by: { value: 'a coach', createdTime: written } }),
    ...(opened && { data_review_opened: { value: '1', createdTime: opened } }),
  };
  expect(isDataReviewUnread(attributes)).toBe(unread);
});

test.each([
  [1, 5, 3],
  [3, 5, 5],
  [3, 2, 3],
])(
  'with 3 unread messages in the back end, a chat opened %d days ago, and %d messages since, %d are unread',
  (days, messages, count) => {
    const createdTime = NOW.subtract(1, 'day');
    const items = Array.from({ length: messages }, (_, i) => ({ id: String(i), authorId: 'coach', createdTime }));
    // The store outlives a row: five messages left from the second would turn the third row's 3
    // into 5.
    InsightActions.receiveUserLogout();
    InsightActions.receiveFeedItems({ ownerId: 'me', items });
    const attributes = { x_unread: { value: '3' }, x_lastopen: unix(NOW.subtract(days, 'days')) };
    expect(countUnreadChats('me', attributes)).toBe(count);
  },
);
