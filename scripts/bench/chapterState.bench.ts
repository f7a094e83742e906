import { InsightActionCreators } from '@/core/insights/InsightActionCreators';
import { now } from '@/core/time';
import { UserActionCreators } from '@/core/user/UserActionCreators';
import { buildChapterState } from '@/features/academy/chapter/chapterState';
import { askLocalBackend, signInAs } from '@/testing/localBackend';
import { expectRatio, timeOf } from './measure';

test('building the state of a chapter', async () => {
  askLocalBackend();
  const id = await signInAs('sample@example.com');
  await UserActionCreators.getAcademy(id, 'maya');
  await UserActionCreators.getAttributesForUser(id);
  const timeWith = async (days: number) => {
    await InsightActionCreators.fetchXFeedItems(id, now().subtract(days, 'days').dayKey(), now().dayKey());
    expect(buildChapterState('food').allGuidesRead).toBe(true);
    return timeOf(() => buildChapterState('food'), 500);
  };
  const season = await timeWith(90);
  expectRatio('the state of a chapter: a year of chat in the store, against 90 days', await timeWith(365), season, 1.2);
});
