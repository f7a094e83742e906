import { ApiClient } from '@/core/api';
import { Credentials } from '@/core/user/Credentials';

/**
 * Where the website leads once a service is connected: "app" is a page that it only shows to the app, "website" one of its
 * normal pages.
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
