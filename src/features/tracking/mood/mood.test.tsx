/*
 * Runs the mood survey through the opened app, from the start buttons to the saved score, and
 * tests the card stack, the swipe reading and the history chips by themselves. `open` mounts the
 * screen with chosen backend answers, while `vote` and `answerAll` press buttons as a user would.
 * The deck is shuffled, so a test finds out which card is on top from its label, not from its
 * position. With Yes to the five good feelings of the quick deck and No to the other four, the
 * score comes to 87.
 */
import { act, render, screen } from '@testing-library/react-native';
import { Profiler } from 'react';
import { PanResponder } from 'react-native';
import { now } from '@/core/time';
import * as backButton from '@/platform/backButton';
import { deviceStore } from '@/platform/deviceStore';
import { doScreensPreventReload } from '@/platform/frame/preventReload';
import { LocalNotificationsManager, notifications } from '@/platform/notifications';
import { NavigationService } from '@/shared/navigation';
import { offline, refusedResponse } from '@/testing/backend';
import { advanceTime, stackOf } from '@/testing/openApp';
import { screenReaderAnnouncements } from '@/testing/person';
import { alert, alertTitles, open, resetBeforeEach, respondInSequence, tap, VIEWER_API_PATH } from '@/testing/screens';
import { CardStack } from './CardStack';
import { buildCards, readSwipe } from './deck';
import { getMoodChips, HISTORY_CHIP_RULES } from './moodChips';

resetBeforeEach();

/**
 * One spy serves all the tests, so the call counts below hold only if the calls of earlier tests
 * are cleared.
 */
const schedule = jest.spyOn(LocalNotificationsManager, 'scheduleNotification').mockImplementation(() => undefined);
jest.spyOn(notifications, 'getPermission').mockResolvedValue('granted');
const veteran = () => ({ firstName: 'Ann', createdTime: now().subtract(40, 'days') });
const POSITIVE = /Feeling (Happy|Amused|Energized|Friendly|Peaceful)/;

/**
 * The wait lets the card finish leaving. Without it the next press would be ignored.
 */
async function vote(button: string) {
  await tap(button);
  await advanceTime(400);
}

/** Answers "Yes" to all good feelings and "No" to the others, each after a long time. */
async function answerAll(cards = 9) {
  for (let card = 0; card < cards; card++) {
    await advanceTime(6000);
    await vote(screen.queryByLabelText(POSITIVE) ? 'Yes' : 'No');
  }
}

