import { CommonActions, type NavigationState } from '@react-navigation/native';
import { act, fireEvent, screen } from '@testing-library/react-native';
import type { ReactTestInstance } from 'react-test-renderer';
import { ApiClient } from '@/core/api';
import { now } from '@/core/time';
import { Credentials } from '@/core/user/Credentials';
import { NavigationService, type RouteName } from '@/shared/navigation';
import { routes } from '@/shell/routes';
import { askLocalBackend, eraseWrittenData, signInAs } from './localBackend';
import { advanceTime, openApp, WAITS_UNTIL_LOADED } from './openApp';
import { signOutAfterEach, simulateTallLists } from './person';
import { routeSamples } from './routeSamples';
import { trackUserVisibleChanges } from './userVisibleChanges';

/** Jest runs files in parallel, but not the tests in a file. So the routes are divided among this many files. */
const FILES = 3;

/** These screens open another one by themselves, so their buttons can't be tested. */
const LEADING_ON: RouteName[] = ['Start', 'Backgrounded'];
/** These screens send a signed-in user to the home screen. */
const FOR_GUESTS: RouteName[] = ['LoggedOut', 'LoginOptions', 'LoginEmail', 'Signup'];

/** With these parameters, there are more buttons. */
const PARAMS: Partial<Record<RouteName, object>> = { Service: { service: 'strava' } };

const recent = (list: string) => (me: string) =>
  ApiClient.getJson<object>(`data/user/${me}/days/${now().subtract(20, 'days').dayKey()}/${now().dayKey()}/${list}/`);
/** For screens that show one record: the parameter with its id, and the request that returns a list of such records. */
const RECORD_PARAMS: Partial<Record<RouteName, [param: string, list: (me: string) => Promise<object>]>> = {
  FeedItem: ['feedItemId', () => ApiClient.getJsonFromWebsite('maya/feed/friends/')],
  Goal: ['goalId', recent('goals')],
  Insight: ['insightId', (me) => ApiClient.getJson(`data/user/${me}/insights/`)],
  LabsExperiment: ['id', recent('experiments')],
};

async function paramsOf(route: RouteName, me: string): Promise<object> {
  const params = { ...routeSamples(me)[route], ...PARAMS[route] };
  const [param, list] = RECORD_PARAMS[route] ?? [];
  if (!param || !list) return params;
  const records: { id: string }[] | undefined = Object.values(await list(me)).find(Array.isArray);
  return { ...params, [param]: records?.at(-1)?.id };
}

/** In milliseconds. The home screen alone has a hundred buttons, and the machine may be busy. */
const TIME_LIMIT = 180_000;
/**
 * In milliseconds: the steps in which the time is advanced after a press, until it has an effect. Buttons without an effect
 * are tried again with `LATE`.
 */
const SOON = [0, 100, 400];
const LATE = [...SOON, 3000];
const MOST_BATCHES = 50;
/**
 * In milliseconds. When a press has opened a screen, the home screen opens no second one until it is visible again, or 10
 * seconds have passed. Here it has to be the 10 seconds: `press` goes back before the other screen is rendered, so the home
 * screen doesn't notice that it is visible again.
 */
const REST = 10_100;

const pressable = () =>
  screen
    .queryAllByRole(/^(button|link|tab|radio|checkbox|switch)$/, { disabled: false, busy: false })
    .filter(({ props }) => props.onClick);
const nameOf = ({ props }: ReactTestInstance): string => props.accessibilityLabel;
const find = (name: string) => pressable().find((button) => nameOf(button) === name);
/** If buttons differ only in a number, such as the days of a month, one of them is enough. */
const kindOf = (name: string) => name.replace(/\d+/g, '#');
/** Returns how many taps it takes to press a button. Cards need a double tap, which likes them. */
const tapsOn = (name: string) => (/^(Card by |The card$)/.test(name) ? 2 : 1);
/** Pressing what is already selected may rightly do nothing. */
const isChosen = ({ props: { accessibilityState, role } }: ReactTestInstance): boolean =>
  Boolean(accessibilityState?.selected || (role === 'radio' && accessibilityState?.checked));

class TriedScreen {
  private opened: NavigationState | undefined;
  private effects = () => '';

  constructor(private readonly route: RouteName) {}

  /**
   * Erases what earlier presses have written, and opens the screen anew. Then presses the button with the name `after`, if
   * there is one.
   */
  async open(after?: string): Promise<void> {
    if (this.opened) screen.unmount();
    await act(async () => Credentials.logout());
    await advanceTime(REST);
    eraseWrittenData();
    askLocalBackend();
    const me = FOR_GUESTS.includes(this.route) ? '' : await signInAs('maya');
    const params = await paramsOf(this.route, me);
    this.effects = trackUserVisibleChanges();
    await openApp(['Birthday'], [this.route, params]);
    for (const moment of WAITS_UNTIL_LOADED) await advanceTime(moment);
    simulateTallLists();
    await this.renderAll();
    this.opened = NavigationService.getRootState();
    const first = after && find(after);
    if (!first) return;
    fireEvent.press(first);
    await advanceTime(700);
    await this.renderAll();
  }

