/*
 * Checks which props `AuthWebView` hands to the platform's web view and how it reacts to that
 * view's callbacks. The web view is replaced by a mock that renders nothing, so each test reads
 * the mock's props through `page` and calls its callbacks by hand. A user is signed in before each
 * test, because the component reads the token once, on its first render.
 */
import { act, render, screen } from '@testing-library/react-native';
import { StyleSheet, Text } from 'react-native';
import { UserActions } from '@/core/user/UserActions';
import { WebView as MockWebView, type WebViewProps } from '@/platform/webview';
import { settings } from '@/settings';
import { answerWith, signIn } from '@/testing/backend';
import { AuthWebView } from '.';

// The real redirect check stays in place, since the choice of headers depends on it.
jest.mock('@/platform/webview', () => ({
  ...jest.requireActual('@/platform/webview/signInRedirect'),
  WebView: jest.fn(() => null),
}));

/**
 * Undefined while no web view is rendered, as without a token. The query throws if there are two,
 * so it suits only tests without a reload.
 */
const page = () => screen.UNSAFE_queryByType(MockWebView)?.props as WebViewProps | undefined;
const site = settings.websiteBase;
/**
 * The empty `act` lets pending promises settle before a test looks at the result.
 */
const show = async (props: Parameters<typeof AuthWebView>[0]) => {
  render(<AuthWebView {...props} />);
  await act(async () => {});
};

beforeEach(() => {
  answerWith({});
  signIn({}, 'ann');
});

test.each([
  ['a page of the website', { url: `${site}ann/trend_webview/` }, 'ann'],
  ['a page elsewhere', { url: 'https://elsewhere.test/' }, undefined],
  ['a site that only begins like ours', { url: `${site.slice(0, -1)}.elsewhere.test/` }, undefined],
  ['a sign-in redirect, which may lead to another site', { url: `${site}bounce/?next=/x/` }, undefined],
  ['a text', { html: '<p>Hello' }, undefined],
])('%s gets the right headers', async (_, props, token) => {
  await show(props);
  expect(page()?.source.headers?.['X-Vantor-Token-Id']).toBe(token);
});

test('without a signed-in user only the loading view shows', async () => {
  UserActions.receiveUserLogout();
  await show({ url: site, startInLoadingState: true, renderLoading: () => <Text>Wait</Text> });
  expect(page()).toBeUndefined();
  screen.getByText('Wait');
});

// The opacity sits on the view around the web view, two parents up. A later load start must not
// bring the hidden style back.
test('the page is hidden until its first load has ended, and never again', async () => {
  await show({ url: site, startInLoadingState: true, renderLoading: () => <Text>Wait</Text> });
  const opacity = () => StyleSheet.flatten(screen.UNSAFE_getByType(MockWebView).parent?.parent?.props.style).opacity;
  expect(opacity()).toBe(0);
  act(() => page()?.onLoadEnd?.());
  expect(opacity()).toBeUndefined();
  expect(screen.queryByText('Wait')).toBeNull();
  act(() => page()?.onLoadStart?.({ url: site }));
  expect(opacity()).toBeUndefined();
});

test('messages of six characters and more arrive, parsed when they are JSON', async () => {
  const onMessage = jest.fn();
  await show({ url: site, onMessage });
  // `{}` and `12345` are too short, `123456` stays a text because it doesn't begin with a brace,
  // and `{"a":1` is long enough but fails to parse.
  for (const data of ['{}', '12345', '123456', '{"a":1}', '{"a":1', undefined]) page()?.onMessage?.(data);
  expect(onMessage.mock.calls).toEqual([['123456'], [{ a: 1 }]]);
});

test.each([
  [{ scrollable: false, scrollEnabled: true }, false],
  [{ scrollEnabled: false }, undefined],
])('%j: scrolls %s', async (props, scrolls) => {
  await show({ url: site, ...props });
  expect(page()?.scrollEnabled).toBe(scrolls);
});
