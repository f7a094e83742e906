import { addDays, character, createLife, idOf, utc } from '../life';
import { People, type Person, type User } from './people';

export const SAMPLE_PASSWORD = 'sample';

type Sketch = Pick<User, 'username' | 'first_name' | 'last_name' | 'gender' | 'birthday'> &
  Partial<User> & { lives: boolean };

/** The clock of the machine on which this runs: mostly that of the browser beside it, too. */
const machineOffset = (): number => -new Date().getTimezoneOffset();

export function createPerson(user: User, lives: boolean, now: () => number): Person {
  // The app tells whole hours only; a zone of half hours is known from the machine.
  const offset = () => (Math.trunc(machineOffset() / 60) === user.timezone ? machineOffset() : user.timezone * 60);
  const life = createLife(lives ? character(user.username, 0, 0, 1, true) : undefined, now, offset);
  return { id: user.id, user, attributes: [], services: new Map(), life };
}

export function newUser(members: Partial<User> & Pick<User, 'id' | 'username' | 'created_time'>): User {
  const name = [members.first_name, members.last_name].filter(Boolean).join(' ') || members.username;
  return {
    name,
    first_name: name,
    last_name: '',
    email: '',
    verified: true,
    cover: { source: 'media/images/backgrounds/1.jpg' },
    timezone: Math.trunc(machineOffset() / 60),
    tags: [],
    display_preferences: { units: 'imperial', hide_weight: false, hide_age: false },
    vault_configuration: {},
    steps_service: 'healthkit',
    visibility: 'friends',
    ...members,
  };
}

const sketches: Sketch[] = [
  {
    username: 'maya',
    first_name: 'Maya',
    last_name: 'Ferrand',
    email: 'sample@example.com',
    gender: 'female',
    birthday: '1991-05-14',
    tags: ['places', 'hscore'],
    lives: true,
  },
  {
    username: 'newcomer',
    first_name: 'Noah',
    last_name: 'Winter',
    email: 'new@example.com',
    gender: 'male',
    birthday: '1995-09-02',
    lives: false,
  },
];

export function samplePeople(now: () => number): People {
  const people = new People();
  for (const { lives, ...sketch } of sketches) {
    const id = idOf('2020-01-01', 'person', sketch.username);
    const created = lives ? addDays(utc(now()).slice(0, 10), -419) : addDays(utc(now()).slice(0, 10), -1);
    const person = createPerson(newUser({ id, created_time: `${created}T09:00:00Z`, ...sketch }), lives, now);
    people.add(person, SAMPLE_PASSWORD);
    people.tokenFor(person, idOf('2020-01-01', 'token', sketch.username));
  }
  return people;
}
