/*
 * Renders `MeditationList` with different flags and checks what it offers, where a press leads and
 * when a listening count appears. One mocked `navigate` serves all the tests.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { loadDrawing } from '@/pictures';
import { MeditationList, type MeditationListProps } from '.';

const navigate = jest.fn();
const show = (props: Partial<MeditationListProps>) => render(<MeditationList navigate={navigate} {...props} />);

beforeAll(() => loadDrawing('coach/meditation.jpg'));
// Without this, a call left over from an earlier test could satisfy `toHaveBeenCalledWith`.
beforeEach(() => navigate.mockClear());

// The counts follow the session tables: 18 entries in `MEDITATIONS`, 12 rows in `LISTED_SESSIONS`.
// Adding or removing a session there changes the number here.
test.each<[Partial<MeditationListProps>, string, number]>([
  [{ across: true, live: true }, 'Mindfulness & Meditations', 18],
  [{ breathwork: true, live: true }, 'Breathwork', 6],
  [{ live: true }, 'Live Breathwork', 1],
  [{}, 'Strong Breathwork', 12],
])('with %j it is headed "%s" and offers %d things to press', (props, title, count) => {
  show(props);
  screen.getByText(title);
  expect(screen.getAllByRole('button')).toHaveLength(count);
});

// The expected parameters are a subset, so a press may pass more of them. Note that "Sleep"
// belongs to `sleep3` and "Deep Sleep" to `sleep2`.
test.each([
  [{}, 'Bedtime, 10 minutes', { meditation: 'sleep' }],
  [{}, 'Sleep, 10 minutes', { meditation: 'sleep3' }],
  [{}, 'Deep Sleep, 10 minutes', { meditation: 'sleep2' }],
  [{ across: true }, 'Box Breathing', { meditation: 'box1' }],
  [{ breathwork: true }, 'Intro Video', { video: expect.stringMatching(/intro_before\.mp4$/), tall: true }],
  [
    { live: true },
    'Sign up for the next session',
    { url: expect.stringMatching(/x\/breathwork\/1\/$/), calendar: true },
  ],
])('with %j, "%s" opens its content', (props, label, params) => {
  show(props);
  fireEvent.press(screen.getByLabelText(label));
  expect(navigate).toHaveBeenCalledWith('Content', expect.objectContaining(params));
});

test('a session shows how often it was listened to', () => {
  show({ across: true, meditations: { countsBySlug: { sleep: 3, stress: 0 } } });
  // One match proves that neither the 0 for `stress` nor the sessions without an entry get a
  // badge.
  expect(screen.getAllByText(/^\d+x$/)).toHaveLength(1);
  screen.getByText('3x');
});