  /** Lists render a few rows at a time. Rows that are still missing would later look like the effect of a press. */
  private async renderAll(): Promise<void> {
    let before = '';
    for (let batch = 0; batch < MOST_BATCHES && this.effects() !== before; batch++) {
      before = this.effects();
      for (const moment of [100, 100]) await advanceTime(moment);
    }
  }

  private get key() {
    return this.opened?.routes.at(-1)?.key;
  }

  isFocused(): boolean {
    return NavigationService.getRootState()?.routes.at(-1)?.key === this.key;
  }

  /** Waits until everything that a press has started is over, and returns to the screen. */
  async rest(): Promise<void> {
    await advanceTime(REST);
    await act(async () => this.goBack());
    await this.renderAll();
  }

  /** Closes the screens that were opened on top of this one. */
  private goBack(): void {
    const isOpen = NavigationService.getRootState()?.routes.some(({ key }) => key === this.key);
    if (this.opened && isOpen && !this.isFocused()) NavigationService.dispatch(CommonActions.reset(this.opened));
  }

  /**
   * Returns "there" if the press opens another screen, and "here" if it has an effect on this one. Waits for an effect in
   * steps: `moments` has their lengths in milliseconds. If there is none by then, returns undefined.
   */
  async press(button: ReactTestInstance, moments: number[]): Promise<'there' | 'here' | undefined> {
    const mayRest = isChosen(button);
    const before = this.effects();
    let left = false;
    act(() => {
      for (let taps = tapsOn(nameOf(button)); taps > 0; taps--) fireEvent.press(button);
      jest.advanceTimersByTime(100);
      // Goes back before the other screen is rendered, which would take most of the time.
      left = !this.isFocused();
      this.goBack();
    });
    if (left) return 'there';
    for (const moment of moments) {
      if (this.effects() !== before) return 'here';
      await advanceTime(moment);
    }
    return mayRest || this.effects() !== before ? 'here' : undefined;
  }
}

interface Press {
  name: string;
  /** The button that has to be pressed first, such as a tab, or one that opens a panel. */
  after?: string;
}

/**
 * Presses everything on a screen, and everything that appears there after the first presses. Returns the buttons that do
 * nothing.
 */
async function deadPresses(route: RouteName): Promise<string[]> {
  const tried = new TriedScreen(route);
  const known = new Set<string>();
  const newOnes = (after?: string): Press[] =>
    pressable()
      .map(nameOf)
      .filter((name) => !known.has(kindOf(name)) && known.add(kindOf(name)))
      .map((name) => ({ name, after }));

  await tried.open();
  const left = newOnes();
  const doubtful: Press[] = [];
  for (let next = left.shift(); next; next = left.shift()) {
    const { name, after } = next;
    let button = tried.isFocused() ? find(name) : undefined;
    if (!button) {
      await tried.open(after);
      button = find(name);
    }
    // An earlier press may have started a health upload. While it runs, its screen hides the other buttons.
    if (!button) continue;
    const effect = await tried.press(button, SOON);
    if (!effect) doubtful.push(next);
    await tried.rest();
    if (!after && effect === 'here' && tried.isFocused()) left.unshift(...newOnes(name));
  }

  // An earlier press may have hidden a button, or have made it useless. So each is tried again on a fresh screen.
  const dead: string[] = [];
  for (const { name, after } of doubtful) {
    await tried.open(after);
    const button = find(name);
    if (!button || !(await tried.press(button, LATE)))
      dead.push(after ? `"${name}", once "${after}" is pressed` : `"${name}"`);
  }
  return dead;
}

const adviceFor = (route: RouteName) =>
  `On the screen ${route}, pressing these has no effect: no other screen, text or picture, no request and no alert. Fix what they call, or disable them while there is nothing to do:`;

/**
 * Runs one test for each route of one test file. The routes are divided among three files: `file` is the number of the
 * file, from 1 to 3.
 */
export function pressEverything(file: number): void {
  signOutAfterEach();
  const names = (Object.keys(routes) as RouteName[]).filter((route) => !LEADING_ON.includes(route));
  test.each(names.filter((_, place) => place % FILES === file - 1))(
    '%s: each press does something',
    async (route) => {
      const dead = await deadPresses(route);
      expect(dead.length ? [adviceFor(route), ...dead] : []).toEqual([]);
    },
    TIME_LIMIT,
  );
}
