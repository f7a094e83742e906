/*
 * Opens the report screen in a test app and presses its buttons by label, checking the website
 * address, the text on screen and the navigation stack. A second test changes the viewer after a
 * failed open and counts the alerts.
 */
import { act, screen } from '@testing-library/react-native';
import * as addresses from '@/platform/openUrl';
import { settings } from '@/settings';
import { signIn } from '@/testing/backend';
import { advanceTime, stackOf } from '@/testing/openApp';
import { alertTitles, open, resetBeforeEach, tap, VIEWER_ID } from '@/testing/screens';

resetBeforeEach();

test('the latest report has a letter, and leads to the website, to the year before and on to its cards', async () => {
  const opened = jest.spyOn(addresses, 'openUrl').mockResolvedValue(true);
  await open('Report', { type: 'year', userId: VIEWER_ID, year: 2021 }, {}, { firstName: 'Ann' });
  screen.getByText('Hi Ann,');
  await tap('Full report on Quorvel');
  expect(opened).toHaveBeenCalledWith(`${settings.websiteBase}ann/reports/2021/`);
  await tap('Compare to your 2020');
  // Only the latest report has the letter, so its absence shows that the 2020 report is now
  // visible.
  expect(screen.queryByText('Hi Ann,')).toBeNull();
  await tap('Browse Shareable Cards');
  await advanceTime(0);
  screen.getByText(/everything you did in 2020/);
  // Comparing adds a second Report above the first, so going back returns to 2021.
  expect(stackOf()).toEqual(['Birthday', 'Report', 'Report', 'Details']);
});

test('an invalid user id shows one alert, however often the viewer changes', async () => {
  await open('Report', { userId: 'nobody', year: 2019 });
  // A new viewer renders the screen again, which must not repeat the alert.
  await act(async () => signIn({ id: VIEWER_ID, name: 'Ann Berg' }));
  expect(alertTitles()).toEqual(['Invalid user ID']);
});
