import { render, screen } from '@testing-library/react-native';
import { Animated, Text, TextInput } from 'react-native';

test('an iPhone enlarges every text and field only as far as the app is made for', () => {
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
