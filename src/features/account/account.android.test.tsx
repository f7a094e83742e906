/*
 * Opens two screens as Android shows them and checks that an ordinary option is present while an
 * iPhone-only one is absent.
 */
import '@/testing/asAndroid';
import { screen } from '@testing-library/react-native';
import { advanceTime } from '@/testing/openApp';
import { open, resetBeforeEach } from '@/testing/screens';

resetBeforeEach();

test.each([
  ['Account', 'Symptoms', 'Health Sync'],
  ['Customize', 'Reports', 'Places'],
] as const)('the screen %s offers "%s", but not "%s", which only iPhones have', async (route, offered, missing) => {
  await open(route, {});
  await advanceTime(400);
  // This label must be found first, because a blank screen would also lack the iPhone-only option.
  screen.getByLabelText(offered);
  expect(screen.queryByLabelText(missing)).toBeNull();
});
