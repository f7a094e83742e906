import { act, render, screen } from '@testing-library/react-native';
import { reloadAppAsync } from 'expo';
import { AppState, Dimensions, TextInput } from 'react-native';
import { deviceStore } from '../deviceStore';
import { Frame } from '.';

jest.mock('expo', () => ({ reloadAppAsync: jest.fn() }));
jest.useFakeTimers();
AppState.currentState = 'active';

const upright = Dimensions.get('window');
const turned = { ...upright, width: upright.height, height: upright.width };
const withKeyboard = { ...upright, height: upright.height / 2 };

async function turn(window: typeof upright, milliseconds = 5000): Promise<void> {
  act(() => Dimensions.set({ window, screen: window }));
  await act(() => jest.advanceTimersByTimeAsync(milliseconds));
}

beforeEach(async () => {
  jest.clearAllMocks();
  await deviceStore.clear();
  await turn(upright);
});

const starts = () => jest.mocked(reloadAppAsync).mock.calls.length;

test('the app starts anew once a new width lasts, and for nothing less', async () => {
  render(
    <Frame>
      <TextInput accessibilityLabel="Note" />
    </Frame>,
  );
  await turn(withKeyboard);
  await turn(turned, 1000);
  await turn(upright);
  AppState.currentState = 'background';
  await turn(turned);
  AppState.currentState = 'active';
  await turn(upright);
  expect(starts()).toBe(0);

  const isTyping = jest
    .spyOn(TextInput.State, 'currentlyFocusedInput')
    .mockReturnValue(screen.getByLabelText('Note') as never);
  await turn(turned);
  expect(starts()).toBe(0);
  isTyping.mockRestore();
  await turn(turned);
  expect(starts()).toBe(1);
});

test('a phone that never tells the right width at the start is started anew only once', async () => {
  for (const _start of ['first', 'second']) {
    const { unmount } = render(<Frame>{null}</Frame>);
    await turn(turned);
    expect(starts()).toBe(1);
    unmount();
  }
  render(<Frame>{null}</Frame>);
  await turn(upright);
  await turn(turned);
  expect(starts()).toBe(2);
});
