/*
 * Creates new mocks on each call, so tests don't share recorded calls. The mocks return undefined,
 * but `canGoBack` and `isFocused` return true, as on a visible screen with another beneath it.
 */
import type { Navigation, StackResetProps } from '@/shared/navigation';

/** The props that the navigator passes to every screen, as mock functions. */
export function screenProps(): { navigation: jest.Mocked<Navigation> } & jest.Mocked<StackResetProps> {
  return {
    resetToBeginning: jest.fn(),
    resetToHome: jest.fn(),
    resetToBackgrounded: jest.fn(),
    resetToLoggedOut: jest.fn(),
    navigation: {
      navigate: jest.fn(),
      push: jest.fn(),
      replace: jest.fn(),
      canGoBack: jest.fn(() => true),
      goBack: jest.fn(),
      close: jest.fn(),
      setParams: jest.fn(),
      isFocused: jest.fn(() => true),
      onOpened: jest.fn(),
    },
  };
}
