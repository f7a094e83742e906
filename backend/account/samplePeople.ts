/*
 * Turns each row of a table of sample accounts into a stored person with a user, a character,
 * attributes and services, then links the people to each other. `createSamplePeople` drives the
 * rest in two passes: the first adds every person and fills in their sample data, the second adds
 * friendships and requests, which need both people to exist. Ids, tokens and random choices are
 * seeded from the username, so they come out the same at every start. Dates count back from the
 * creation time of the data file, or from the current time for people with few days of data.
 */
import {
  addDays,
  createCharacter,
  dayAt,
  formatUtc,
  NEWCOMER_DAYS,
  SAMPLE_DAYS,
  seededId,
  seededRandom,
} from '../life';
import type { Store } from '../store/store';
import { getDataFileCreation } from './dataFileCreation';
import { newUser } from './newUser';
import { People } from './people';
import { type Attribute, type Person, type Service, serverUtcOffsetAt, type User } from './person';
import type { SampleAccount } from './sampleAccount';
import { sampleAccounts } from './sampleAccounts';
import { profileAttributes } from './sampleAttributes';

const DAY = 86_400_000;

export const sampleId = (username: string): string =>
  sampleAccounts[username]?.user?.id ?? seededId('2020-01-01', 'person', username);

/**
 * Returns the access token of a sample person. It is the same at every start, since builds of the app contain the demo
 * user's token.
 */
export const sampleToken = (username: string): string => seededId('2020-01-01', 'token', username);

/**
 * Finds a sample person by their name in `sampleAccounts`, even if they have changed their username since. By default it is
 * the one with the fullest account.
 */
export const samplePerson = (people: People, username = 'maya'): Person | undefined => people.byId(sampleId(username));

/**
 * Fields missing in the row get defaults here. `row.user` is spread last, so whatever it contains
 * replaces the computed value, including the id and the sign-up time.
 */
function userOf(username: string, row: SampleAccount, now: number, begun: number): User {
  const [first_name, ...rest] = row.name.split(' ');
  // For example, a woman named "Ann Lee" gets `ann-lee_f`, the file name of her default portrait.
  // Any gender other than "female" gives the ending `_m`.
  const face = `${row.name.toLowerCase().replaceAll(' ', '-')}_${row.gender === 'female' ? 'f' : 'm'}`;
  // People with fewer than `NEWCOMER_DAYS` days are dated from the current time, so they are still
  // new after the data file has grown old. The others keep a fixed sign-up date.
  const since = (row.days ?? SAMPLE_DAYS) < NEWCOMER_DAYS ? now : begun;
  // An explicit `joined` wins. Otherwise 10 days of data mean a sign-up 9 days back, so that the
  // first and the last day both count, while 0 or 1 days give 1 day back and a row without `days`
  // gives 700.
  const joined = since - (row.joined ?? (row.days === undefined ? 700 : Math.max(row.days - 1, 1))) * DAY;
  return newUser({
    id: sampleId(username),
    username,
    email: `${username}@example.com`,
    first_name,
    last_name: rest.join(' '),
    gender: row.gender,
    birthday: row.birthday,
    photo_url: row.photo === false ? undefined : (row.photo ?? `media/images/people/${face}.jpg`),
    verified: row.verified ?? true,
    tags: row.tags ?? [],
    display_preferences: { units: row.units ?? 'imperial', hide_weight: false, hide_age: false },
    timezone: row.zone ?? Math.trunc(serverUtcOffsetAt(now) / 60),
    visibility: row.public ? 'public' : 'friends',
    // A person without data signed up only a day ago, so the hour counts: the feed doesn't report meals as missed that were
    // due before the sign-up.
    created_time: row.days === 0 ? formatUtc(joined) : `${dayAt(joined, 0)}T09:00:00Z`,
    ...row.user,
  });
}

/**
 * The default applies only when `days` is missing. An explicit 0 stays 0, and the person gets no
 * character at all.
 */
