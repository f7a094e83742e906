import { ApiClient } from '@/core/api';
import { Credentials } from '@/core/user/Credentials';

/**
 * Where the website ends after connecting. If the URL says that the app has opened it, it ends on a page for the app, and
 * otherwise on one of the website's own pages.
 */
type Ending = 'app' | 'website';

/**
 * Returns the signed-in URL on which connecting a service begins, and a function that tells from a later URL whether
 * connecting is over.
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
