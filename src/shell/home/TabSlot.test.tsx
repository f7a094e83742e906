import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import type { HomeTabProps } from '@/shared/home';
import { TabSlot } from './TabSlot';

jest.mock('./tabs', () => ({
  tabs: {
    food: async () => ({
      default() {
        throw new Error('The food tab cannot be drawn');
      },
    }),
  },
}));

test('a tab that throws while drawing leaves the bar beside it, and offers the way to another tab', async () => {
  jest.spyOn(console, 'error').mockImplementation(() => {});
  const props: HomeTabProps = {
    viewer: { id: '1' },
    light: false,
    showing: true,
    isFocused: true,
    tw: false,
    navigate: jest.fn(),
    onRef: jest.fn(),
  };
  const onBack = jest.fn();
  render(
    <>
      <TabSlot tab="food" active props={props} onBack={onBack} />
      <Text>The bar</Text>
    </>,
  );
  await act(async () => {});
  screen.getByText('The bar');
  fireEvent.press(screen.getByRole('button', { name: 'Go back' }));
  expect(onBack).toHaveBeenCalledTimes(1);
});
