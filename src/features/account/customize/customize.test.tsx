/*
 * Tests the preferences from three sides: the whole screen against a simulated backend, the icon
 * section with a fake manager, and the achievement rules as plain functions. The screen tests
 * press options by their labels and then compare the selection, the alerts, the stored values and
 * the bodies of the requests. The rule tests use values on both sides of the limits, so a shifted
 * comparison shows up.
 */
import { render, screen } from '@testing-library/react-native';
import { DateTime } from '@/core/time';
import { deviceStore } from '@/platform/deviceStore';
import { offline, type SentRequest, signIn } from '@/testing/backend';
import { advanceTime } from '@/testing/openApp';
import { alertTitles, open, resetBeforeEach, tap, VIEWER_ID } from '@/testing/screens';
import { AppIconSection } from './AppIconSection';
import { type Achievements, buildAchievements, countWins } from './achievements';
import { ICON_GROUPS } from './appIcons';

resetBeforeEach();

/**
 * `getByRole` throws if no such option is checked, so a bare call serves as an assertion.
 */
const chosen = (name: string) => screen.getByRole('radio', { name, checked: true });

test('units and weight share one record: one write at a time, and another try after a lost one', async () => {
  // A placeholder until the promise below hands over its `resolve`, which happens as soon as that
  // promise is created. The test can then decide when the first write ends.
  let lose = (_: object) => {};
  const lost = { units: 'metric', hide_age: true };
  // `light` still has imperial units, because the write that would have changed them is lost. It
  // is the body expected after that loss.
  const [light, metric] = ['imperial', 'metric'].map((units) => ({ units, hide_age: true, hide_weight: true }));
  const failures: Promise<object>[] = [new Promise((resolve) => (lose = resolve))];
  let user = { id: VIEWER_ID, display_preferences: { units: 'imperial', hide_age: true } };
  const answers = {
    'account/': () => ({ status: 'ok', user }),
    'account/preferences/': ({ body }: SentRequest) => {
      // The first write takes the pending promise from the list. Later writes find the list empty
      // and are answered normally.
      const failure = failures.shift();
      if (failure) return failure;
      // Keeps what was saved, so a later request for the account returns the new preferences.
      user = { ...user, ...(body as typeof user) };
      return { status: 'ok', user_preferences: body as object };
    },
  };
  const { posted } = await open('Customize', {}, answers);
  // Imperial is already stored and sends nothing. Metric starts the write that will be lost, Less
  // Weight waits for it without an alert, and Canada and British are turned away with one alert
  // each.
  for (const option of ['Imperial', 'Metric', 'Less Weight', 'Canada', 'British']) await tap(option);
  expect(alertTitles()).toEqual(['Currently switching', 'Currently switching']);
  // Ends the first write as a network failure. The waiting weight change is then sent with the old
  // units, and Imperial is selected again.
  lose(offline);
  await advanceTime(0);
  chosen('Imperial');
  await tap('Metric');
  chosen('Metric');
  expect(posted().map(({ body }) => body)).toEqual(
    [lost, light, metric].map((display_preferences) => ({ display_preferences })),
  );
});

test('each setting is stored where the other screens read it', async () => {
  // Stored before the screen opens, to show that the initial selection comes from the device.
  // Values are kept as strings, even for flags.
  await deviceStore.set('hideScore', 'true');
  const { posted } = await open('Customize', {}, { 'account/': { status: 'ok', user: { id: VIEWER_ID } } });
  chosen('Hide Score');
  for (const option of ['Light', 'Hide Coach', 'Score Tab', 'Health', 'Pro Mode', 'Strict', 'Hide Food']) {
    await tap(option);
    chosen(option);
  }
  // Not followed by `chosen` like the options above; the test checks just the request it causes.
  await tap('Full Workout');
  const kept = await Promise.all(
    (['appColor', 'hideCoach', 'hideScore', 'landingTab'] as const).map((key) => deviceStore.get(key)),
  );
  // 'hideScore' started as 'true' and has become 'false' through the press on Score Tab.
  expect(kept).toEqual(['light', 'true', 'false', 'health']);
  // `toMatchObject` also compares the array length, so Light, Hide Coach and Score Tab must not
  // have sent anything.
  expect(posted().map(({ body }) => body)).toMatchObject([
    { slug: 'landing_tab', value: 'health' },
    { slug: 'tw', value: 'off' },
    { slug: 'tl', value: 'yes' },
    { slug: 'food_tracking_strategy', value: 'off' },
    { configuration: { walks_as_workouts: true } },
  ]);
});

test('a running competition neither counts nor ends a streak', () => {
  const [won, lost, running] = [{ remaining: 0, winner: 'me' }, { remaining: -5 }, { remaining: 9, winner: 'me' }];
  // The streak runs 1, 2, skips the running competition, reaches 3, drops to 0 at the loss and
  // ends at 2. The last entry has no `remaining` and is skipped as well.
  expect(countWins([won, won, running, won, lost, won, won, {}], 'me')).toEqual({ wins: 5, longestStreak: 3 });
});

// The first row stays below the limits and earns nothing. The dates test both sides of the joining
// limits: 1 January 2016 is too late, 31 December 2015 earns 'OG', and 31 March 2015 earns
// 'OGGold' too.
test.each<[DateTime | undefined, Partial<Achievements>, string[]]>([
  [undefined, { runs: 9, bikes: 9, friendsCount: 9, longestRun: 16_000, longestStreak: 11, highlightsShared: 2 }, []],
  [
    DateTime.local(2016, 0, 1),
    { runs: 10, longestRun: 16_001, wins: 5 },
    ['RunDark', 'RunBlue', 'Bronze', 'DarkSilver'],
  ],
  [DateTime.local(2015, 11, 31), { friendsCount: 10, longestStreak: 12 }, ['OG', 'Black', 'GoldRings']],
  [DateTime.local(2015, 2, 31), { referralIcon1Unlocked: true }, ['OG', 'OGGold', 'WhiteRainbow']],
])('a user who joined on %s with %j has earned %j', (createdTime, more, earned) => {
  // `more` is spread last, so the values of a row replace those calculated from the stores.
  const achieved = { ...buildAchievements({ id: 'me', createdTime }), referralIcon1Unlocked: false, ...more };
  const icons = ICON_GROUPS.flatMap((group) => group.icons);
  // Icons without a rule give undefined here and drop out, so the free ones are missing from the
  // expected lists.
  expect(icons.filter(({ unlocked }) => unlocked?.(achieved)).map(({ key }) => key)).toEqual(earned);
});

test('an icon that is locked, or that the system refuses, is not shown as chosen', async () => {
  // Accepts the first change and refuses the second, so the order of the presses below matters.
  const updateAppIcon = jest.fn().mockResolvedValueOnce(undefined).mockRejectedValueOnce(new Error('refused'));
  render(<AppIconSection viewer={signIn()} manager={{ getCurrentAppIcon: async () => 'Original', updateAppIcon }} />);
  await advanceTime(0);
  for (const icon of ['Pink icon', 'Popular icon, locked', 'Orange icon']) await tap(icon);
  chosen('Pink icon');
  // The locked icon is missing from the calls: its press showed an alert and never reached the
  // manager.
  expect(updateAppIcon.mock.calls).toEqual([['Pink'], ['Orange']]);
  expect(alertTitles()).toEqual(['Add more friends', 'The icon was not changed']);
});
