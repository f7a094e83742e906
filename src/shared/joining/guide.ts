import { ApiClient, isSuccessful, type Outcome } from '@/core/api';
import { os } from '@/platform/os';

interface Order {
  email: string;
  goal?: string;
  /** Whether the address already has an account. */
  taken?: boolean;
}

/**
 * Asks the website to email its free guide. The API client never rejects a GET, so only the status "ok" says that it was
 * sent.
 */
export async function emailFreeGuide({ email, goal, taken }: Order): Promise<Outcome> {
  const query = { email, ...(goal !== undefined && { goal }), platform: os, ...(taken && { account: true }) };
  const response = await ApiClient.getJsonFromWebsite('join-newsletter', query, 0, true);
  if (response.status === 'ok') return { ok: true, value: undefined };
  return { ok: false, reason: response.status || isSuccessful(response) ? 'refused' : 'lost' };
}