function characterOf(
  username: string,
  { days = SAMPLE_DAYS, lives, active, eventful, tracks, fasting, ill }: SampleAccount,
) {
  const luck = seededRandom(username, 'character');
  // All draws come from one seeded sequence, so their order matters: adding or moving a draw
  // changes the later ones for every sample person.
  const [home, office] = lives ?? [luck.whole(0, 5), luck.whole(0, 2)];
  return days
    ? {
        ...createCharacter(username, home, office, active ?? luck.between(0.6, 1), eventful),
        days,
        tracks,
        fasting,
        ill,
      }
    : undefined;
}

/**
 * Needs the person already added, because it reads their `life` and the final sign-up time from
 * `user`.
 */
function attributesOf(
  { id, life, user }: Person,
  { profile, goal, coach, attributes }: SampleAccount,
  begun: number,
): Attribute[] {
  const joined = Date.parse(user.created_time);
  // Later spreads win, so an entry in `attributes` replaces the one derived from `goal` or
  // `coach`. A coach found in `sampleAccounts` is stored by id, any other text as it stands. The
  // 89 is the age in days.
  const stated: NonNullable<SampleAccount['attributes']> = {
    ...(goal && { x_goal: goal }),
    ...(coach && { coach_select: [Object.hasOwn(sampleAccounts, coach) ? sampleId(coach) : coach, 89] }),
    ...attributes,
  };
  const own = Object.entries(stated).map(([slug, given]) => {
    const [value, ago] = Array.isArray(given) ? given : [given, 1];
    // Nothing is dated before the sign-up: for someone who joined 9 days before `begun`, an
    // attribute of 89 days ago moves to the moment of joining.
    const time = Math.max(begun - ago * DAY, joined);
    return {
      id: seededId(life.dayAt(time), id, 'attribute', slug),
      slug,
      title: slug,
      value: typeof value === 'string' ? value : value(life),
      created_time: formatUtc(time),
    };
  });
  const usual = profile ? profileAttributes(profile, life.first, addDays(life.referenceDay, -1)) : [];
  // A stated attribute replaces the usual one with the same slug, so that the profile can't
  // contradict the row.
  return [...own, ...usual.filter(({ slug }) => !Object.hasOwn(stated, slug))];
}

const servicesOf = (keys: string[] | undefined, state: Service['state']): Service[] =>
  (keys ?? []).map((key) => {
    // "a:b" gives service "a" with scope "b"; a key without a colon gets an empty scope.
    const [service = '', scope = ''] = key.split(':');
    return { service, scope, state };
  });

/**
 * Creates the sample people, and loads the accounts in the store. The data of each day are generated when they are first
 * needed.
 */
export function createSamplePeople(store: Store, now: () => number, table = sampleAccounts): People {
  const begun = getDataFileCreation(store, now());
  const people = new People(store, now, begun);
  const made = new Map<string, Person>();
  for (const [username, row] of Object.entries(table)) {
    const user = userOf(username, row, now(), begun.time);
    const person = people.addSample(user, sampleToken(username), characterOf(username, row), row.zone);
    person.sample.attributes = attributesOf(person, row, begun.time);
    person.sample.services = [...servicesOf(row.services, 'valid'), ...servicesOf(row.invalid, 'invalid')];
    made.set(username, person);
  }

  // Throws for an unknown name, so a typing error in the table stops the start instead of silently
  // losing a friendship.
  const named = (username: string): Person => {
    const person = made.get(username);
    if (!person) throw new Error(`The table of sample people has no "${username}"`);
    return person;
  };
  // This can't be merged into the loop above, since a row may name people who come later in the
  // table.
  for (const [username, { coach = '', friends = [], asks = [], askedBy = [] }] of Object.entries(table)) {
    // A coach who is in the table also becomes a friend. Other coach values are skipped, as
    // `named` would throw for them.
    for (const friend of made.has(coach) ? [coach, ...friends] : friends)
      people.addSampleFriendship(named(username), named(friend));
    for (const asked of asks) people.addSampleRequest(named(username), named(asked));
    // The arguments are swapped compared with `asks`: here the other person sends the request and
    // this one receives it.
    for (const asking of askedBy) people.addSampleRequest(named(asking), named(username));
  }
  return people;
}
