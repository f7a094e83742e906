import { act, render, screen } from '@testing-library/react-native';
import { WebView as DeviceWebView } from 'react-native-webview';
import { settings } from '@/settings';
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

test('a page that fails is not drawn, and its errors name no address', () => {
  const url = `${settings.websiteBase}bounce/?token=secret`;
  const { onError } = show(url);
  view()?.props.onError({ nativeEvent: { url, code: -2, description: `No way to ${url}` } });
  act(() => view()?.props.onHttpError({ nativeEvent: { url, statusCode: 500 } }));
  expect(view()).toBeNull();
  expect(onError.mock.calls).toEqual([
    [new Error('The page could not be loaded (-2)')],
    [new Error('The page could not be loaded (500)')],
  ]);
});
