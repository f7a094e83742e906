/*
 * Decides which screen each in-app link opens. The first segment of a link selects a rule from the
 * exported map, and the rule reads the other segments, checks them and calls `navigate` at most
 * once. Segments come from outside and may be missing, empty or malformed, so a rule may fall back
 * to a default, such as today, or open nothing. Kinds that need no segments and only pass on
 * `from` are listed apart and turned into rules when the map is built.
 */
import { DateTime, now, parseDay } from '@/core/time';
import { alert } from '@/platform/alert';
import type { ParamsOf, RouteName } from '@/shared/navigation';

export interface LinkOptions {
  /** Opens a route; called once at most. */
  navigate: <R extends RouteName>(route: R, ...params: ParamsOf<R>) => void;
  /** Where the link came from. */
  from: string;
  light: boolean;
  viewerId: string;
  isCoach: boolean;
}

type Rule = (segments: readonly string[], options: LinkOptions) => void;

/**
 * The length of a user id; shorter segments can be usernames.
 */
const USER_ID = 36;
const MEALS: readonly (string | undefined)[] = ['breakfast', 'lunch', 'dinner'];

/**
 * Computed on each call, so a link followed after midnight gets the new day.
 */
const today = () => now().startOf('day');

/** Parses the day in a segment. Returns undefined if it isn't a valid date. */
const dayOf = (segment = '') => (segment.length === 10 ? (parseDay(segment) ?? undefined) : undefined);

const openDay = (date: DateTime, { navigate, from, light }: LinkOptions) =>
  navigate('Day', { date, title: date.format('MMMM D'), from, light });

/**
 * Weeks run from Monday to Sunday here, but `startOf('week')` gives a Sunday, hence the added day.
 * Without a day, last week opens: on Sunday, March 14, 2021, going back 24 hours gives Saturday
 * the 13th, whose Monday is the 8th, and seven days less is the 1st. Without the 24 hours, it
 * would be the 8th, a week that hasn't ended.
 */
function openWeek(day: DateTime | undefined, { navigate }: LinkOptions): void {
  const weekOf = (time: DateTime) => time.startOf('week').add(1, 'day');
  const date = day ? weekOf(day) : weekOf(now().subtract(24, 'hours')).subtract(7, 'days');
  navigate('Details', { section: 'overview', period: 'week', date, end: date.add(6, 'days'), title: 'Last Week' });
}

/**
 * An empty id counts as none, as in `/run/2021-03-05/`. An invalid day doesn't stop the link:
 * today takes its place.
 */
function openWorkout(sportType: 'run' | 'bike', [day, id]: readonly string[], { navigate, from }: LinkOptions): void {
  if (!id) {
    alert('New Workout!', 'Check your latest reports to find your last workout', [{ text: 'OK' }]);
    return;
  }
  navigate('Details', {
    section: 'sport',
    period: 'event',
    item: { id },
    date: dayOf(day) ?? today(),
    sportType,
    title: '',
    from,
  });
}

/**
 * For a member, a segment as long as a user id opens nothing, while `xfeed` falls back to their
 * own chat.
 */
function openChat(owner: string, { navigate, from, isCoach, viewerId }: LinkOptions): void {
  if (owner.length !== USER_ID) navigate('XFeed', { from, ownerId: viewerId });
  // Only a coach can open another user's chat.
  else if (isCoach) navigate('XFeed', { from, ownerId: owner });
}

/** These kinds of links open their route with `from` as the only parameter. */
const plain = {
  friends: 'Friends',
  mood: 'MoodAdd',
  moodHistory: 'MoodHistory',
  add: 'Add',
  vault: 'Vuvid',
  settings: 'Settings',
  customize: 'Customize',
  passport: 'PlacesPassport',
  chapter: 'Chapter',
  academy: 'Academy',
} as const satisfies Record<string, RouteName>;

const rules: Record<string, Rule> = {
  start: ([next], { navigate }) => navigate('Start', { next }),

  day: ([day], options) => openDay(dayOf(day) ?? today(), options),
  today: (_, options) => openDay(today(), options),
  yesterday: (_, options) => openDay(today().subtract(1, 'day'), options),
  week: ([day], options) => openWeek(dayOf(day), options),
  month([day], { navigate }) {
    const date = dayOf(day);
    if (date) navigate('Details', { section: 'overview', period: 'month', date, end: date.endOf('month') });
  },
  // The pattern keeps `/year/20` from becoming a date; month 0 is January.
  year([year = ''], { navigate }) {
    if (!/^\d{4}$/.test(year)) return;
    const date = DateTime.local(Number(year), 0);
    navigate('Details', { section: 'overview', period: 'year', date, end: date.endOf('year') });
  },
  run: (segments, options) => openWorkout('run', segments, options),
  bike: (segments, options) => openWorkout('bike', segments, options),

  user([person = ''], { navigate, from }) {
    if (person.length >= USER_ID) navigate('Profile', { userId: person, from });
    else if (person.length >= 3) navigate('Profile', { username: person, from });
  },
  // Takes two characters as a username, where `user` needs three, and drops anything longer than
  // an id.
  profile([person = ''], { navigate, from }) {
    if (person.length === USER_ID) navigate('Profile', { userId: person, from });
    else if (person.length >= 2 && person.length < USER_ID) navigate('Profile', { username: person, from });
  },
  challenge: (_, { navigate }) => navigate('Friends', { from: 'notification' }),
  feed: ([feedItemId = ''], { navigate, from }) => navigate('FeedItem', { feedItemId, from }),

  goal: ([goalId = ''], { navigate, from }) => navigate('Goal', { goalId, from }),
  newgoal: (_, { navigate, from }) => navigate('CreateGoal', { from, stage: 'type' }),
  // `||` also replaces the empty segment that `/goals/` leaves.
  goals: ([tab], { navigate }) => navigate('Attributes', { tab: tab || 'goals' }),
  apply: (_, { navigate }) => navigate('Attributes', { tab: 'coach' }),

  places: (_, { navigate, from, light }) => navigate('Places', { from, light }),
  labs: (_, { navigate, from }) => navigate('Labs', { from, fromNotification: true }),

  x: ([owner = ''], options) => openChat(owner, options),
  // A member can only open their own chat, even if the link contains another user's id.
  xfeed: ([id = ''], { navigate, from, isCoach, viewerId }) =>
    navigate('XFeed', { from, ownerId: isCoach && id.length === USER_ID ? id : viewerId, id }),
  chat: (_, { navigate, from, viewerId }) => navigate('XFeed', { from, ownerId: viewerId }),

  analytics([section], { navigate, viewerId }) {
    if (section) navigate('Analytics', { section, from: 'notification', userId: viewerId });
  },
  food: (_, { navigate, viewerId }) =>
    navigate('Analytics', { section: 'food', from: 'notification', userId: viewerId }),
  // Needs both a valid day and a known meal; there is no fallback.
  meal([dateString = '', meal], { navigate, viewerId, light }) {
    const date = dayOf(dateString);
    if (!date || !meal || !MEALS.includes(meal)) return;
    navigate('Meal', { section: 'food', from: 'notification', userId: viewerId, date, dateString, meal, light });
  },
  camera: (_, { navigate, from }) => navigate('Camera', { from, food: true }),
};

/** What each kind of link opens. */
export const linkKinds: ReadonlyMap<string, Rule> = new Map([
  ...Object.entries(rules),
  ...Object.entries(plain).map(([kind, route]): [string, Rule] => [
    kind,
    (_, { navigate, from }) => navigate(route, { from }),
  ]),
]);
