import type { Outcome } from '@/core/api';
import { InsightActionCreators } from '@/core/insights/InsightActionCreators';
import { UserActionCreators } from '@/core/user/UserActionCreators';
import { UserStore } from '@/core/user/UserStore';
import { alert } from '@/platform/alert';
import { analytics } from '@/platform/analytics';
import { DemoFlag, settings } from '@/settings';
import { useTimers } from '@/shared/hooks/useTimers';
import { useWriteRequest } from '@/shared/hooks/useWriteRequest';
import { useOnOpened } from '@/shared/navigation';
import type { LongevityQuizResult } from './scoring';

type Send = () => Promise<Outcome<unknown>>;

/** Returns the id of the user for whom the result is stored. In the demo there is no such user, and nothing is sent. */
const ownerOf = (userId: string) =>
  DemoFlag || userId === settings.demo.userId ? undefined : UserStore.getViewer()?.id;

/** Posts to the coach chat that the quiz has begun. Returns a function that stores its result. */
export function useQuizWrites(userId: string): (result: LongevityQuizResult) => void {
  const timers = useTimers();
  const write = useWriteRequest();
  const ownerId = () => ownerOf(userId);

  useOnOpened(() => {
    analytics.logEvent('Quiz');
    timers.after(500, () => {
      const id = ownerId();
      if (id) InsightActionCreators.sendMessage(id, 'Longevity Quiz', 'quiz_start');
    });
  });

  /**
   * Sends the total score, and with it the `others`, such as the scores of single groups. An alert with "Try again" shows
   * only if the total was not stored. Trying again also sends those of the `others` that have failed.
   */
  async function send(id: string, total: Send, others: Send[]) {
    let failed: Send[] = [];
    const outcome = await write.run(
      async () => {
        const [stored, ...outcomes] = await Promise.all([total(), ...others.map((other) => other())]);
        failed = others.filter((_, index) => !outcomes[index]?.ok);
        return stored;
      },
      { alert: false },
    );
    if (!outcome || outcome.ok || ownerId() !== id) return;
    alert('Your result was not saved', 'Please check your connection and try again.', [
      { text: 'Not now', style: 'cancel' },
      { text: 'Try again', onPress: () => send(id, total, failed) },
    ]);
  }

  return (result) => {
    const id = ownerId();
    if (!id) return;
    const attribute = (slug: string, title: string, value: number) => () =>
      UserActionCreators.setAttribute(id, slug, title, String(value), true);
    send(id, attribute('longevity_quiz', 'Longevity Quiz', result.totalScore), [
      attribute('mind_selfgrade', 'Mind Grade', result.mindScore),
      attribute('exercise_selfgrade', 'Exercise Grade', result.exerciseScore),
      () => InsightActionCreators.sendMessage(id, `Got ${result.totalScore} on Longevity Quiz!`, 'quiz_finish'),
      attribute('activity_selfgrade', 'Activity Grade', result.activityScore),
      attribute('sleep_selfgrade', 'Sleep Grade', result.sleepScore),
      attribute('food_selfgrade', 'Food Grade', result.foodScore),
    ]);
  };
}
