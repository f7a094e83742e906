/*
 * Opens the screen for a signed-in user without a score, and checks that the empty state depends
 * on the user's tags while the way back is there in both cases.
 */
import { screen } from '@testing-library/react-native';
import { answerWith, signIn } from '@/testing/backend';
import { openApp } from '@/testing/openApp';
import { signOutAfterEach } from '@/testing/person';

signOutAfterEach();

test.each([
  ['says so to somebody whose score is off', [], true],
  ['waits for one that is on its way', ['hscore'], false],
])('without a score the screen %s, and can be left', async (_, tags, empty) => {
  signIn({ tags });
  answerWith({});
  await openApp(['HealthScore', {}]);
  expect(Boolean(screen.queryByText('No Health Score yet'))).toBe(empty);
  expect(screen.getByRole('button', { name: 'Back' })).toBeTruthy();
});
