import { Flux } from '@/core/flux';
import type { Answer } from './answer';

/** By person, the topics that they do not share with the viewer, as the latest answer about them has told. */
const latest = new Map<string, readonly string[]>();

/** Every answer about somebody tells what they keep to themselves. Call it before the answer is filed. */
export function noteSharing({ unshared }: Answer): void {
  if (!unshared) return;
  const { userId, topics } = unshared;
  const before = latest.get(userId) ?? [];
  latest.set(userId, topics);
  const hidden = topics.filter((topic) => !before.includes(topic));
  if (hidden.length) Flux.forgetEverywhere({ userId, topics: hidden });
}
