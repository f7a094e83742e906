/*
 * Tests the rule for when an answer has expired, then runs the hook against a simulated backend,
 * from loading the attributes to hiding the question.
 */
import { act, renderHook } from '@testing-library/react-native';
import { now } from '@/core/time';
import { UserActionCreators } from '@/core/user/UserActionCreators';
import { answerWith, holdTime, settled, signIn } from '@/testing/backend';
import { isRecommendationDue, useNpsPrompt } from './useNpsPrompt';

afterEach(() => jest.useRealTimers());

// 36 and 30 days lie on both sides of the 35. An empty answer is due at any age, while one without
// a date is not.
test.each([
  ['', 1, { days: 35 }, true],
  ['9', 36, { days: 35 }, true],
  ['9', 30, { days: 35 }, false],
  ['9', undefined, { days: 35 }, false],
  ['0', 1, { days: 35 }, false],
  ['0', 1, { days: 24, askAgainAfterZero: true }, true],
])('the answer "%s" of %d days ago under %j: due is %s', (value, age, rule, due) => {
  const createdTime = age === undefined ? undefined : now().subtract(age, 'days');
  expect(isRecommendationDue({ slug: 'npsx', value, createdTime }, rule)).toBe(due);
});

test.each([
  [7, false],
  [8, true],
])('asks once the attributes are known, stores %d, and stays: %s', async (score, stays) => {
  holdTime();
  // Each case has its own user, so attributes loaded in one can't make the question due early in
  // the other.
  const id = `person-${score}`;
  signIn({ id });
  const requests = answerWith({ [`data/user/${id}/attributes/`]: { status: 'ok', attributes: [] } });
  const { result } = renderHook(() => useNpsPrompt(id, { days: 35, hideUpTo: 7 }));
  expect(result.current.showNps).toBe(false);
  await act(() => UserActionCreators.getAttributesForUser(id));
  expect(result.current.showNps).toBe(true);

  act(() => result.current.handleNpsPress(score));
  await act(settled);
  expect(requests.at(-1)?.body).toMatchObject({ slug: 'npsx', value: String(score) });
  expect(result.current).toMatchObject({ showNps: true, nps: score });
  // 2000 and the later 400 add up to the 2400 that the thanks linger, counted from the first
  // press. Pressing 7 again in between must not postpone the hiding.
  act(() => jest.advanceTimersByTime(2000));
  act(() => result.current.handleNpsPress(score));
  await act(settled);
  act(() => jest.advanceTimersByTime(400));
  expect(result.current.showNps).toBe(stays);
});
