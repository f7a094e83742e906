import { type Outcome, unsentFailure } from '@/core/api';
import { UserStore } from './UserStore';

/** The last pending write of each key. */
const lastWrites = new Map<string, Promise<Outcome>>();

export const hasPendingWrite = (key: string): boolean => lastWrites.has(key);

/** Requests may overtake each other, so a write waits for the response to the previous one with the same key. */
export async function runInSequence(key: string, send: () => Promise<Outcome>): Promise<Outcome> {
  const token = UserStore.getAuthToken();
  // After another user has signed in, the write must not be stored for them, nor cause an alert.
  const sendLater = () => (UserStore.getAuthToken() === token ? send() : unsentFailure(() => undefined));
  const writing = lastWrites.get(key)?.then(sendLater) ?? send();
  lastWrites.set(key, writing);
  const outcome = await writing;
  if (lastWrites.get(key) === writing) lastWrites.delete(key);
  return outcome;
}
