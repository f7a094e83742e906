/*
 * Tests the choice of action cards and the life tab that shows them. The first group feeds
 * handmade feed items to buildCardsStack under a fixed clock and compares the resulting stack. The
 * second renders LifeTab for a signed-in user with prepared backend answers, presses buttons by
 * their labels and checks the navigation, alerts and texts that follow. Setting the system time
 * needs Jest's fake timers.
 */
import { act, render, screen } from '@testing-library/react-native';
import { AlgoFeedActions } from '@/core/feed/AlgoFeedActions';
import type { AlgoFeedItem } from '@/core/feed/records';
import { now, parseDateTime } from '@/core/time';
import type { User } from '@/core/user/records';
import { alert } from '@/platform/alert';
import type { LifeTabProps } from '@/shared/home';
import { type Answers, answerWith, signIn } from '@/testing/backend';
import { findBrokenTexts } from '@/testing/findBrokenTexts';
import { press, signOutAfterEach, wait } from '@/testing/person';
import { isCardOfKind } from '../cards/records';
import { buildCardsStack, type DailyHabit } from './actionCards';
import LifeTab from './LifeTab';

// Jest lifts this call above the imports, so the tab and the tests share one mocked `alert` whose
// calls can be counted.
jest.mock('@/platform/alert');
signOutAfterEach();

describe('the action card', () => {
  // Defaults for each card, on the same day as the clock that the tests set. A card's own fields
  // win when the two are merged, which is how the untracked night replaces the title.
  const today = { date: '2026-03-11', title: 'Title' };
  // Reads the clock when called. Cards that use it must therefore be built after the system time
  // has been set.
  const hoursAgo = (hours: number) => now().subtract(hours, 'hours');
  // Without `hours`, `lastProgramWorkout` is undefined, which makes the user a beginner in the
  // programme.
  const workout = (hours?: number, workoutType?: string) => ({
    slug: 'workout_program',
    data: { program: 'gym', lastProgramWorkout: hours && { endTime: hoursAgo(hours), workoutType } },
  });
  // Days count from 1, and the 12 hours put the start in the middle of a day's span. Day 8 began
  // 24 * 8 - 12 = 180 hours ago, which is 7.5 days and so within the eighth.
  const experiment = (day: number, review?: object[]) => ({
    slug: 'experiment',
    data: { experiment: { startTime: hoursAgo(24 * day - 12), review } },
  });
  const todos = (done: number, all: number) => ({
    slug: 'todo_day',
    todos: Array.from({ length: all }, (_, n) => ({ finished: n < done })),
  });

  // Stands in for the feed store by returning the first card of the wanted kind. By default there
  // are no habits or chapters and the quiz is taken, so a single card is judged without others
  // joining the stack.
  function stackOf(cards: AlgoFeedItem[], habits: DailyHabit[] = [], quizTaken = true) {
    return buildCardsStack({
      latestCard: (slug) =>
        cards.map((card): AlgoFeedItem => ({ ...today, ...card })).find((card) => isCardOfKind(card, slug)),
      habits,
      academy: [],
      currentChapter: {},
      quizTaken,
    });
  }

  // Each row holds a name, the hour of the day, a card builder and the fields expected; undefined
  // means an empty stack. The cards are functions because Jest evaluates this table while
  // collecting tests, before a case sets its clock. Neighbouring rows mark limits: sleep shows at
  // 10 but not at 11, and a rest of 40 hours counts while 20 and 100 don't. For Tokyo, 15:00 UTC
  // on 8 March is already midnight on Monday the 9th, so Wednesday the 11th is day 3.
  test.each<[string, number, () => AlgoFeedItem, object | undefined]>([
    ['last night in the morning', 10, () => ({ slug: 'sleep' }), { label: 'SLEEP SCORE' }],
    ['last night later on', 11, () => ({ slug: 'sleep' }), undefined],
    ['a night that was not tracked', 7, () => ({ slug: 'sleep', title: 'No sleep tracked' }), undefined],
    ['a beginner’s programme', 12, () => workout(), { actionLabel: 'Start workout 1', nextWorkout: 'gym_1' }],
    ['a rest after workout 1', 12, () => workout(40, 'gym_1'), { actionLabel: 'Start workout 2' }],
    ['a rest after workout 3', 12, () => workout(40, 'gym_3'), { actionLabel: 'Start workout 1' }],
    ['too short a rest', 12, () => workout(20, 'gym_1'), undefined],
    ['too long a rest', 12, () => workout(100, 'gym_1'), undefined],
    ['an experiment on its eighth day', 12, () => experiment(8), { label: 'Experiment Finished' }],
    [
      'an experiment that was begun on Monday in Tokyo',
      12,
      () => ({ slug: 'experiment', data: { experiment: { startTime: parseDateTime('2026-03-08T15:00:00Z') } } }),
      { subtitle: 'Day 3 of experiment' },
    ],
    ['an experiment that has its review', 12, () => experiment(8, [{ rating: 4 }]), undefined],
    ['an experiment reviewed on its last evening', 12, () => experiment(7, [{ rating: 4 }]), undefined],
    ['an experiment on its ninth', 12, () => experiment(9), undefined],
    ['three of four to-dos', 12, () => todos(3, 4), { title: 'Today', percent: 75 }],
    ['four of five', 12, () => todos(4, 5), { title: 'Great work!' }],
    ['no to-dos and no habits', 12, () => todos(0, 0), undefined],
  ])('for %s', (_, hour, card, expected) => {
    // Months count from 0, so 2 is March. This has to come before `card()` is called below, or
    // `hoursAgo` would count from another time.
    jest.setSystemTime(new Date(2026, 2, 11, hour));
    // Compares the whole array, so an additional card fails the test, while objectContaining
    // leaves the unlisted fields of the card open.
    expect(stackOf([card()])).toEqual(expected ? [expect.objectContaining(expected)] : []);
  });

  test('is the most urgent of all there is to do', () => {
    jest.setSystemTime(new Date(2026, 2, 11, 12));
    // The cards go in with the meditation first and the experiment last. The expected order is
    // different, which shows that urgency and not input order decides.
    const stack = stackOf(
      [{ slug: 'daily_meditation' }, todos(0, 0), experiment(2)],
      [{ slug: 'habit1', title: 'Walk', done: false }],
      false,
    );
    expect(stack.map(({ slug }) => slug)).toEqual(['experiment', 'todo_day', 'quiz', 'daily_meditation']);
    // An empty to-do list still gives a card when there is a habit, and its title then speaks of
    // habits. With none of one habit done, the percentage is 1 and not 0.
    expect(stack[1]).toMatchObject({ title: 'Habits Today', percent: 1 });
  });
});

