import { Credentials } from '@/core/user/Credentials';
import { alert } from '@/platform/alert';
import { openAddress } from '@/platform/openAddress';
import { NavigationService, resetAction } from '@/shared/navigation';

/**
 * In milliseconds: how long the stores have to empty after the log-out, and when the screen changes even if the device
 * never finishes the log-out.
 */
const AFTER_LOGOUT = 1000;
const LOGOUT_TIMEOUT = 10_000;

/**
 * The timer does not belong to a screen: if the user goes back meanwhile, they must not stay on the screens of an account
 * that is signed out.
 */
export function logOut(): void {
  const leaveIn = (ms: number) => setTimeout(() => NavigationService.dispatch(resetAction('LoggedOut')), ms);
  const latest = leaveIn(LOGOUT_TIMEOUT);
  Credentials.logout(() => {
    clearTimeout(latest);
    leaveIn(AFTER_LOGOUT);
  });
}

/** Opens a page of the website in the browser, or says that it could not. */
export async function openPage(address: string): Promise<boolean> {
  const opened = await openAddress(address);
  if (!opened) alert('The page could not be opened', 'Please check that your browser may open it, and try again.');
  return opened;
}

/**
 * The website deletes the account. The app logs out only if its page has opened, since logging out would look as if the
 * account had been deleted.
 */
export function askToDeleteAccount(leave: () => void): void {
  const openDeletion = async () => {
    if (await openPage(Credentials.bounceTo('/delete/?from=app'))) leave();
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
