/*
 * Renders a text, an animated text and an input field that set no limit themselves, and expects
 * each to end up with a `maxFontSizeMultiplier` of 1.6.
 */
import { render, screen } from '@testing-library/react-native';
import { Animated, Text, TextInput } from 'react-native';

test('on iOS, texts and input fields have an upper limit for the font scale', () => {
  render(
    <>
      <Text testID="text">Hello</Text>
      <Animated.Text testID="animated">Hello</Animated.Text>
      <TextInput testID="field" />
    </>,
  );
  const limits = ['text', 'animated', 'field'].map((id) => screen.getByTestId(id).props.maxFontSizeMultiplier);
  expect(limits).toEqual([1.6, 1.6, 1.6]);
});
