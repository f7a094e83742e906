/*
 * Tests writing notes and logging habits on the whole day screen, against a simulated backend.
 * Each test opens a tab with its own answers, presses buttons by their accessible names, and then
 * checks the screen, the last alert and the entries sent. Time is faked, so the screen's delayed
 * requests run only when a test advances the clock.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { now } from '@/core/time';
import { alert } from '@/platform/alert';
import { type Answers, answerWith, refusedResponse, settled, signIn } from '@/testing/backend';
import { screenProps } from '@/testing/screenProps';
import DayScreen from '../DayScreen';

jest.mock('@/platform/alert', () => ({ alert: jest.fn() }));
/**
 * The title of the latest alert, or undefined if there was none.
 */
const lastAlert = () => jest.mocked(alert).mock.lastCall?.[0];

// These three stay real, because promises and the simulated responses need them to make progress
// while the timers stand still.
beforeEach(() => jest.useFakeTimers({ doNotFake: ['nextTick', 'setImmediate', 'queueMicrotask'] }));
afterEach(() => jest.useRealTimers());

const arrive = () => act(settled);
const press = (name: string | RegExp) => fireEvent.press(screen.getByRole('button', { name }));

/** Opens a tab. Returns a function that lists what was sent. */
async function open(tab: string, ago: number, answers: Answers = {}) {
  // The slug follows the position in the list, so Cold Shower becomes habit3, the type that the
  // habit test expects to be sent.
  const { id } = signIn();
  const attributes = ['Breathwork', '', 'Cold Shower'].map((title, i) => ({
    slug: `habit${i + 1}`,
    title,
    value: '1',
  }));
  // The test's own answers come last, so they can replace the default attributes.
  const requests = answerWith({ [`data/user/${id}/attributes/`]: { attributes }, ...answers });
  const { navigation, ...props } = screenProps();
  render(<DayScreen {...props} navigation={navigation} date={now().subtract(ago, 'days')} tab={tab} />);
  // Advances 4 seconds in steps of 100 ms, beyond the last delay of fetchDay. Responses settle
  // between steps, so timers started by a response get their turn too.
  for (let i = 0; i < 40; i++) {
    act(() => jest.advanceTimersByTime(100));
    await arrive();
  }
  // Filters when called, so the same function also sees entries sent after the tab was opened.
  return () => requests.filter(({ path }) => path === 'xfeed/create/').map(({ body }) => body);
}

const stored = (type: string) => ({ status: 'ok', item: { id: type, type, created_time: now().toUtcText() } });

test('a note stays in its field until it is saved', async () => {
  // The backend calls the function below for each request, so assigning a new answer later turns
  // the refusal into a success.
  let answer: object = refusedResponse('Full');
  const written = await open('journal', 0, { 'xfeed/create/': () => answer });
  press('Add journal');
  press('Add Post');
  expect(lastAlert()).toBe('Enter a note before saving');

  const field = () => screen.getByLabelText('Add a note to your journal');
  fireEvent.changeText(field(), ' Slept well. ');
  // Pressed twice before the response arrives: the second press must not send another request, so
  // one entry is expected below.
  press('Add Post');
  press('Add Post');
  await arrive();
  expect(lastAlert()).toBe('Your note was not saved');
  expect(field().props.value).toBe(' Slept well. ');
  expect(written()).toHaveLength(1);

  // The server's copy has no outer spaces. The field kept them after the refusal, but the second
  // request must send the trimmed text.
  answer = { ...stored('journal'), item: { ...stored('journal').item, message: 'Slept well.' } };
  press('Add Post');
  await arrive();
  expect(written()[1]).toMatchObject({ type: 'journal', message: 'Slept well.' });
  screen.getByText('“Slept well.”');
  expect(screen.queryByRole('button', { name: 'Add Post' })).toBeNull();
});

test('a note that was not saved is there again on the next day, once the user adds a note', async () => {
  const field = () => screen.queryByLabelText(/^Add a(nother)? note to your journal$/);
  await open('journal', 0);
  press('Add journal');
  fireEvent.changeText(screen.getByLabelText(/note to your journal$/), 'A long walk');
  screen.unmount();

  // Moves the clock on by 24 hours. The screen was unmounted first, so the draft has to survive
  // outside it.
  jest.setSystemTime(Date.now() + 86_400_000);
  await open('journal', 0);
  // The draft alone must not open the field. It appears after the press, and without taking the
  // focus.
  expect(field()).toBeNull();
  press('Add journal');
  expect(field()?.props).toMatchObject({ value: 'A long walk', autoFocus: false });
});

test('a habit is logged once, even if it is pressed twice', async () => {
  const written = await open('habits', 0, { 'xfeed/create/': () => stored('habit3') });
  expect(screen.queryByText('Install a habit')).toBeNull();
  // Both presses come before the response, so the habit can't yet be known as logged.
  press(/Cold Shower/);
  press(/Cold Shower/);
  await arrive();
  expect(written()).toEqual([expect.objectContaining({ type: 'habit3', message: 'Cold Shower' })]);
  expect(lastAlert()).toBe('Habit activity logged...');
  screen.getByRole('checkbox', { name: 'Cold Shower', checked: true });
  expect(screen.queryByRole('button', { name: /Cold Shower/ })).toBeNull();
});

test('a habit that was logged on another device is not logged again', async () => {
  const today = now().dayKey();
  // Empty while the tab loads, then filled before the press. The screen therefore still offers the
  // habit, and has to ask the backend again to find out that it was logged.
  let items: object[] = [];
  const written = await open('habits', 0, {
    [`data/user/${signIn().id}/days/${today}/${today}/xfeed/`]: () => ({ items }),
  });
  items = [stored('habit1').item];
  press(/Breathwork/);
  await arrive();
  screen.getByRole('checkbox', { name: 'Breathwork', checked: true });
  expect(written()).toEqual([]);
});
