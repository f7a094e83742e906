/*
 * Checks the restaurant list as a user sees it: the texts of a row, the guide link at the end, and
 * that unchanged props cause no second render. The first test fixes the clock, so a visit stamped
 * with now() reads as Just now.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { DateTime, now } from '@/core/time';
import { loadDrawing } from '@/pictures';
import { settings } from '@/settings';
import { countPropReads, expectRenderedOnce } from '@/testing/steady';
import { AnalyticsRestaurants } from './AnalyticsRestaurants';

test('a restaurant shows the usual length of a visit, and the list opens its guide', () => {
  jest.useFakeTimers({ now: DateTime.local(2026, 2, 7, 12).valueOf() });
  const navigate = jest.fn();
  // 5400 over 3 visits is 1800 per visit, which the row must print as 30 minutes, so duration is a
  // total in seconds.
  const restaurant = { id: '1', name: 'Nove', categoryName: 'Italian', count: 3, duration: 5400, lastSeen: now() };
  render(<AnalyticsRestaurants restaurants={[restaurant]} navigate={navigate} />);
  screen.getByText('Italian · Usually 30 minutes');
  screen.getByText('You went Just now');
  fireEvent.press(screen.getByRole('button'));
  expect(navigate).toHaveBeenCalledWith('Content', {
    url: `${settings.websiteBase}academy/food/restaurants/?embedded=true&in_app=true`,
    title: 'Restaurant Guide',
  });
});

test('the list is not rendered again while its props stay the same', async () => {
  await loadDrawing('meals/divider.png');
  const restaurants = countPropReads([{ id: '1' }]);
  const navigate = jest.fn();
  await expectRenderedOnce(() => <AnalyticsRestaurants restaurants={restaurants} navigate={navigate} />);
});
