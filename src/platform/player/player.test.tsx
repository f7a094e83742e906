import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { sound } from '@/testing/phone';
import { AudioPlayer } from '.';

const FAILURE = 'The recording could not be loaded.';

test('a recording that Android loses says so, until it is tried again', () => {
  const onError = jest.fn();
  const replace = jest.spyOn(sound, 'replace');
  render(<AudioPlayer uri="calm.mp3" label="Calm" onError={onError} />);
  act(() => sound.tell({ isLoaded: true, playing: true, duration: 600 }));
  act(() => {
    sound.tell({ error: 'Source error', duration: 600 });
    // It stops loading, then playing. Neither status knows of the error.
    sound.tell({ duration: 600 });
    sound.tell({ duration: 600 });
  });
  screen.getByText(FAILURE);
  expect(onError).toHaveBeenCalledTimes(1);

  // The other try takes its time, and a second press does not begin it anew.
  for (const _ of [1, 2]) fireEvent.press(screen.getByLabelText('Play'));
  expect(replace.mock.calls).toEqual([['calm.mp3']]);
  expect(screen.queryByText(FAILURE)).toBeNull();
});

test('during a phone call an iPhone refuses to play, and the button goes on saying "Play"', () => {
  const play = jest.spyOn(sound, 'play').mockImplementation(() => {
    throw new Error('The session could not be activated');
  });
  render(<AudioPlayer uri="calm.mp3" label="Calm" />);
  fireEvent.press(screen.getByLabelText('Play'));
  screen.getByLabelText('Play');
  expect(play).toHaveBeenCalledTimes(2);
});
