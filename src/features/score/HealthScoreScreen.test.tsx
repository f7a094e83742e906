import { screen } from '@testing-library/react-native';
import { answerWith, signIn } from '@/testing/backend';
import { openApp } from '@/testing/openApp';
import { eachSignsOut } from '@/testing/person';

eachSignsOut();

test('without a score the screen says why it is empty, and can be left', async () => {
  signIn();
  answerWith({});
  await openApp(['HealthScore', {}]);
  expect(screen.getByText('No Health Score yet')).toBeTruthy();
  expect(screen.getByRole('button', { name: 'Back' })).toBeTruthy();
});
