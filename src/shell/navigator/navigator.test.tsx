/*
 * Renders the real navigator over a small mocked route table and drives it through
 * NavigationService, or through the navigation props that the mocked screens received. Each mocked
 * screen records its props and draws its name, title and focus as text, so the tests can check
 * both the stack and what is displayed. Loaded screens and the variables below outlive a single
 * test.
 */
import { NavigationContainer } from '@react-navigation/native';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { DateTime } from '@/core/time';
import { analytics } from '@/platform/analytics';
import { crashReporting } from '@/platform/crashReporting';
import {
  buildRouteKey,
  type FocusProps,
  NavigationService,
  resetAction,
  type ScreenProps,
  updateFocus,
} from '@/shared/navigation';
import { Navigator } from './Navigator';

/**
 * The props of the latest render, by screen name. If two open routes share a name, the one that
 * rendered last is kept.
 */
const screens: Record<string, ScreenProps<'Day'>> = {};
/**
 * The name of the screen that mockDraw makes throw. While it is undefined, they all draw.
 */
let broken: string | undefined;
/** How the passport screen's module loads. */
let mockArrival = async (): Promise<void> => {};

function mockDraw(name: string, props: ScreenProps<'Day'> & FocusProps) {
  if (name === broken) throw new Error(`${name} cannot be drawn`);
  screens[name] = props;
  return <Text>{`${name} ${props.title ?? ''} ${props.isComponentFocused ? 'in front' : 'covered'}`}</Text>;
}

// Jest moves this call above the imports and lets the factory refer only to outer variables whose
// names start with "mock". Both are read late, when a screen loads or draws, so a test can still
// replace mockArrival.
jest.mock('../routes', () => {
  const { withNavigationFocus } = jest.requireActual('@/shared/navigation');
  const entryOf = (name: string) => ({
    screen: async () => {
      if (name === 'PlacesPassport') await mockArrival();
      return { default: withNavigationFocus((props: ScreenProps<'Day'> & FocusProps) => mockDraw(name, props), name) };
    },
  });
  const names = ['Start', 'Home', 'Day', 'Country', 'PlacesPassport'];
  return { routes: Object.fromEntries(names.map((name) => [name, entryOf(name)])) };
});

const stack = () => NavigationService.getRootState()?.routes.map(({ name }) => name);
const march = (date: number) => DateTime.local(2021, 2, date);
/**
 * The async callback makes act flush promises as well as state updates, so a lazily loaded screen
 * is drawn before the next check.
 */
const go = (run: () => void) => act(async () => run());
const press = (name: string) => go(() => fireEvent.press(screen.getByRole('button', { name })));

beforeEach(async () => {
  render(
    <NavigationContainer
      ref={(container) => {
        if (container) NavigationService.setTopLevelNavigator(container);
      }}
      onStateChange={updateFocus}
    >
      <Navigator />
    </NavigationContainer>,
  );
  // Lets the module of the start screen load, without which `screens.Start` would not be set yet
  // in the first test.
  await act(async () => {});
});

test('navigating to an open route with the same parameters returns to it, with the latest values', async () => {
  const guest = (name: string) => ({ date: march(5), guest: { id: name, name } });
  await go(() => NavigationService.navigate('Day', guest('Ada')));
  // The date differs from that of Ada's day, so this opens a second Day on top.
  await go(() => NavigationService.navigate('Day', { date: march(6) }));
  expect(stack()).toEqual(['Start', 'Day', 'Day']);
  // This goes back to Ada's day and turns it into Grace's. When two routes are compared, dates in the parameters count, but
  // plain objects such as `guest` don't.
  await go(() => NavigationService.navigate('Day', guest('Grace')));
  expect(stack()).toEqual(['Start', 'Day']);
  expect(screens.Day?.guest).toEqual({ id: 'Grace', name: 'Grace' });
  // A route keeps the identity with which it was opened, even if its parameters change.
  await go(() => screens.Day?.navigation.setParams({ switching: false }));
  // The route now also holds `switching`, yet the original parameters still find it, so no third
  // route appears.
  await go(() => NavigationService.navigate('Day', guest('Grace')));
  expect(stack()).toEqual(['Start', 'Day']);
});

