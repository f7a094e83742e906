/*
 * Checks that `links.listen` on Android passes on the link of a tapped notification, by capturing
 * the registered listener and calling it.
 */
import '@/testing/asAndroid';
import { settled } from '@/testing/backend';
import { notifications } from '@/testing/phone';
import { links } from '.';

test('a notification that is tapped while the app runs opens its link', async () => {
  let tap = (_: object) => {};
  const listen = jest.spyOn(notifications, 'addNotificationResponseReceivedListener');
  listen.mockImplementation((listener = tap) => {
    tap = listener;
    return { remove() {} };
  });
  const opened = jest.fn();
  links.listen(opened);
  // `listen` imports the notifications asynchronously, so `tap` is still the empty function before
  // this wait.
  await settled();
  tap({ notification: { date: 1, request: { identifier: 'calm', content: { data: { uri: '/mood/' } } } } });
  expect(opened.mock.calls).toEqual([['/mood/']]);
});
