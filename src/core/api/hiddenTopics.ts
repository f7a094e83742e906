import { Flux } from '@/core/flux';
import { invalidate, nextSequence } from './freshness';
import type { ApiResponse, Topic } from './response';
import { perSession } from './session';

/** By person, the topics that they do not share with the viewer, and since when the app knows. */
const sharing = perSession(() => new Map<string, { topics: readonly Topic[]; since: number }>());

const listeners = new Set<() => void>();

/** For screens that are open when somebody hides something: parts of it may show there. Gives the way to stop listening. */
export function onTopicsHidden(listener: () => void): () => void {
  listeners.add(listener);
  return () => listeners.delete(listener);
}

/**
 * Every answer about somebody tells what they keep to themselves. Call it before the answer is filed. Gives whether to ask
 * again: they have changed that while the answer was on its way, and it may hold what they hide now.
 */
export function updateHiddenTopics({ unshared }: ApiResponse, asked: number): boolean {
  if (!unshared) return false;
  const { userId, topics } = unshared;
  const known = sharing();
  const before = known.get(userId);
  if (before && String(before.topics) === String(topics)) return false;
  if (before && asked < before.since) return true;
  known.set(userId, { topics, since: nextSequence() });
  const hidden = topics.filter((topic) => !before?.topics.includes(topic));
  if (hidden.length) Flux.forgetEverywhere({ userId, topics: hidden });
  if (!before || !hidden.length) return false;
  // What mixes the topics is forgotten whole. Screens ask again for the part of it that is still shared.
  invalidate();
  for (const listener of [...listeners]) listener();
  return false;
}
