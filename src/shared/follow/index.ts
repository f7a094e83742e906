import { openUrl } from '@/platform/openUrl';
import { openWebPage } from '@/platform/openWebPage';
import { settings } from '@/settings';

const { instagram, twitter } = settings.follow;

const ACCOUNTS = {
  instagram: { inApp: `instagram://user?username=${instagram.handle}`, onWeb: `${instagram.site}${instagram.handle}/` },
  twitter: { inApp: `twitter://user?screen_name=${twitter.handle}`, onWeb: `${twitter.site}${twitter.handle}` },
};

/** Opens Quorvel's own account in the service's app, or on the service's website if the device doesn't have that app. */
export async function followUs(service: keyof typeof ACCOUNTS): Promise<void> {
  const { inApp, onWeb } = ACCOUNTS[service];
  if (!(await openUrl(inApp))) await openWebPage(onWeb);
}
