import { screen } from '@testing-library/react-native';
import { Alert, Animated, Linking, Share } from 'react-native';
import { dateDialog } from '@/platform/dateTime';
import { images } from '@/platform/images';
import { NavigationService } from '@/shared/navigation';

interface Drawn {
  props: Record<string, unknown>;
  children: (Drawn | string)[] | null;
}

/** The props of a component that a user notices: its label, its state, its value and its picture. */
const NOTICEABLE = /^(aria-.*|accessibility(Label|State|Value|Hint)|value|source)$/;

/**
 * Matches long decimals, such as exact ages ("35.47808228 years old"). They change as time passes, so
 * `trackUserVisibleChanges` ignores them.
 */
const RUNNING = /\.\d{5,}/g;

const noticeable = ({ props, children }: Drawn): unknown[] => [
  ...Object.entries(props).filter(([name]) => NOTICEABLE.test(name)),
  ...(children ?? []).map((child) => (typeof child === 'string' ? child.replace(RUNNING, '') : noticeable(child))),
];

/**
 * Returns a function whose result changes only if something happens that a user could notice: another screen, text, value
 * or picture, an animation, a request, an alert, something that is shared or opened outside the app, or a dialog of the
 * system.
 */
export function trackUserVisibleChanges(): () => string {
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
      [screen.toJSON() ?? []].flat().map((drawn) => noticeable(drawn as Drawn)),
      calls.map(({ mock }) => mock.calls.length),
    ]);
}
