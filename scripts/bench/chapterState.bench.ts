/*
 * Checks that building a chapter's state takes about as long with a year of chat in the store as
 * with 90 days. Each timing signs in, fetches, builds and logs out again, and the median ratio of
 * the rounds may be 1.2 at most.
 */
import { InsightActionCreators } from '@/core/insights/InsightActionCreators';
import { now } from '@/core/time';
import { Credentials } from '@/core/user/Credentials';
import { UserActionCreators } from '@/core/user/UserActionCreators';
import { buildChapterState } from '@/features/academy/chapter/chapterState';
import { askLocalBackend, signInAs } from '@/testing/localBackend';
import { expectRatio, timeOf } from './measure';

async function timeWith(days: number): Promise<number> {
  askLocalBackend();
  const id = await signInAs('sample@example.com');
  await UserActionCreators.getAcademy(id, 'maya');
  await UserActionCreators.getAttributesForUser(id);
  await InsightActionCreators.fetchXFeedItems(id, now().subtract(days, 'days').dayKey(), now().dayKey());
  // Both ranges have to lead to the same finished state, so that the ratio compares equal results.
  expect(buildChapterState('food').allGuidesRead).toBe(true);
  const time = timeOf(() => buildChapterState('food'));
  await new Promise<void>((done) => Credentials.logout(done));
  return time;
}

test('building the state of a chapter', async () => {
  await expectRatio(
    'the state of a chapter: a year of chat in the store, against 90 days',
    () => timeWith(365),
    () => timeWith(90),
    1.2,
  );
});
