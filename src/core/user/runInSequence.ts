import { type Outcome, unsent } from '@/core/api';
import { UserStore } from './UserStore';

/** By what they are about, the last write that has no answer yet. */
const lastWrites = new Map<string, Promise<Outcome>>();

export const isPending = (key: string): boolean => lastWrites.has(key);

/** Requests overtake each other, so a write waits for the answer to the one before it. */
export async function runInSequence(key: string, send: () => Promise<Outcome>): Promise<Outcome> {
  const token = UserStore.getAuthToken();
  // What somebody chose must not be stored for whoever signs in after them, who is told nothing of it either.
  const sendLater = () => (UserStore.getAuthToken() === token ? send() : unsent(() => undefined));
  const writing = lastWrites.get(key)?.then(sendLater) ?? send();
  lastWrites.set(key, writing);
  const outcome = await writing;
  if (lastWrites.get(key) === writing) lastWrites.delete(key);
  return outcome;
}
