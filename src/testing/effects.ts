import { screen } from '@testing-library/react-native';
import { Alert, Animated, Linking, Share } from 'react-native';
import { dateDialog } from '@/platform/dateTime';
import { images } from '@/platform/images';
import { NavigationService } from '@/shared/navigation';

interface Drawn {
  props: Record<string, unknown>;
  children: (Drawn | string)[] | null;
}

/** What a part tells besides its texts: its name, what is chosen or typed, and its picture. */
const TELLING = /^(aria-.*|accessibility(Label|State|Value|Hint)|value|source)$/;

/** Ages run on by themselves: "35.47808228 years old". */
const RUNNING = /\.\d{5,}/g;

const told = ({ props, children }: Drawn): unknown[] => [
  ...Object.entries(props).filter(([name]) => TELLING.test(name)),
  ...(children ?? []).map((child) => (typeof child === 'string' ? child.replace(RUNNING, '') : told(child))),
];

/**
 * Gives a function whose answer stays the same until something happens that a person could notice: another screen, text,
 * value or picture, a movement, a request, an alert, something that is shared or opened outside the app, or a question that
 * the phone itself asks.
 */
export function noticeEffects(): () => string {
  const calls = [
    jest.spyOn(globalThis, 'fetch'),
    jest.spyOn(Alert, 'alert').mockImplementation(() => {}),
    jest.spyOn(Animated, 'timing'),
    jest.spyOn(Linking, 'openURL').mockResolvedValue(true),
    jest.spyOn(Share, 'share').mockResolvedValue({ action: Share.dismissedAction }),
    jest.spyOn(dateDialog, 'ask').mockResolvedValue(undefined),
    jest.spyOn(images, 'pickPhoto').mockResolvedValue(undefined),
  ] as jest.SpyInstance[];
  return () =>
    JSON.stringify([
      NavigationService.getRootState()?.routes.map(({ key }) => key),
      [screen.toJSON() ?? []].flat().map((drawn) => told(drawn as Drawn)),
      calls.map(({ mock }) => mock.calls.length),
    ]);
}
