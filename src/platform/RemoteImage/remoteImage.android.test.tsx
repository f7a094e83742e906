import '@/testing/asAndroid';
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Image } from 'react-native';
import { ExpoImage } from '@/testing/phone';
import { IsViewCapturedContext } from '../capture/IsViewCapturedContext';
import { RemoteImage } from '.';

test('in a captured view React Native renders all images but SVGs, and a photo that fails to load is not taken for an SVG', () => {
  const onError = jest.fn();
  const show = (uri: string) => (
    <IsViewCapturedContext value>
      <RemoteImage source={{ uri }} onError={onError} />
    </IsViewCapturedContext>
  );
  const fail = (error: string) => fireEvent(screen.UNSAFE_getByType(Image), 'error', { nativeEvent: { error } });
  const isSvg = () => screen.UNSAFE_queryByType(ExpoImage) !== null;

  render(show('https://media.example/photo.jpg'));
  fail('Unable to resolve host');
  expect([isSvg(), onError.mock.calls.length]).toEqual([false, 1]);
  fail('unknown image format');
  expect([isSvg(), onError.mock.calls.length]).toEqual([true, 1]);
  screen.rerender(show('https://media.example/next.jpg'));
  expect(isSvg()).toBe(false);
});
