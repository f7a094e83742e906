import { ApiClient } from '@/core/api';
import { Credentials } from '@/core/user/Credentials';

/**
 * The page on which the website ends after connecting. With "app", the URL says that the app has opened the website, which
 * then ends on a page for the app. With "website", it ends on one of its own pages.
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
