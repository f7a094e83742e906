import { Credentials } from '@/core/user/Credentials';
import { alert } from '@/platform/alert';
import { openWebPage } from '@/platform/openWebPage';
import { NavigationService, resetAction } from '@/shared/navigation';

/**
 * Milliseconds. After a log-out, the screen changes only after `AFTER_LOGOUT`, so that the stores can empty. If the device
 * never finishes the log-out, the screen changes after `LOGOUT_TIMEOUT`.
 */
const AFTER_LOGOUT = 1000;
const LOGOUT_TIMEOUT = 10_000;

/**
 * Signs the user out, and then opens the logged-out screen. Uses `setTimeout` directly, because this must happen even if
 * the user has closed the current screen.
 */
export function logOut(): void {
  const leaveIn = (ms: number) => setTimeout(() => NavigationService.dispatch(resetAction('LoggedOut')), ms);
  const latest = leaveIn(LOGOUT_TIMEOUT);
  Credentials.logout(() => {
    clearTimeout(latest);
    leaveIn(AFTER_LOGOUT);
  });
}

/**
 * Opens the website's page that deletes the account. Logs out only if the page has opened. Otherwise it would look as if
 * the account had been deleted.
 */
export function askToDeleteAccount(leave: () => void): void {
  const openDeletion = async () => {
    if (await openWebPage(Credentials.bounceTo('/delete/?from=app'))) leave();
  };
  alert(
    'Are you sure you want to delete your account? This cannot be reversed!',
    'All account data & stored history will be deleted. This can take a few seconds to a few minutes, depending on how much info you have synced.',
    [
      { text: 'Cancel', style: 'cancel' },
      { text: 'Permanently Delete', style: 'destructive', onPress: openDeletion },
    ],
  );
}
