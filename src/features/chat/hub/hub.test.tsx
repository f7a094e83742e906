/*
 * Checks the coaching hub at two levels. The sentence and calendar helpers are called directly
 * with small inputs, while the other tests open the `Coach` screen with prepared answers from the
 * back end and press its controls by label. Those cover the read state of guides, the choice of
 * tools by area, the storing of a program and the alert for an invalid user id.
 */
import { act, screen } from '@testing-library/react-native';
import { now } from '@/core/time';
import { UserActions } from '@/core/user/UserActions';
import { NavigationService } from '@/shared/navigation';
import { offline } from '@/testing/backend';
import { advanceTime, stackOf } from '@/testing/openApp';
import {
  alertTitles,
  NOW,
  open,
  resetBeforeEach,
  respondInSequence,
  tap,
  VIEWER_API_PATH,
  VIEWER_ID,
} from '@/testing/screens';
import { getGradeSentences } from './gradeSentences';
import { calendarDayWithDuration, calendarDayWithMood } from './tools';

resetBeforeEach();

// The total score is 70 in every case, which matters only for alcohol: 75 is not below it and
// gives no sentence, 55 is and does. The first case falls into gaps between the marks, and the
// third has a heart factor but no `rhrBpm` to name. Processing at exactly 75 shows that a mark
// itself does not count as above.
test.each([
  ['mental', { meditation: 20, stress: 15 }, []],
  ['mental', { meditation: 0 }, ['You don’t have recent meditations logged.']],
  ['sleep', { heartResting: 40 }, []],
  ['sleep', { rhrBpm: 60 }, ['Your resting heart rate is around 60 beats per minute.']],
  [
    'sleep',
    { rhrBpm: 72, heartResting: 40 },
    ['Your resting heart rate is high at night, around 72 beats per minute.'],
  ],
  ['metabolic', { processing: 91, sugar: 30, protein: 90, alcohol: 75 }, ['Your diet is largely from whole foods.']],
  [
    'metabolic',
    { processing: 75, protein: 90, proteinGrams: 120, alcohol: 55 },
    [
      'Your diet has been high in processed foods recently.',
      'Your protein intake is great, around 120 grams daily.',
      'Your alcohol intake may be reducing your meal quality.',
    ],
  ],
] as const)('the %s grade of %j', (section, scoreBreakdown, sentences) => {
  expect(getGradeSentences(section, { totalScore: 70, scoreBreakdown })).toEqual(sentences);
});

test('a day of a calendar is filled by its time, or with its mean mood', () => {
  const moment = now();
  // No time gives no fill. 600 seconds are a third of the full 1800 but are raised to the minimum
  // of 50, and 2700 seconds would be 150 percent and are cut to 100. The moods 70 and 81 average
  // 75.5, which rounds to 76.
  const days = [0, 600, 2700].map((duration) => calendarDayWithDuration({ moment, duration }));
  expect(
    [...days, calendarDayWithMood({ moment, data: [{ total: 70 }, { total: 81 }] })].map(({ fill }) => fill),
  ).toMatchObject([
    undefined,
    { percent: 50, label: '10 min' },
    { percent: 100, label: '45 min' },
    { percent: 100, label: '76' },
  ]);
});

test('a guide counts as read on return, also under the name that the back end has for it', async () => {
  // The message is the `filedAs` name of the guide "Good & Bad Sleep Habits", not its shown title,
  // so the card finds this time only through its second lookup.
  const items = [{ id: '1', type: 'article', message: 'Sleep Habits', created_time: NOW.toISOString() }];
  await open(
    'Coach',
    { section: 'sleep', userId: VIEWER_ID },
    { [`${VIEWER_API_PATH}/days/2026-11-03/2026-11-04/xfeed/`]: { items } },
  );
  await tap(/^Good & Bad.*Start Reading/);
  act(() => void NavigationService.goBack());
  await advanceTime(0);
  screen.getByLabelText(/^Good & Bad.*You read this just now/);
  screen.getByLabelText('Why Track Sleep?, Start Reading');
});

test.each([
  ['mental', 1],
  ['sleep', 0],
])('the hub lists meditations for mental health only: %s', async (section, lists) => {
  await open('Coach', { section, userId: VIEWER_ID });
  expect(screen.queryAllByText('Guided Meditations')).toHaveLength(lists);
});

test('a programme is selected and shows its days only once it is stored', async () => {
  // The first write succeeds and the second fails, so "Dumbbells" is stored and "Off" is not. The
  // former must stay checked, with one alert for the latter.
  const answers = { 'data/user/create/attribute/': respondInSequence({ status: 'ok' }, offline) };
  await open('Coach', { section: 'strength', userId: VIEWER_ID }, answers);
  // Before any choice the stored program is undefined, which differs from the empty value of
  // "Off", so not even that button is checked.
  expect([screen.queryByRole('radio', { checked: true }), screen.queryByLabelText('Workout 3')]).toEqual([null, null]);
  await tap('Dumbbells');
  await tap('Off');
  expect(screen.getByLabelText('Dumbbells')).toBeChecked();
  expect(alertTitles()).toEqual(['Your program was not saved']);
  await tap('Workout 3');
  expect(stackOf()).toEqual(['Birthday', 'Coach', 'Content']);
});

test('an invalid user id shows a single alert', async () => {
  await open('Coach', { section: 'sleep', userId: 'nobody' });
  // Changes the user store while the screen is open. The count of alerts must stay at one after
  // this update.
  act(() => void UserActions.receiveAttributes({ userId: VIEWER_ID, attributes: [{ slug: 'tl', value: 'yes' }] }));
  expect(alertTitles()).toEqual(['Invalid user ID']);
});
