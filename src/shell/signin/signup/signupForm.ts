/*
 * Checks a filled-in sign-up form and turns it into the fields of the account request. The
 * validity of the email address arrives in the form as a finished result and is only read here.
 * `findFormError` has to run first, because `signupRequestBody` checks nothing itself. The
 * username is drawn at random while the body is built, so two bodies from the same form can
 * differ.
 */
import { now } from '@/core/time';
import { settings } from '@/settings';
import { EMPTY_EMAIL_MESSAGE, type EmailState } from '@/shared/joining';
import { INVALID_EMAIL } from '../messages';

export type Gender = 'male' | 'female' | 'other';

export interface SignupForm extends EmailState {
  firstName: string;
  lastName: string;
  password1: string;
  password2: string;
  gender: Gender;
  accepted: boolean;
}

const LONGEST_NAMES = 20;
const SHORTEST_USERNAME = 7;
const COVERS = 15;

/** Returns the message for the first invalid field, from top to bottom. */
export function findFormError(form: SignupForm): string | undefined {
  // An empty address is tested before `validEmail`, so it gets its own message and not the one for
  // an invalid address.
  if (!form.email) return EMPTY_EMAIL_MESSAGE;
  if (!form.validEmail)
    return form.emailWarning === 'taken'
      ? 'That email address has already been used on Quorvel. Are you trying to log in to an existing account? Please do not create multiple accounts or none of them will work properly.'
      : INVALID_EMAIL;
  if (!form.firstName || !form.lastName) return 'Enter your name';
  if (!form.password1) return 'Choose a password';
  if (!form.password2) return 'Confirm your password to make sure it is correct.';
  if (form.password1 !== form.password2)
    return "The two passwords entered don't match! Make sure you type it correctly so you can log back into your account.";
  if (!form.accepted)
    return 'Please click the checkbox to accept the terms and privacy policy before signing up! We promise to keep your data safe.';
  return undefined;
}

const usernameFormat = (text: string): string => text.replace(' ', '_').replace(/[^A-Za-z0-9_-]/g, '');
const below = (limit: number): number => Math.floor(Math.random() * limit);

/** A username, which the member can change later. */
export function generateUsername(firstName: string, lastName: string): string {
  const isLong = firstName.length + lastName.length > LONGEST_NAMES;
  // Christopher Montgomery has 11 + 10 = 21 letters, over the limit of 20, and becomes `Chris_M`
  // before the number is added.
  const names = isLong ? `${firstName.slice(0, 5)}_${lastName.slice(0, 1)}` : `${firstName}_${lastName}`;
  const username = usernameFormat(`${names}_${below(9000)}`);
  // Names without Latin letters are emptied by `usernameFormat`: with the number 1234 they leave
  // `__1234`, 6 characters, so the `member_` form replaces it.
  return (username.length < SHORTEST_USERNAME ? `member_${below(90000)}` : username).toLowerCase();
}

/** The body of the request that creates the account. */
export function signupRequestBody(form: SignupForm): Record<string, string | number> {
  // `timezone` is the offset in minutes cut toward zero to whole hours: 330 gives 5, and -210
  // gives -3.
  return {
    username: generateUsername(form.firstName, form.lastName),
    email: form.email,
    gender: form.gender,
    first_name: form.firstName,
    last_name: form.lastName,
    name: `${form.firstName} ${form.lastName}`,
    cover_id: '',
    cover_source: `${settings.mediaHost}images/backgrounds/${Math.max(1, below(COVERS))}.jpg`,
    cover_offset_y: '',
    timezone: Math.trunc(now().utcOffset() / 60),
    password1: form.password1,
    password2: form.password2,
  };
}
