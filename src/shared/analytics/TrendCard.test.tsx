/*
 * Renders a trend card three times and reads the address given to its web view: for a calendar
 * year, for the last 90 days and, without a username, for no web view at all.
 */
import { render, screen } from '@testing-library/react-native';
import { now } from '@/core/time';
import { settings } from '@/settings';
import { AuthWebView as MockWebView } from '@/shared/webview';
import { TrendCard } from './TrendCard';

// The rest of the module stays real, so the expected addresses test the real trendAddress too.
jest.mock('@/shared/webview', () => ({ ...jest.requireActual('@/shared/webview'), AuthWebView: jest.fn(() => null) }));

test('a trend card requests the days of its period', () => {
  const urls = () => screen.UNSAFE_queryAllByType(MockWebView).map(({ props }) => props.url);
  render(<TrendCard data="sleep" user={{ username: 'ann' }} daysToGoBack={90} year={2020} />);
  expect(urls()).toEqual([`${settings.websiteBase}ann/trend_webview/2020/01/01/365/?dark=true&base=dark&type=sleep`]);
  const first = now().subtract(90, 'day').format('YYYY/MM/DD');
  screen.rerender(<TrendCard data="sleep" user={{ username: 'ann' }} daysToGoBack={90} />);
  expect(urls()[0]).toContain(`/${first}/90/?`);
  screen.rerender(<TrendCard data="sleep" user={{}} daysToGoBack={90} />);
  expect(urls()).toEqual([]);
});
