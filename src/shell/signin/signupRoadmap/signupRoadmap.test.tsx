/*
 * Walks one mounted roadmap screen through an invalid, a known and a new address, and checks the
 * alert, the routes and the number of guide orders. The steps build on each other, since the
 * request list and the navigation mock keep counting through the whole test.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { alert } from '@/platform/alert';
import { answerWith, holdTime } from '@/testing/backend';
import { wait } from '@/testing/person';
import { screenProps } from '@/testing/screenProps';
import SignupRoadmapScreen from './SignupRoadmapScreen';

jest.mock('@/platform/alert', () => ({ alert: jest.fn() }));

beforeEach(() => holdTime());
afterEach(() => jest.useRealTimers());

test('a new email address orders the guide once and leads to sign-up, a known one to the login', async () => {
  // Only Bob's address is reported as taken, which makes Ann's the new one.
  const requests = answerWith({
    'account/username/check/': ({ query }) => ({ taken: query.email === 'bob@example.com' }),
  });
  // Counts when called, so it can be compared before and after the order.
  const ordered = () => requests.filter(({ path }) => path === 'join-newsletter/').length;
  const { navigation, ...props } = screenProps();
  render(<SignupRoadmapScreen {...props} navigation={navigation} goal="stronger" />);
  const type = (text: string) => fireEvent.changeText(screen.getByLabelText('Enter your email for free guide'), text);
  const go = async () => {
    fireEvent.press(screen.getByRole('button', { name: 'GO' }));
    await wait(220);
  };
  expect(screen.getByText(/build muscle!/)).toBeTruthy();

  type('ann@');
  await go();
  expect(alert).toHaveBeenCalledWith('', expect.stringContaining('not valid'));

  type('bob@example.com');
  // Lets the address check answer first, so that GO already finds the address taken.
  await wait(220);
  await go();
  expect(navigation.navigate).toHaveBeenLastCalledWith('LoginEmail', { from: 'roadmap', email: 'bob@example.com' });
  expect(ordered()).toBe(0);

  type('ann@example.com');
  await wait(220);
  await go();
  // The second press must change nothing: the screen remembers that it has sent the order.
  await go();
  expect(navigation.navigate).toHaveBeenLastCalledWith('Signup', {
    from: 'roadmap',
    email: 'ann@example.com',
    sentGuide: true,
  });
  // One call for the login and one for the sign-up, so the repeated press added none.
  expect(navigation.navigate).toHaveBeenCalledTimes(2);
  expect(ordered()).toBe(1);
});
