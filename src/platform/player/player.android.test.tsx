import '@/testing/asAndroid';
import { act, render } from '@testing-library/react-native';
import { sound } from '@/testing/phone';
import { AudioPlayer } from '.';

test.each([
  ['a stall', { playing: true }],
  ['a pause on the lock screen', { isLoaded: true }],
])(
  'after %s a meditation gets the audio focus back, so that calls, alarms and music can interrupt it',
  (_, interruption) => {
    render(<AudioPlayer uri="calm.mp3" label="Calm" />);
    for (const status of [{ isLoaded: true, playing: true }, interruption, { isLoaded: true, playing: true }])
      act(() => sound.tell(status));
    expect(sound.hasFocus).toBe(true);
  },
);
