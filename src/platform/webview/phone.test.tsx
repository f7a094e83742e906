/*
 * Replaces the native web view with a mock that draws nothing, and plays the system by calling the
 * event props that `WebView` passed to it. Whether a page is shown is read from the presence of
 * that mock in the tree.
 */
import { act, render, screen } from '@testing-library/react-native';
import { WebView as DeviceWebView } from 'react-native-webview';
import { settings } from '@/settings';
import { appState } from '../appState';
import { WebView } from '.';

jest.mock('react-native-webview', () => ({ WebView: jest.fn(() => null) }));

const view = () => screen.UNSAFE_queryByType(DeviceWebView);
function show(uri: string) {
  const calls = { onError: jest.fn(), onLoadEnd: jest.fn() };
  render(<WebView source={{ uri }} {...calls} />);
  return calls;
}

test.each(['javascript:steal("https://")', ' JavaScript:steal()', 'file:///secrets', 'data:text/html,<p>'])(
  '%s is not opened, and its load ends in an error',
  (uri) => {
    const { onError, onLoadEnd } = show(uri);
    expect(view()).toBeNull();
    expect(onError).toHaveBeenCalledTimes(1);
    expect(onLoadEnd).toHaveBeenCalledTimes(1);
  },
);

test.each(['onError', 'onHttpError'])(
  'a page that fails (%s) is not shown, and its error contains no address',
  (event) => {
    const { onError } = show(`${settings.websiteBase}bounce/?token=it's secret`);
    const fail = (url: string) =>
      act(() =>
        view()?.props[event]({ nativeEvent: { url, code: 500, statusCode: 500, description: `No way to ${url}` } }),
      );
    // Another site's failure leaves the page visible, whichever of the two events reports it.
    fail('https://service.test/login');
    expect(view()).not.toBeNull();
    // The quote and the space are encoded differently here than in the `uri` above. `onError`
    // still recognizes the page, because it compares addresses without their queries.
    fail(`${settings.websiteBase}bounce/?token=it%27s%20secret`);
    expect(view()).toBeNull();
    expect(onError).toHaveBeenLastCalledWith(new Error('The page could not be loaded (500)'));
  },
);

test.each(['onContentProcessDidTerminate', 'onRenderProcessGone'])(
  'a page whose process has ended (%s) reloads once the app is in the foreground, but not forever',
  (event) => {
    let [inFront, comeBack] = [false, () => {}];
    jest.spyOn(appState, 'isActive').mockImplementation(() => inFront);
    jest.spyOn(appState, 'listen').mockImplementation((listener) => {
      comeBack = () => listener('active');
      return () => {};
    });
    const end = () => act(() => view()?.props[event]({ nativeEvent: {} }));
    const { onError } = show(settings.websiteBase);
    // The app is in the background for this first end, so the view stays away until the listener
    // is told "active".
    end();
    expect(view()).toBeNull();
    inFront = true;
    act(comeBack);
    for (const _ of ['second', 'third']) {
      expect(view()).not.toBeNull();
      end();
    }
    // After three ends, `endedAt` holds three times: the first and two others, which is below
    // `MAX_RELOADS`. The fourth end makes it three others within a minute, so the page is given up
    // with one error.
    expect([view(), onError.mock.calls.length]).toEqual([expect.anything(), 0]);
    end();
    expect([view(), onError.mock.calls.length]).toEqual([null, 1]);
  },
);