test('a survey is sent whole, scored, and followed by reminders', async () => {
  const listen = jest.spyOn(backButton, 'onBackPress');
  const { posted, requests } = await open('MoodAdd', {}, {}, veteran());
  await vote('Impatient');
  // The label reads like "Feeling Happy?", so cutting the prefix and the question mark leaves the
  // trait "Happy", which is also its key in the results.
  const first = screen.getByLabelText(/^Feeling/).props.accessibilityLabel.slice('Feeling '.length, -1);
  await vote('Yes');
  // While a card is leaving, other presses are ignored.
  for (const button of ['No', 'Yes', 'Undo']) await tap(button);
  // Of the three presses, "No" votes on the second card, and "Yes" and "Undo" come while that card
  // is leaving. So two cards are done, the third is shown as 3/9, and 7 remain.
  await advanceTime(400);
  expect(screen.getByText('3/9')).toBeOnTheScreen();
  await tap('Back');
  // Calls the registered handler directly, as the system's back button would. True means that the
  // press was handled, so the screen stays open, and the same alert appears a second time.
  expect(listen.mock.lastCall?.[0]()).toBe(true);
  const asked = ['Only rated 2 cards!', expect.stringMatching(/7 remaining.*8 more/s), expect.anything()];
  expect(alert.mock.calls).toEqual([asked, asked]);
  expect(doScreensPreventReload()).toBe(true);
  // Two undos bring back all nine cards, which is the number that `answerAll` expects.
  for (const _ of [1, 2]) await vote('Undo');
  await answerAll();

  const results = Object.entries(Object(posted()[0]?.body).results);
  expect(results).toHaveLength(9);
  // The first trait is still first after its undo, because its key keeps its place in `selected`.
  // A vote by button has speed 0, and its value depends on the shuffle.
  expect(results[0]).toEqual([first, { value: expect.any(Boolean), v: 0, timeToDecide: expect.any(Number) }]);
  // "Very Happy" and "Sociable" occur in the survey rules but not in the history rules. "Strong"
  // needs an energy above 70 and at most 85, since "High energy" comes first.
  for (const text of ['Mood Saved!', '87', 'Very Happy', 'Strong', 'Sociable', 'Calm'])
    expect(screen.getByText(text)).toBeOnTheScreen();
  expect(requests.map(({ path }) => path)).toContain(`${VIEWER_API_PATH}/days/2026-11-04/2026-11-04/mood/`);
  // `toMatchObject` also compares the length of an array, so a fourth reminder would fail here.
  expect(schedule.mock.calls.flat()).toMatchObject([
    { identifier: 'mood24', title: 'How are you feeling Ann?', body: expect.stringMatching(/87%. Take a moment/) },
    { identifier: 'mood48', date: '2026-11-06T11:06:00Z' },
    { identifier: 'mood4', title: 'Your mood was last at 87%' },
  ]);
  await tap('ADD A NOTE');
  // The finished survey is no longer on the stack, so going back from the day does not return to
  // it.
  expect(stackOf()).toEqual(['Birthday', 'Day']);
});

test('a user with daily reminders gets no others, even if only the notification has opened the app', async () => {
  // The setting arrives with the backend's answer and is not part of the viewer passed to `open`.
  const attributes = [{ slug: 'moodReminderTime', value: 'mornings' }];
  await open('MoodAdd', {}, { [`${VIEWER_API_PATH}/attributes/`]: { attributes } }, veteran());
  await vote('Impatient');
  await answerAll();
  expect(screen.getByText('Mood Saved!')).toBeOnTheScreen();
  expect(schedule).not.toHaveBeenCalled();
});

test('VoiceOver and TalkBack say each feeling as its card comes, and that the score is saved', async () => {
  await open('MoodAdd', {}, {}, veteran());
  await vote('Impatient');
  await answerAll();
  expect(screenReaderAnnouncements()).toEqual([
    ...Array(9).fill(expect.stringMatching(/^Feeling \w+\?$/)),
    'Mood Saved!',
  ]);
  // The nine matchers above are the same, so a feeling said twice would pass them. Ten different
  // texts rule that out.
  expect(new Set(screenReaderAnnouncements()).size).toBe(10);
});

test('nothing says "saved" until it is true, and the same answers can be sent again', async () => {
  // One answer for each attempt: refused, then lost, then stored.
  const answers = { 'create/mood/': respondInSequence(refusedResponse(), offline, { status: 'ok' }) };
  const { posted } = await open('MoodAdd', { demo: true }, answers, veteran());
  // No start button is pressed first, because the demo deck starts by itself.
  await answerAll();
  for (const failure of ['refused', 'lost']) {
    expect(screen.queryByText(/saved/i)).toBeNull();
    expect(screen.getByLabelText('CONTINUE')).toBeOnTheScreen();
    expect(doScreensPreventReload()).toBe(true);
    if (failure === 'lost') {
      // The unsaved survey must survive a visit to the note, because "SAVE SCORE" is tapped on it
      // next.
      await tap('ADD A NOTE');
      act(() => void NavigationService.goBack());
      await advanceTime(700);
    }
    await tap('SAVE SCORE');
  }
  expect(alertTitles()).toEqual(['Something went wrong saving your score', 'Error saving your score']);
  expect(screen.getByText(/have been saved/)).toBeOnTheScreen();
  expect(doScreensPreventReload()).toBe(false);
  const surveys = posted().flatMap(({ path, body }) => (path === 'create/mood/' ? [body] : []));
  // Each attempt sends the same answers, including the times to decide, so sending again must not
  // measure anything anew.
  expect(surveys).toEqual(Array(3).fill(surveys[0]));
  // The refused attempt schedules nothing, the lost one schedules all three reminders, and the
  // stored one adds none because `finished` is already set.
  expect(schedule).toHaveBeenCalledTimes(3);
  expect(await deviceStore.get('moodScore')).toBe('87');
});