test('push always opens another screen', async () => {
  await go(() => screens.Start?.navigation.push('Country', { countryCode: 'jp' }));
  await go(() => screens.Country?.navigation.push('Country', { countryCode: 'jp' }));
  expect(stack()).toEqual(['Start', 'Country', 'Country']);
  // Replaces only the top route: the first Country stays below, and going back from Day leads to
  // it.
  await go(() => screens.Country?.navigation.replace('Day', { date: march(5) }));
  expect(stack()).toEqual(['Start', 'Country', 'Day']);
  await go(() => screens.Day?.navigation.goBack());
  expect(stack()).toEqual(['Start', 'Country']);
});

test('a reset leaves one screen', async () => {
  await go(() => NavigationService.navigate('Day', { date: march(5) }));
  await go(() => screens.Day?.resetToHome());
  expect(stack()).toEqual(['Home']);
});

test('a screen that a link has just removed can no longer reset the stack', async () => {
  await go(() => {
    // All three calls run inside one act, so the start screen's recorded props are still at hand
    // after its route has gone.
    NavigationService.dispatch(resetAction('Home'));
    NavigationService.navigate('Day', { date: march(5) });
    // The start screen opens the home screen when the user's account arrives. Here, the account arrives just after a link
    // has removed the start screen.
    screens.Start?.resetToHome();
  });
  // Had the late reset taken effect, only Home would be left.
  expect(stack()).toEqual(['Home', 'Day']);
});

test('a screen that throws while rendering is reported, and can be retried or left', async () => {
  // React also logs errors that a boundary catches, which would clutter the test output.
  const logged = jest.spyOn(console, 'error').mockImplementation(() => {});
  broken = 'Day';
  await go(() => NavigationService.navigate('Day', { date: march(5) }));
  expect(crashReporting.latest().at(-1)).toEqual(new Error('Day cannot be drawn'));
  await press('Go back');
  // The two spaces surround the empty title.
  expect(screen.getByText('Start  in front')).toBeTruthy();

  await go(() => NavigationService.navigate('Day', { date: march(5) }));
  // Has to be cleared before the press, because trying again draws the screen once more.
  broken = undefined;
  await press('Try again');
  expect(screen.getByText('Day  in front')).toBeTruthy();
  logged.mockRestore();
});

test('a screen shows no error while its code is loading, and can be retried if that fails', async () => {
  const failure = 'This screen could not be loaded';
  let lose = () => {};
  // The load stays pending until `lose` is called. `lose` is assigned only when navigating starts
  // the load. No earlier test may open this screen, since a loaded module is kept and would skip
  // the loading state.
  mockArrival = () => new Promise((_, reject) => (lose = () => reject(new Error('No network'))));
  await go(() => NavigationService.navigate('PlacesPassport'));
  expect(screen.queryByText(failure)).toBeNull();
  await go(() => lose());
  // getByText throws if the text is missing, so it serves as a check by itself.
  screen.getByText(failure);
  mockArrival = async () => {};
  await press('Try again');
  screen.getByText('PlacesPassport  in front');
});

test('screens know whether they are focused, and each change of focus logs one screen view', async () => {
  const views = () => analytics.latest().map(({ params }) => params.screen_name);
  // Opening the app and the earlier tests may have logged views already, so only those after this
  // count are compared.
  const before = views().length;
  await go(() => NavigationService.navigate('Day', { date: march(5), title: 'today' }));
  expect(screen.getByText('Day today in front')).toBeTruthy();
  // The covered screen stays mounted but is hidden from accessibility, so the query has to include
  // hidden elements.
  expect(screen.getByText('Start  covered', { hidden: true })).toBeTruthy();
  await go(() => screens.Day?.navigation.goBack());
  expect(screen.getByText('Start  in front')).toBeTruthy();
  expect(views().slice(before)).toEqual(['Day', 'Start']);
});

// The key is the route name followed by the parameter values, joined by hyphens. An undefined
// value leaves an empty place, hence the double hyphen after "d", and an array is joined by
// commas. Without parameters, the hyphen after the name remains.
test.each([
  ['Welcome', undefined, 'Welcome-'],
  [
    'Day',
    { date: 'd', title: undefined, light: true, item: { id: 1 }, list: [1, 2] },
    'Day-d--true-[object Object]-1,2',
  ],
])('the navigation key of the route %s with %j', (route, params, key) => {
  expect(buildRouteKey(route, params)).toBe(key);
});
