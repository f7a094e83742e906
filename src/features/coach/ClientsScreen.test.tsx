/*
 * Renders the client list with a signed-in user and a prepared answer from the backend, then
 * checks the rows through their accessibility labels. The cases cover order, filtering,
 * navigation, missing access, empty and failed loads, and how many rows are mounted.
 */
import { render, screen } from '@testing-library/react-native';
import { now } from '@/core/time';
import { NavigationContext } from '@/shared/navigation/Navigation';
import { answerWith, offline, signIn } from '@/testing/backend';
import { press, signOutAfterEach, wait } from '@/testing/person';
import { screenProps } from '@/testing/screenProps';
import ClientsScreen from './ClientsScreen';

signOutAfterEach();

const { navigation } = screenProps();
// Runs the callback at once, as if the screen had just opened, and returns a function in place of
// the unsubscriber.
navigation.onOpened.mockImplementation((run) => {
  run();
  return () => undefined;
});

/**
 * The answer must be prepared before rendering, because the screen fetches with a delay of 0. The
 * last wait lets that fetch finish.
 */
async function open(tags: string[], lists: object) {
  signIn({ tags });
  await wait(0);
  const requests = answerWith({ 'ann/xclients/': lists });
  render(
    <NavigationContext value={navigation}>
      <ClientsScreen />
    </NavigationContext>,
  );
  await wait(0);
  return requests;
}
/**
 * The id doubles as the first name, so a row's label tells which client it is.
 */
const client = (id: string, more = {}) => ({ id, first_name: id, ...more });
const rows = () => screen.queryAllByRole('button', { name: /^Chat with/ }).map(({ props }) => props.accessibilityLabel);

test('clients who wait come first, staff are not listed as new members, and a row opens the chat', async () => {
  // Ida is listed first but is idle, so Bo must overtake her. Bo's time lies 90 seconds ahead and
  // still has to read "Just now".
  await open(['coach'], {
    clients: [
      client('Ida', { idle: true, x_lastopen: '5' }),
      client('Bo', { coach_unread: 3, x_lastopen: `${now().unix() + 90}` }),
    ],
    unassigned: [client('Sam', { staff: true }), client('Cy', { coach: true }), client('Neo', { idle: true })],
  });
  expect(rows()).toEqual(['Chat with Bo, 3 unread', 'Chat with Ida', 'Chat with Neo']);
  screen.getByText('They opened their chat Just now');
  // getByText fails on more than one match, so this also proves that Neo, idle but unassigned,
  // isn't marked as idle.
  screen.getByText('Set to idle & waiting...');

  await press('Chat with Ida');
  await press('Chat with Neo');
  // Ida's call also has a `tab` that is undefined, which toEqual ignores.
  expect(navigation.navigate.mock.calls).toEqual([
    ['XFeed', { from: 'xtab', ownerId: 'Ida' }],
    ['XFeed', { from: 'xtab', ownerId: 'Neo', tab: 'support' }],
  ]);
});

test('a user who is no coach sees nothing, and nothing is fetched', async () => {
  expect(await open(['nutritionist'], { clients: [client('Bo')] })).toEqual([]);
  expect(rows()).toEqual([]);
});

test.each([
  [{ clients: [] }, 'No clients yet'],
  [offline, 'This could not be loaded'],
])('a list without rows says why: %#', async (answer, text) => {
  await open(['coach'], answer);
  screen.getByText(text);
});

test('of a thousand clients only a screenful is mounted', async () => {
  await open(['coach'], { clients: Array.from({ length: 1000 }, (_, n) => client(`c${n}`)) });
  expect(rows().length).toBeGreaterThan(5);
  expect(rows().length).toBeLessThan(30);
});
