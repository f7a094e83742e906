import { type Outcome, unsentFailure } from '@/core/api';
import { AlgoFeedActionCreators } from '@/core/feed/AlgoFeedActionCreators';
import { TarrowActionCreators } from '@/core/tarrow/TarrowActionCreators';
import type { DateTime } from '@/core/time';
import { UserStore } from '@/core/user/UserStore';
import { requestStoreReview } from '@/platform/storeReview';

const NEW_MEMBER_DAYS = 10;

/** A meditation counts with the whole length of its recording, even if the user skipped a part. */
export function saveMeditation(key: string, start: DateTime, length: number): Promise<Outcome<unknown>> {
  const viewer = UserStore.getViewer();
  if (!viewer) return unsentFailure();
  if ((viewer.daysSinceSignup ?? NEW_MEMBER_DAYS) < NEW_MEMBER_DAYS) requestStoreReview();
  return TarrowActionCreators.saveEntry(viewer.id, 'mindfulsession', {
    start_time: start.unix(),
    end_time: start.add(length, 'seconds').unix(),
    source: key,
    service: 'x',
  });
}

/**
 * The stored workout ends at `finished` or, if `length` is given, that many seconds after `start`. Pass the `length` of a
 * video, so that the whole video counts, even if the user skipped a part.
 */
export async function saveWorkout(
  key: string,
  start: DateTime,
  finished: DateTime,
  length?: number,
): Promise<Outcome<unknown>> {
  const viewer = UserStore.getViewer();
  if (!viewer) return unsentFailure();
  const outcome = await TarrowActionCreators.saveEntry(viewer.id, 'workout', {
    start_time: start.unix(),
    end_time: (length ? start.add(length, 'seconds') : finished).unix(),
    duration: finished.diff(start, 'seconds'),
    service: 'x',
    workout_type: key,
    source: key,
  });
  if (outcome.ok) AlgoFeedActionCreators.getStreaksFeed(viewer.id, viewer.username ?? '', true);
  return outcome;
}
