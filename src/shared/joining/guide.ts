import { ApiClient, isSuccessful, type Outcome } from '@/core/api';
import { os } from '@/platform/os';

interface Order {
  email: string;
  goal?: string;
  /** The address has an account already. */
  taken?: boolean;
}

/** Asks the website to mail its free guide. It is a GET, which never fails by itself: only "ok" says that it was sent. */
export async function orderGuide({ email, goal, taken }: Order): Promise<Outcome> {
  const query = { email, ...(goal !== undefined && { goal }), platform: os, ...(taken && { account: true }) };
  const answer = await ApiClient.getJsonFromWebsite('join-newsletter', query, 0, true);
  if (answer.status === 'ok') return { ok: true, value: undefined };
  return { ok: false, reason: answer.status || isSuccessful(answer) ? 'refused' : 'lost' };
}
