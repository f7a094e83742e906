/*
 * Tests the insight screen against a local backend, as a coach, as the owner and with an insight
 * that does not exist, and tests the choice of trend as a plain function. A helper prepares an
 * unrated insight with a question, then opens it under the wanted name. The `writes` it returns
 * list what the app sends and can be told to refuse, so the tests can compare what is stored with
 * what is shown.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { InsightActionCreators } from '@/core/insights/InsightActionCreators';
import { InsightStore } from '@/core/insights/InsightStore';
import { Credentials } from '@/core/user/Credentials';
import { UserActionCreators } from '@/core/user/UserActionCreators';
import { AuthWebView } from '@/shared/webview';
import { askLocalBackend, sendAs, signInAs } from '@/testing/localBackend';
import { openAs, pressOnce, pressTwice, takeAlertTitles } from '@/testing/member';
import { advanceTime } from '@/testing/openApp';
import { signOutAfterEach } from '@/testing/person';
import { sampleId } from '../../../../backend/account/samplePeople';
import { trendOfInsight } from './InsightTrend';

// Jest's Babel plugin lifts this call above the imports, so the screens get the mock and open no
// real dialog.
jest.mock('@/platform/alert', () => ({ alert: jest.fn() }));
signOutAfterEach();

/**
 * Signs in as `name`, and opens an insight of the sample user that has no rating yet. To find the insight's id and ask a
 * question about it, signs in as the sample user first.
 */
async function openInsightAs(name: string) {
  askLocalBackend();
  const userId = await signInAs('sample@example.com');
  await InsightActionCreators.getUserInsights(userId, true);
  // A rating of -1 means not rated yet. The insight must also have `feedback`.
  const insightId = InsightStore.getInsightsByUserId(userId).find(
    ({ feedback, rating }) => feedback && rating === -1,
  )?.id;
  await InsightActionCreators.askQuestion(userId, '', insightId ?? '', 'May I nap?');
  // Wraps the callback in a promise, so the next sign-in starts only after this one has ended.
  await new Promise<void>((done) => Credentials.logout(done));
  const { writes } = await openAs(name, ['Insight', { insightId, userId }]);
  // Equals the screen's `SEEN_AFTER`. A shorter time would leave the graph unmounted and make the
  // check for a missing "opened" write meaningless.
  await advanceTime(920);
  return writes;
}

// The empty list of writes counts because the timer has already fired: a coach's visit sends
// nothing even then.
test('a coach reads a client’s insight beside the client’s data, without marking or rating it', async () => {
  const writes = await openInsightAs('ines');
  expect(screen.UNSAFE_getByType(AuthWebView.type).props.url).toContain('/maya/trend_webview/');
  expect(screen.getByText('MAYA SAID:')).toBeTruthy();
  expect(screen.getByText('This insight was not rated yet')).toBeTruthy();
  expect([writes.sent, screen.queryAllByRole('radio')]).toEqual([[], []]);
});

test('a reply that is being typed stays when the member hides other data, but not when they choose another coach', async () => {
  await openInsightAs('ines');
  // Changes the data as the owner, then forces a fetch so that the open app notices. The zero
  // advance lets work that is due at once run before the checks.
  const asMaya = async (path: string, body: object) => {
    await sendAs('maya', path, body);
    await act(() => UserActionCreators.getAttributesForUser(sampleId('maya'), true));
    await advanceTime(0);
  };
  await pressOnce('Reply');
  fireEvent.changeText(screen.getByLabelText('Your reply'), 'Well d');
  await asMaya('account/vault', { configuration: { hide_weight: true } });
  expect(screen.getByDisplayValue('Well d')).toBeTruthy();
  // After this change the screen is replaced by its refusal, which removes the reply field and the
  // draft with it.
  await asMaya('data/user/create/attribute', { slug: 'coach_select', title: 'Coach', value: sampleId('marcus') });
  expect(screen.queryByDisplayValue('Well d')).toBeNull();
  expect(screen.getByText(/does not share this/)).toBeTruthy();
});

// The empty `userId` makes the screen use the signed-in user, so a fetch does take place and its
// answer lacks the insight.
test('an insight that is missing from the response is reported as gone', async () => {
  await openAs('new', ['Insight', { insightId: 'withdrawn', userId: '' }]);
  expect(screen.getByText('This insight no longer exists')).toBeTruthy();
});

test('a reply and a rating show only once they are stored', async () => {
  const writes = await openInsightAs('sample');
  // `splice(0)` empties the list while reading it, so the count further down starts from zero.
  expect(writes.sent.splice(0).map(({ path }) => path)).toEqual(['data/user/markread/insight/']);
  await pressOnce('Reply');
  fireEvent.changeText(screen.getByLabelText('Your reply'), 'Why');
  // "Why" offers no Send button, while "Why?" can be sent.
  expect(screen.queryByLabelText('Send')).toBeNull();
  fireEvent.changeText(screen.getByLabelText('Your reply'), 'Why?');

  writes.refuses = () => true;
  await pressOnce('Send');
  await pressOnce('I already knew this');
  expect(takeAlertTitles()).toEqual(['Your reply was not saved', 'Your rating was not saved']);
  expect(screen.queryByRole('radio', { checked: true })).toBeNull();

  writes.refuses = () => false;
  await pressTwice('Send');
  await pressTwice('I already knew this');
  // Four writes are the two refused ones and the two accepted ones. The second press of each pair
  // must not add another.
  expect([writes.sent.length, takeAlertTitles()]).toEqual([4, ['Your message has been sent:']]);
  expect(screen.getByText('Why?')).toBeTruthy();
  expect(screen.getByRole('radio', { checked: true })).toHaveTextContent('I already knew this');
});

// Each row holds a category, a slug, and the expected type and colour. The first two share a
// category, which shows that the slug decides; 'rhr' has a trend but no colour of its own.
test.each([
  ['sleep', 'sleep_heartrate', 'heartsleep', '#e3308d'],
  ['sleep', 'late', 'sleep', '#154ac2'],
  ['rhr', 'low', 'heartrest', undefined],
  ['dna', 'gene', undefined, undefined],
])('an insight about %s (%s) shows %s', (category, slug, type, color) => {
  const trend = trendOfInsight({ category, slug });
  expect([trend?.type, trend?.color]).toEqual([type, color]);
});
