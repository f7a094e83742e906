/*
 * Checks the order in which the app link and the website are tried.
 */
import { Linking } from 'react-native';
import { followUs } from '.';

test('the website is opened only when no app takes the link', async () => {
  const open = jest.spyOn(Linking, 'openURL').mockResolvedValue(true);
  await followUs('twitter');
  // Only the next call fails, so the website after it opens again.
  open.mockRejectedValueOnce(new Error('No such app'));
  await followUs('instagram');
  expect(open.mock.calls.flat()).toEqual([
    'twitter://user?screen_name=quorvel',
    'instagram://user?username=quorvel',
    'https://www.instagram.com/quorvel/',
  ]);
});
