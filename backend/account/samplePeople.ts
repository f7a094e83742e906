import { addDays, character, createLife, DAYS, type Day, dayAt, idOf, utc } from '../life';
import { newUser } from './newUser';
import { People, type Person, type User } from './people';
import { coachAttributes, sampleAttributes } from './sampleAttributes';

export const SAMPLE_PASSWORD = 'sample';

/** The person with more than a year of data. */
export const samplePerson = (people: People): Person | undefined => people.byName('sample@example.com');

/** The coach whom the app's own directory knows by this id. */
const COACH = '6513270e-269e-4d37-b2a7-4de452e6b438';

type Sketch = Partial<User> & Pick<User, 'first_name' | 'last_name' | 'gender'>;

/** With the number of their home and office, and how active they are. */
type Lived = [Sketch, home: number, office: number, active: number];

const sample: Sketch = {
  username: 'maya',
  first_name: 'Maya',
  last_name: 'Ferrand',
  email: 'sample@example.com',
  gender: 'female',
  birthday: '1991-05-14',
  tags: ['places', 'hscore'],
  cover: { source: 'media/images/backgrounds/4.jpg' },
};

/** Has signed up yesterday and done nothing since. */
const newcomer: Sketch = {
  username: 'noah',
  first_name: 'Noah',
  last_name: 'Winter',
  email: 'new@example.com',
  gender: 'male',
  photo_url: undefined,
};

const friends: Lived[] = [
  [
    {
      id: COACH,
      first_name: 'Ines',
      last_name: 'Halvorsen',
      gender: 'female',
      birthday: '1984-02-21',
      tags: ['coach', 'nutritionist', 'places'],
      photo_url: 'media/images/team/ines-halvorsen_f.jpg',
    },
    1,
    2,
    0.9,
  ],
  [{ first_name: 'Theo', last_name: 'Marchetti', gender: 'male', birthday: '1989-11-08', tags: ['places'] }, 2, 1, 1.1],
  [{ first_name: 'Amara', last_name: 'Okonjo', gender: 'female', birthday: '1993-07-30', tags: ['places'] }, 3, 0, 0.7],
  [{ first_name: 'Jonas', last_name: 'Weber', gender: 'male', birthday: '1978-03-17' }, 4, 2, 0.5],
  [{ first_name: 'Lina', last_name: 'Sato', gender: 'female', birthday: '1996-12-05' }, 5, 1, 0.85],
];

/** They ask to become friends. */
const admirers: Lived[] = [
  [{ first_name: 'Ruben', last_name: 'Castell', gender: 'male', birthday: '1990-06-11' }, 1, 0, 0.6],
  [{ first_name: 'Hana', last_name: 'Brooks', gender: 'female', birthday: '1987-01-25' }, 3, 2, 0.95],
];

/** Strangers on the public step board. */
const strangers: Lived[] = (
  [
    ['Elif', 'Aydin', 'female'],
    ['Mateo', 'Rojas', 'male'],
    ['Sofie', 'Lund', 'female'],
    ['Daniel', 'Achterberg', 'male'],
    ['Keiko', 'Tanabe', 'female'],
    ['Owen', 'Pryce', 'male'],
    ['Zara', 'Haddad', 'female'],
    ['Luca', 'Bianco', 'male'],
    ['Nadia', 'Petrova', 'female'],
    ['Samuel', 'Adeyemi', 'male'],
  ] as const
).map(([first_name, last_name, gender], i) => [
  { first_name, last_name, gender, birthday: `${1975 + 2 * i}-04-${10 + i}`, visibility: 'public' },
  i % 6,
  i % 3,
  0.45 + ((i * 7) % 10) * 0.08,
]);

/** Minutes east of UTC, on the clock of this machine at that time. */
const offsetAt = (time: number): number => -new Date(time).getTimezoneOffset();

/** A person with an account. Somebody without a character has an empty life. */
export function createPerson(user: User, now: () => number, who?: ReturnType<typeof character>): Person {
  const machine = () => offsetAt(now());
  // The app tells whole hours only; this machine, mostly the one with the browser, knows of half ones.
  const offset = () => (Math.trunc(machine() / 60) === user.timezone ? machine() : user.timezone * 60);
  return { id: user.id, user, attributes: [], services: new Map(), life: createLife(who, now, offset) };
}

export function samplePeople(now: () => number): People {
  const people = new People();
  const today = dayAt(now(), 0);

  function join(
    sketch: Sketch,
    since: Day,
    life?: { home: number; office: number; active: number; eventful?: boolean },
  ) {
    const username = sketch.username ?? sketch.first_name.toLowerCase();
    const face = `${sketch.first_name}-${sketch.last_name}`.toLowerCase();
    const user = newUser({
      id: idOf('2020-01-01', 'person', username),
      username,
      email: `${username}@example.com`,
      photo_url: `media/images/people/${face}_${sketch.gender === 'female' ? 'f' : 'm'}.jpg`,
      created_time: `${since}T09:00:00Z`,
      timezone: Math.trunc(offsetAt(now()) / 60),
      ...sketch,
    });
    const who = life && character(username, life.home, life.office, life.active, life.eventful);
    const person = createPerson(user, now, who);
    // The same token at every start: whoever is signed in stays so when the back end comes back.
    people.add(person, SAMPLE_PASSWORD, idOf('2020-01-01', 'token', username));
    return person;
  }
  const joinLived = ([sketch, home, office, active]: Lived) =>
    join(sketch, addDays(today, -700), { home, office, active });

  const since = addDays(today, 1 - DAYS);
  const maya = join(sample, since, { home: 0, office: 0, active: 1, eventful: true });
  maya.attributes = sampleAttributes(since, COACH);
  for (const [service, scope] of [
    ['apple', 'full'],
    ['spotify', ''],
    ['rescuetime', ''],
  ] as const)
    maya.services.set(service, { service, scope, state: 'valid' });
  join(newcomer, dayAt(now() - 86_400_000, 0)).user.created_time = utc(now() - 86_400_000);
  for (const friend of friends) people.befriend(maya, joinLived(friend));
  for (const coach of people.friendsOf(maya)) if (coach.id === COACH) coach.attributes = coachAttributes(since);
  for (const admirer of admirers) people.request(joinLived(admirer), maya);
  for (const stranger of strangers) joinLived(stranger);
  return people;
}
