/*
 * Checks that guides open at the right part and that reading them shows on the screen. The first
 * two tests drive the whole screen as a signed-in member, and the last calls `nextGuidePart`
 * directly.
 */
import { act, screen } from '@testing-library/react-native';
import { InsightActionCreators } from '@/core/insights/InsightActionCreators';
import { TextUtils } from '@/core/text/TextUtils';
import { now } from '@/core/time';
import { UserStore } from '@/core/user/UserStore';
import { guidePartKey, type LongGuide, nextGuidePart } from '@/shared/guides';
import { NavigationService } from '@/shared/navigation';
import { openAs, pressOnce } from '@/testing/member';
import { advanceTime } from '@/testing/openApp';
import { signOutAfterEach, simulateTallLists } from '@/testing/person';
import { GUIDE_SHELVES, LONG_GUIDE_CARDS } from './shelves';

signOutAfterEach();

test('the cover of a long guide opens the part at which the reader stopped', async () => {
  await openAs('sample', ['Guides']);
  // The items of the chat tell which guides were read. Their response is long, so it is parsed in several steps.
  for (const ms of [1, 1, 1]) await advanceTime(ms);
  // `\s` also matches the no-break space in this heading, which a plain space in the pattern would
  // not.
  await pressOnce(/^Bodyfat &\sWeight$/);
  expect(NavigationService.getRootState()?.routes.at(-1)?.params).toMatchObject({ title: 'Bodyfat Guide · Part 3' });
});

test('every tile and circle has a page and is marked as read once the page was loaded, and a tile opens its own page', async () => {
  const { id } = await openAs('new', ['Guides']);
  // The keys come from the tables that the screen uses, so a guide added there is tested too.
  const tiles = GUIDE_SHELVES.flatMap((shelf) => shelf.tiles.map(([, key]) => key));
  const parts = LONG_GUIDE_CARDS.flatMap(({ guide, circles }) =>
    Array.from({ length: circles }, (_, index) => guidePartKey(guide, index + 1)),
  );
  const headers = { 'X-Vantor-Token-Id': UserStore.getAuthToken() ?? '' };
  // Loading a page with the member's token is what records it as read. The feed is fetched
  // afterwards, because it would otherwise lack these records.
  for (const key of [...tiles, ...parts]) await fetch(TextUtils.getGuideInfo(key, true) ?? '', { headers });
  await act(() => InsightActionCreators.fetchXFeedItems(id, now().dayKey(), now().dayKey(), true));
  simulateTallLists();
  // After the first three of 16 rows, the other 13 need at least seven batches of two. All must be
  // rendered before the marks are counted.
  for (let batch = 0; batch < 10; batch++) await advanceTime(100);
  expect(screen.getAllByText(/^Read /)).toHaveLength(tiles.length);
  expect(screen.getAllByLabelText(/, read$/)).toHaveLength(parts.length);
  await pressOnce('Cardio');
  expect(NavigationService.getRootState()?.routes.at(-1)?.params).toMatchObject({ title: 'Cardio Guide' });
});

// With parts 1 and 3 read, the gap at 2 comes first. Once all parts are read, 'bodyfat' and
// 'longevity' stay at their last part, while 'muscle' returns to part 1.
test.each<[LongGuide, number[], number]>([
  ['bodyfat', [1, 3], 2],
  ['bodyfat', [1, 2, 3, 4], 4],
  ['muscle', [1, 2, 3, 4], 5],
  ['muscle', [1, 2, 3, 4, 5], 1],
  ['longevity', [1, 2, 3, 4, 5, 6, 7, 8], 8],
])('the guide %s, of which the parts %j were read, continues with part %d', (guide, parts, next) => {
  // Indexed by title, as in the record that the screen passes.
  const read = Object.fromEntries(parts.map((part) => [TextUtils.getGuideInfo(guidePartKey(guide, part)), now()]));
  expect(nextGuidePart(guide, read)).toBe(next);
});
