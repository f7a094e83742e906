/*
 * Texts for failures around signing in, and the alert for a refused login. The exported constants
 * are left to callers to show, while `invalidLoginAlert` shows its text itself and words it by
 * platform.
 */
import { alert } from '@/platform/alert';
import { isIos } from '@/platform/os';
import { settings } from '@/settings';

export const CANNOT_CONNECT = 'Unable to connect to Quorvel. Please check phone settings and try again.';

export const INVALID_EMAIL =
  'That email address is not valid. Please enter your proper email address. You will need to check your email to finish creating the account.';

const WRONG_LOGIN = 'Incorrect username or password';

/** Says that the name or the password is wrong, and lists possible reasons. */
export function invalidLoginAlert(): void {
  // Off iOS the short sentence is the body under a general title. On iOS it becomes the title,
  // with the possible reasons below.
  if (!isIos) {
    alert('An error happened', WRONG_LOGIN);
    return;
  }
  alert(
    WRONG_LOGIN,
    'That is not a valid email and password combination on Quorvel. There are a few possibilities...\n\n' +
      '•\u00a0Your email was wrong. Did you sign up with this exact email? Try searching for our original email confirmation.\n\n' +
      '•\u00a0Your password was entered incorrectly. Make sure you typed it correctly.\n\n\n' +
      `Please contact ${settings.supportEmail} if you continue having issues logging back in...\n`,
  );
}