describe('the tab', () => {
  // Shared by the whole group. The test that compares the full list of calls needs it to be empty
  // when it starts.
  const navigate = jest.fn();
  // A user with nothing left to fill in except a goal. Tests take things away by spreading
  // undefined over it, and the age of 34 is what the /^34\./ patterns look for.
  const complete = { id: 'me', photoUrl: 'http://photo.test/a.png', ageYear: 34, verified: true };

  // Prepares the answers before signing in and rendering, so that requests made by either find
  // them. `more` and `answers` are spread last and can replace the defaults. The waits give
  // loading and delayed updates time to finish before a test looks at the screen, and the returned
  // props allow a rerender.
  async function openTab(user: User, goal?: string, more: Partial<LifeTabProps> = {}, answers: Answers = {}) {
    const attributes = goal ? [{ slug: 'x_goal', value: goal }] : [];
    answerWith({ 'data/user/me/attributes/': { status: 'ok', attributes }, ...answers });
    const props: LifeTabProps = {
      viewer: signIn({ ...complete, ...user }),
      light: false,
      tw: true,
      showing: true,
      isFocused: true,
      navigate,
      onRef: jest.fn(),
      fetchFeed: jest.fn(),
      fetchXData: jest.fn(),
      guidesRead: {},
      friendRequests: [],
      competitionRequests: [],
      ...more,
    };
    render(<LifeTab {...props} />);
    await wait(0);
    await wait(1000);
    return props;
  }

  // The second user lacks photo, age and verification but is asked for the photo alone, and the
  // third is asked for the age before the address. Together the rows fix the order: goal, photo,
  // birthday.
  test.each<[string, User, string | undefined, string]>([
    ['Set your goal', {}, undefined, 'Attributes'],
    ['Add your photo', { photoUrl: undefined, ageYear: undefined, verified: false }, 'mind', 'AvatarUpload'],
    ['When were you born?', { ageYear: undefined, verified: false }, 'mind', 'Birthday'],
  ])('asks for the first thing that is missing: %s', async (title, user, goal, route) => {
    await openTab(user, goal);
    await press(title);
    expect(navigate).toHaveBeenCalledWith(route, { from: 'life' });
  });

  // The signed-in user starts unverified in both cases, and only the account answer differs. An
  // alert may appear only if that fresh answer still says unverified.
  test.each([false, true])('refetches before it calls an address unverified (now verified: %s)', async (verified) => {
    await openTab(
      { verified: false },
      'mind',
      {},
      { 'account/': { status: 'ok', user: { id: 'me', username: 'ann', verified } } },
    );
    await press('Email is unverified');
    expect(alert).toHaveBeenCalledTimes(verified ? 0 : 1);
  });

  // The intro counts as part 1, so parts 1 and 3 are read and part 2 is the first unread one. Part
  // 4 would be wrong here, as the gap comes before the furthest part read.
  test('opens the first unread part of the goal’s guide', async () => {
    await openTab({}, 'bodyfat', { guidesRead: { 'Bodyfat Guide · Intro': now(), 'Bodyfat Guide · Part 3': now() } });
    expect(screen.getAllByLabelText(/, read$/).map(({ props }) => props.children)).toEqual([1, 3]);
    await press('Lower bodyfat');
    // The guide's path travels inside the `next` query parameter, and searchParams decodes it
    // before the comparison.
    const next = new URL(navigate.mock.lastCall?.[1].url).searchParams.get('next');
    expect(next).toBe('/guides/bodyfat-weight-loss/2/?embedded=true&in_app=true');
  });

  test('opens what there is to do, to learn and to reply to', async () => {
    // Maps each button's label to the route it should open. String keys like these keep their
    // insertion order, so the presses and the recorded calls line up one by one.
    const ways = {
      'MEASURE YOUR LIFESPAN: Take the longevity quiz': 'Quiz',
      'Mood ?': 'MoodAdd',
      'Read the Guides': 'Guides',
      'Start the Academy': 'Academy',
      'Browse the Labs': 'Labs',
      'You have a friend request!': 'Friends',
      Menu: 'Account',
    };
    await openTab({}, 'mind', { friendRequests: [{}] });
    for (const button of Object.keys(ways)) await press(button);
    expect(navigate.mock.calls.map(([route]) => route)).toEqual(Object.values(ways));
  });

  test('fetches the feed again when it is pulled', async () => {
    const { fetchFeed } = await openTab({});
    // Calls onRefresh directly instead of imitating a pull gesture. `act` lets React apply the
    // resulting updates first.
    act(() => screen.getByTestId('life').props.refreshControl.props.onRefresh());
    await wait(400);
    expect(fetchFeed).toHaveBeenCalledWith(true);
  });

  test('a goal without a guide shows its trend, and an age can be hidden', async () => {
    await openTab({ displayPreferences: { hideAge: true } }, 'mind');
    expect(screen.getByText('USING QUORVEL TO')).toBeOnTheScreen();
    expect(screen.queryByText(/^34\./)).toBeNull();
  });

  test('a meditation that came without its title is still named in words', async () => {
    await openTab({}, 'mind');
    // The data has an id but no title. The exact name 'Meditation' below then fails for a label
    // such as "Meditation: undefined", and getByRole throws by itself if nothing matches.
    const items = [{ slug: 'daily_meditation', date: now().dayKey(), time: now(), data: { meditationId: 'calm' } }];
    act(() => AlgoFeedActions.receiveAlgoFeedItems({ userId: 'me', items }));
    await wait(1000);
    screen.getByRole('button', { name: 'Meditation' });
    expect(findBrokenTexts()).toEqual([]);
  });

  test('the age ticks only while the tab is seen', async () => {
    const props = await openTab({});
    // Rerenders with one change to the original props, then compares the age text before and after
    // half a second. The element is looked up anew for each reading, so the text is the current
    // one.
    const ticks = async (change: Partial<LifeTabProps>) => {
      screen.rerender(<LifeTab {...props} {...change} />);
      const age = () => screen.getByText(/^34\./).props.children;
      const before = age();
      await wait(500);
      return age() !== before;
    };
    // The awaits in the array run one after another, so each rerender is measured before the next
    // begins. The middle case has both flags on and shows that the age can start again after it
    // has stood still.
    expect([await ticks({ showing: false }), await ticks({}), await ticks({ isFocused: false })]).toEqual([
      false,
      true,
      false,
    ]);
  });
});
