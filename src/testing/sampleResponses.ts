/*
 * Signs in to a back end created within the process, then requests three kinds of records over one
 * range of days. Signing in comes first, because its token goes into each request's header and its
 * user into the paths.
 */
import { now } from '@/core/time';
import { createBackend } from '../../backend/app';

/** The local back end's responses about the last days of its sample account, as the texts that the app receives. */
export interface SampleResponses {
  days: string;
  visits: string;
  travels: string;
}

export async function sampleResponses(count = 365): Promise<SampleResponses> {
  const backend = createBackend();
  const credentials = JSON.stringify({ email: 'sample@example.com', password: 'sample' });
  const signedIn = await backend.request('/v1/user/verify/', { method: 'POST', body: credentials });
  const { token, user } = (await signedIn.json()) as { token: { id: string }; user: { id: string; username: string } };
  const ask = async (address: string): Promise<string> =>
    (await backend.request(address, { headers: { 'X-Vantor-Token-Id': token.id } })).text();
  const today = now();
  // The earlier day comes first: a `count` of 1 gives yesterday and today. All three requests
  // share this range.
  const range = `days/${today.subtract(count, 'day').dayKey()}/${today.dayKey()}`;
  return {
    days: await ask(`/v1/data/user/${user.id}/${range}/tarrow/`),
    visits: await ask(`/${user.username}/ai/${range}/visits/`),
    travels: await ask(`/v1/data/user/${user.id}/${range}/travels/`),
  };
}
