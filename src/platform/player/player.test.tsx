import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { audio, createFakeSound, sound } from '@/testing/phone';
import { AudioPlayer } from '.';

const FAILURE = 'The recording could not be loaded.';

afterEach(() => jest.restoreAllMocks());

test('a playback error on Android is shown until the user tries again', () => {
  const onError = jest.fn();
  const replace = jest.spyOn(sound, 'replace');
  render(<AudioPlayer uri="calm.mp3" label="Calm" onError={onError} />);
  act(() => sound.tell({ isLoaded: true, playing: true, duration: 600 }));
  act(() => {
    sound.tell({ error: 'Source error', duration: 600 });
    // The player sends two more updates: that it no longer loads, and that it no longer plays. Neither contains the error.
    sound.tell({ duration: 600 });
    sound.tell({ duration: 600 });
  });
  screen.getByText(FAILURE);
  expect(onError).toHaveBeenCalledTimes(1);

  // The recording takes a while to load again. A second press must not restart the loading.
  for (const _ of [1, 2]) fireEvent.press(screen.getByLabelText('Play'));
  expect(replace.mock.calls).toEqual([['calm.mp3']]);
  expect(screen.queryByText(FAILURE)).toBeNull();
});

test('the button still says "Play" when iOS refuses to play during a phone call', () => {
  const play = jest.spyOn(sound, 'play').mockImplementation(() => {
    throw new Error('The session could not be activated');
  });
  render(<AudioPlayer uri="calm.mp3" label="Calm" />);
  fireEvent.press(screen.getByLabelText('Play'));
  screen.getByLabelText('Play');
  expect(play).toHaveBeenCalledTimes(2);
});

test.each([
  ['is playing', true],
  ['is still loading', false],
])('a second meditation pauses one that %s, but not before it plays itself', (_, speaks) => {
  const [first, second] = [createFakeSound(), createFakeSound()];
  jest.spyOn(audio, 'useAudioPlayer').mockImplementation((uri) => (uri === 'first.mp3' ? first : second));
  const pauses = [first, second].map((each) => jest.spyOn(each, 'pause'));
  const pausesAfter = (tell: () => void) => {
    act(tell);
    return pauses.map(({ mock }) => mock.calls.length);
  };
  render(
    <>
      <AudioPlayer uri="first.mp3" label="First" />
      <AudioPlayer uri="second.mp3" label="Second" />
    </>,
  );
  expect(pausesAfter(() => first.tell({ isLoaded: speaks, playing: true }))).toEqual([0, 0]);
  expect(pausesAfter(() => second.tell({ isLoaded: true, playing: true }))).toEqual([1, 0]);
});

test('VoiceOver changes the position of a recording by swipes, but not by a double tap', () => {
  const seek = jest.spyOn(sound, 'seekTo');
  render(<AudioPlayer uri="calm.mp3" label="Calm" />);
  act(() => sound.tell({ isLoaded: true, duration: 600, currentTime: 90 }));
  const swipe = (actionName: string) =>
    fireEvent(screen.getByLabelText('Position'), 'accessibilityAction', { nativeEvent: { actionName } });
  // The player does not report its new position between these swipes.
  for (const way of ['increment', 'increment', 'decrement']) swipe(way);
  fireEvent(screen.getByLabelText('Position'), 'accessibilityTap');
  expect(seek.mock.calls).toEqual([[120], [150], [120]]);
  expect(screen.getByLabelText('Position')).toHaveAccessibilityValue({ text: '2 minutes' });
});
