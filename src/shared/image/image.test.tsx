/*
 * Checks when `FallbackImage` gives up its URL for the avatar, and which border `SlantView`
 * derives from its height and colour props.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Image, StyleSheet } from 'react-native';
import { FallbackImage, SlantView } from '.';

/**
 * Undefined both when there is no `Image` and when its source has no `uri`.
 */
const shownUri = () => screen.UNSAFE_queryByType(Image)?.props.source.uri;

test('an image that failed once keeps showing the avatar, even with a new URL', () => {
  const onError = jest.fn();
  render(<FallbackImage source={{ uri: 'https://pictures.test/a.jpg' }} onError={onError} />);
  expect(shownUri()).toBe('https://pictures.test/a.jpg');
  fireEvent(screen.UNSAFE_getByType(Image), 'error');
  // The element has no key, so its state survives the new URL, and the earlier error still counts.
  // `Avatar` avoids this by using the URL as the key.
  screen.rerender(<FallbackImage source={{ uri: 'https://pictures.test/b.jpg' }} onError={onError} />);
  expect(shownUri()).toBeUndefined();
  expect(onError).toHaveBeenCalledTimes(1);
});

test('without a URL the avatar shows at once', () => {
  render(<FallbackImage source={{ uri: '' }} accessibilityLabel="Ann" />);
  expect(shownUri()).toBeUndefined();
  screen.getByLabelText('Ann');
});

// The last height of a flattened style counts: 0.98 * 30 = 29.4. Without a height the default
// gives 0.98 * 64 = 62.72, and an empty colour falls back to the one for `light`. The `height`
// prop wins over the style: 0.98 * 50 = 49.
test.each([
  [{ style: [{ height: 80 }, { height: 30 }] }, 29.4, '#000'],
  [{ light: true, color: '' }, 62.72, '#fff'],
  [{ height: 50, style: { height: 30 }, color: '#123' }, 49, '#123'],
])('a slant of %j is %d thick', (props, thick, color) => {
  render(<SlantView {...props} />);
  const style = StyleSheet.flatten(screen.root.props.style);
  expect(style).toMatchObject({ borderBottomColor: color, height: 0 });
  expect(style.borderBottomWidth).toBeCloseTo(thick);
});
