/*
 * Tests the review on two levels. The texts are built directly from attributes, without a screen,
 * and matched against patterns. The screen is then opened with fixed answers, while the tests move
 * the clock and send layout and scroll events by hand, since nothing is really laid out here.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import type { User } from '@/core/user/records';
import { UserActions } from '@/core/user/UserActions';
import { NavigationService } from '@/shared/navigation';
import { advanceTime } from '@/testing/openApp';
import { alertTitles, open, resetBeforeEach, VIEWER_API_PATH, VIEWER_ID } from '@/testing/screens';
import { introduction, REVIEW_TOPICS } from './reviewText';

resetBeforeEach();

/**
 * Puts all texts and blocks into one line of JSON, so a pattern can span several blocks, match a
 * property, or use a quote as the end of a text. The title '30 days' appears in the sentence about
 * the weight.
 */
function wholeText(values: Record<string, string>, user: User = {}): string {
  const attributes = Object.fromEntries(
    Object.entries(values).map(([slug, value]) => [slug, { value, title: '30 days' }]),
  );
  const review = { user, attributes, response: {} };
  return JSON.stringify([introduction(review), REVIEW_TOPICS.map(({ blocks }) => blocks(review))]);
}

// The first two rows mark the limits: 8 is enough for muscle, but not for bodyfat. In the last row
// only the second tip exists, and it keeps slot 2.
test.each<[Record<string, string>, RegExp, RegExp, User?]>([
  [{ xw_bodyfat_interest: '8', xw_muscle_interest: '8' }, /gaining muscle/, /losing bodyfat|Your weight went/],
  [{ xw_bodyfat_interest: '9', xw_muscle_interest: '7', tl: 'no' }, /losing bodyfat/, /gaining muscle|Tough love/],
  [{ weight_delta: '-2.5' }, /down 1.1 kg in the last 30 days/, /lbs/, { displayPreferences: { units: 'metric' } }],
  [{ goal_weight: '150' }, /reach 150 pounds\."/, /undefined/],
  [{ goal_weight: '150', goal_bodyfat: '18' }, /150 pounds and 18% bodyfat.*15-20/, /20-25/, { gender: 'male' }],
  [{ datareview_hrv: 'Good', tip2: 'Walk' }, /"key":"weight".*"key":"hrv".*"slot":2/, /"key":"(sleep|rhr)"|Top Meals/],
])('a review of %j says %s, and not %s', (values, said, unsaid, user = {}) => {
  expect(wholeText(values, user)).toMatch(said);
  expect(wholeText(values, user)).not.toMatch(unsaid);
});

const ANSWERS = {
  [`${VIEWER_API_PATH}/attributes/`]: {
    status: 'ok',
    attributes: [{ slug: 'data_review_by', value: 'coach', created_time: '2026-11-01T12:00:00Z' }],
  },
  'ann/ai/latest/datareview/': { status: 'ok', healthscore: { total_score: 84 } },
};

test.each([
  [1000, ['data_review_opened']],
  [500, []],
])('a review that is open for %d ms writes %j', async (ms, slugs) => {
  const { posted } = await open('DataReview', { userId: VIEWER_ID }, ANSWERS, { username: 'ann' });
  await advanceTime(0);
  screen.getByText('84');
  await advanceTime(ms);
  act(() => void NavigationService.goBack());
  // Runs past the full second after leaving, to show that a pending write is dropped.
  await advanceTime(2000);
  // The lengths of the arrays are compared too, so [] means that nothing was posted.
  expect(posted().map(({ body }) => body)).toMatchObject(slugs.map((slug) => ({ slug })));
});

test('boxes are added as the reader comes near them, up to the very end', async () => {
  await open('DataReview', { userId: VIEWER_ID }, ANSWERS, { username: 'ann' });
  await advanceTime(0);
  const greeting = () => screen.getByText(/^Hi /);
  fireEvent(greeting(), 'contentSizeChange', 390, 5000);
  expect(screen.queryByText('EXERCISE')).toBeNull();
  // Five rounds add the five boxes that are missing from seven. With a window of 800, the first
  // round adds on the scroll, as 4400 + 1600 >= 5000. The second already adds on the new height,
  // as 4400 + 1600 >= 5400.
  for (const height of [5000, 5400, 9000, 9300, 15_000]) {
    fireEvent(greeting(), 'contentSizeChange', 390, height);
    fireEvent.scroll(greeting(), { nativeEvent: { contentOffset: { y: height - 600 } } });
  }
  expect(screen.getByText('FINAL REVIEW')).toBeOnTheScreen();
  expect(screen.getByText('Discuss with Coach')).toBeOnTheScreen();
});

test('an invalid id shows a single alert', async () => {
  await open('DataReview', { userId: 'nobody' });
  // A change in the store after the alert must not repeat it.
  act(() => UserActions.receiveUsernameChange('ann'));
  expect(alertTitles()).toEqual(['Invalid user ID']);
});
