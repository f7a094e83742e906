/*
 * Checks the two ways in which a tab can fail inside `TabSlot`: its code does not load, or its
 * component throws while rendering. Mocked loaders cause each failure.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import type { HomeTabProps } from '@/shared/home';
import { press } from '@/testing/person';
import { TabSlot } from './TabSlot';

/**
 * Jest lets a hoisted mock factory use outer variables only if their names start with `mock`.
 * `academy` reads this flag at each call, so a retry can succeed after the first load failed.
 */
let mockNetwork = true;
const mockAcademy = () => <Text>The academy</Text>;
jest.mock('./tabs', () => ({
  tabs: {
    async academy() {
      if (!mockNetwork) throw new Error('No network');
      return { default: mockAcademy };
    },
    // This load succeeds. The error comes only when React renders the component.
    food: async () => ({
      default() {
        throw new Error('The food tab cannot be drawn');
      },
    }),
  },
}));

const props: HomeTabProps = {
  viewer: { id: '1' },
  light: false,
  showing: true,
  isFocused: true,
  tw: false,
  navigate: jest.fn(),
  onRef: jest.fn(),
};

test('a tab whose code failed to load can be retried', async () => {
  mockNetwork = false;
  render(<TabSlot tab="academy" active props={props} onBack={jest.fn()} />);
  // The empty `act` lets the rejected load settle, so that the retry button is there to press.
  await act(async () => {});
  mockNetwork = true;
  await press('Try again');
  screen.getByText('The academy');
});

test('if a tab throws while rendering, the tab bar stays and another tab can be opened', async () => {
  jest.spyOn(console, 'error').mockImplementation(() => {});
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
