/*
 * Renders CameraView with a spy on the microphone question, to see whether a mode makes it ask.
 */
import { act, render } from '@testing-library/react-native';
import { settled } from '@/testing/backend';
import { camera } from '@/testing/phone';
import { CameraView } from '.';

test('a photo never asks for the microphone, and a video has sound', async () => {
  const ask = jest.spyOn(camera.Camera, 'requestMicrophonePermissionsAsync');
  const view = jest.spyOn(camera, 'CameraView');
  render(<CameraView mode="photo" />);
  // Pending effects and promises must finish first. A question asked late would otherwise escape
  // the check below.
  await act(settled);
  expect(ask).not.toHaveBeenCalled();
  render(<CameraView mode="video" />);
  await act(settled);
  expect(view.mock.lastCall?.[0]).toMatchObject({ mute: false });
});
