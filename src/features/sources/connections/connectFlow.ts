import { ApiClient } from '@/core/api';
import { Credentials } from '@/core/user/Credentials';

/** The website ends on a page for the app if the URL says that the app has opened it, and otherwise on one of its own. */
type Ending = 'app' | 'website';

/**
 * Returns the URL on which connecting a service begins, signed in, and a function that tells from a URL whether it is over.
 */
export function connectFlow(service: string, ending: Ending) {
  const music = service === 'music';
  const key = encodeURIComponent(service);
  const query = [music && 'extrascope=music', ending === 'app' && 'app=quorvel'].filter(Boolean).join('&');
  const lastPages = ending === 'app' ? ['done/quorvel'] : [`complete/${key}/`, 'dashboard/'];
  return {
    start: Credentials.bounceTo(`/connect/${music ? 'facebook' : key}/${query && `?${query}`}`),
    isOver: (address: string) => lastPages.some((page) => address.startsWith(ApiClient.getWebviewBase() + page)),
  };
}
