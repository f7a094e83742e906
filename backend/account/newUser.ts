/*
 * Fills in whatever a new account doesn't specify; `members` is spread last, so given values
 * replace the defaults.
 */
import type { User } from './person';

/** Creates a user with the default settings of a new account. */
export function newUser(members: Partial<User> & Pick<User, 'id' | 'username' | 'email' | 'created_time'>): User {
  // "Wren" and "Long" give "Wren Long". With neither name, the username is used, so the name isn't
  // left empty.
  const name = [members.first_name, members.last_name].filter(Boolean).join(' ') || members.username;
  return {
    name,
    first_name: name,
    last_name: '',
    verified: true,
    cover: { source: 'media/images/backgrounds/1.jpg' },
    theme: { slug: 'helix' },
    timezone: Math.trunc(-new Date().getTimezoneOffset() / 60),
    tags: [],
    display_preferences: { units: 'imperial', hide_weight: false, hide_age: false },
    vault_configuration: {},
    steps_service: 'healthkit',
    visibility: 'friends',
    ...members,
  };
}
