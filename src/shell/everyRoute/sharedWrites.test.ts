/*
 * Checks that while one write is under way, its own button is busy but still enabled, and a
 * related button is disabled. Requests are slowed only after the screen has loaded, so that the
 * loading isn't held up.
 */
import { screen } from '@testing-library/react-native';
import type { RouteName } from '@/shared/navigation';
import { askLocalBackend, sendAs } from '@/testing/localBackend';
import { openAs, pressOnce } from '@/testing/member';
import { advanceTime } from '@/testing/openApp';
import { signOutAfterEach } from '@/testing/person';

signOutAfterEach();

test.each<[route: RouteName, panel: string, pressed: string, other: string]>([
  ['Company', '', 'Deny Keiko Tanabe', 'Accept Keiko Tanabe'],
  ['Friends', '', 'No', 'Start Competition'],
  ['Labs', 'Install Habit 1', 'Install Morning Sunshine', 'Install Breathwork'],
  ['Referral', '', 'Redeem Custom app icon', 'Redeem Free month of OS'],
])('%s %s: until "%s" is stored, it is busy, and "%s" is disabled', async (route, panel, pressed, other) => {
  askLocalBackend();
  await sendAs('maya', 'data/user/create/attribute', { slug: 'habit1', title: '', value: '' });
  await openAs('sample', [route]);
  for (let step = 0; step < 4; step++) await advanceTime(500);
  // These buttons appear only once their panel has been opened.
  if (panel) await pressOnce(panel);

  const send = globalThis.fetch;
  // Holds each request for a second before sending it on, which leaves time to look at the buttons
  // in between.
  globalThis.fetch = async (...request) => {
    await new Promise((resolve) => setTimeout(resolve, 1000));
    return send(...request);
  };
  await pressOnce(pressed);
  expect(screen.getByLabelText(pressed)).toBeBusy();
  expect(screen.getByLabelText(pressed)).toBeEnabled();
  expect(screen.getByLabelText(other)).toBeDisabled();
  // Lets the held request go out before the test ends.
  await advanceTime(1000);
});