test('dragging a card re-renders nothing, and its vote contains the speed of the swipe', async () => {
  const create = jest.spyOn(PanResponder, 'create');
  const [drawn, onChange] = [jest.fn(), jest.fn()];
  const deck = buildCards(true);
  render(
    <Profiler id="cards" onRender={drawn}>
      <CardStack deck={deck} opened onChange={onChange} />
    </Profiler>,
  );
  await advanceTime(400);
  // Forgets the renders of mounting and of the first 400 ms, so that the next check counts those
  // of the drag alone.
  drawn.mockClear();
  // The handlers are taken from the config passed to `PanResponder.create` and called directly,
  // with only the gesture fields they need.
  const { onPanResponderMove, onPanResponderRelease } = Object(create.mock.lastCall?.[0]);
  for (const dx of [-20, -40, -60]) act(() => void onPanResponderMove({}, { dx, dy: 0 }));
  expect(drawn).not.toHaveBeenCalled();
  // In a window wider than 200 points, 60 points is less than the required 30%, so the speed of
  // -0.9, beyond -0.55, makes this a "No".
  onPanResponderRelease({}, { dx: -60, vx: -0.9, vy: 0 });
  await advanceTime(400);
  expect(Object.values(onChange.mock.lastCall?.[0].selected)).toMatchObject([{ value: false, v: -0.9 }]);
});

test('a guest gets a score, and nothing is stored', async () => {
  const { posted } = await open('MoodAdd', {}, {}, veteran());
  await vote('Guest Mode');
  await answerAll();
  expect(screen.getByText('87')).toBeOnTheScreen();
  expect([screen.queryByText('Mood Saved!'), screen.queryByText('ADD A NOTE')]).toEqual([null, null]);
  expect([posted(), schedule.mock.calls]).toEqual([[], []]);
});

// At a width of 400 the distance bound is 120. Both bounds are strict, so exactly 120 or a speed
// of exactly 0.5 is no vote. In the third case the quick move to the right wins over the long way
// to the left, because "Yes" is checked first.
test.each([
  [120, 0.5, undefined],
  [0, 0.51, true],
  [-200, 0.51, true],
  [-100, -0.55, undefined],
  [-121, 0, false],
])('a card released after %d points at a speed of %d votes %s', (dx, vx, said) => {
  expect(readSwipe(dx, vx, 400)).toBe(said);
});

test.each([
  [{ happiness: 58, social: 42 }, [{ text: 'Unhappy' }, { text: 'Hostile', color: '#ba0f02' }]],
  [{ happiness: 72, wellness: 85 }, []],
  [
    { social: 38, wellness: 55 },
    [
      { text: 'Angry', color: '#ba0f02' },
      { text: 'Worried', color: '#b80fe9' },
    ],
  ],
])('in the history %j shows %j', (values, chips) => {
  // 65 lies between the high and low bounds of every dimension, so only the values under test can
  // give a chip.
  const score = { happiness: 65, energy: 65, social: 65, wellness: 65, ...values };
  // `toEqual` treats an undefined property as absent, so the mild "Unhappy" for 58 matches without
  // a colour. Social 42 passes the "Angry" bound of 40 and stops at "Hostile", below 45.
  expect(getMoodChips(score, HISTORY_CHIP_RULES)).toEqual(chips);
});
