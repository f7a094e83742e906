import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { ScrollView } from 'react-native';
import { getSizes } from '@/core/screen/ScreenSizes';
import { Haptics } from '@/platform/haptics';
import { answerWith, settled, signIn } from '@/testing/backend';
import { Reports } from './Reports';

jest.mock('@/platform/haptics', () => ({ Haptics: { l1: jest.fn() } }));

test('the tab of the nearest page is selected', async () => {
  answerWith({});
  render(<Reports viewer={signIn()} design="none" showing handleDayPress={jest.fn()} triggerRefresh={jest.fn()} />);
  await act(settled);
  const { windowWidth } = getSizes();
  const pages = screen.UNSAFE_getByType(ScrollView);
  for (const [share, name, ticks] of [
    [0.4, 'TODAY', 0],
    [0.6, 'YESTERDAY', 1],
    [1, 'YESTERDAY', 1],
    [0.4, 'TODAY', 2],
  ] as const) {
    fireEvent.scroll(pages, { nativeEvent: { contentOffset: { x: share * windowWidth, y: 0 } } });
    expect(screen.getByRole('tab', { selected: true }).props.accessibilityLabel).toBe(name);
    expect(Haptics.l1).toHaveBeenCalledTimes(ticks);
  }
});
