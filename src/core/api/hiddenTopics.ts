import { Flux } from '@/core/flux';
import { invalidate, nextSequence } from './freshness';
import type { ApiResponse, DataTopic } from './response';
import { memoizePerSession } from './session';

/**
 * By user id: the topics that this user hides from the viewer, and the sequence number at which the app learned of them.
 */
const getHiddenTopics = memoizePerSession(() => new Map<string, { topics: readonly DataTopic[]; since: number }>());

const listeners = new Set<() => void>();

/** Calls the listener when another user hides something that an open screen may show. Returns an unsubscribe function. */
export function onTopicsHidden(listener: () => void): () => void {
  listeners.add(listener);
  return () => listeners.delete(listener);
}

/**
 * Every response about another user lists the topics that this user hides. Call this before the response is stored. Returns
 * whether to send the request again: if the topics changed while it was pending, the response may contain what is hidden
 * now.
 */
export function updateHiddenTopics({ unshared }: ApiResponse, requestSequence: number): boolean {
  if (!unshared) return false;
  const { userId, topics } = unshared;
  const known = getHiddenTopics();
  const before = known.get(userId);
  if (before && String(before.topics) === String(topics)) return false;
  if (before && requestSequence < before.since) return true;
  known.set(userId, { topics, since: nextSequence() });
  const hidden = topics.filter((topic) => !before?.topics.includes(topic));
  if (hidden.length) Flux.removeUnsharedEverywhere({ userId, topics: hidden });
  if (!before || !hidden.length) return false;
  // Stored data that mix several topics were removed as a whole, even if only one topic is hidden now. So the screens
  // refetch what is still shared.
  invalidate();
  for (const listener of [...listeners]) listener();
  return false;
}
