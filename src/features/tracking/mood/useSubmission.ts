import { useRef, useState } from 'react';
import { AlgoFeedActionCreators } from '@/core/feed/AlgoFeedActionCreators';
import { MoodActionCreators } from '@/core/mood/MoodActionCreators';
import type { MoodScore } from '@/core/mood/records';
import { now } from '@/core/time';
import { DefaultsStorage } from '@/core/user/DefaultsStorage';
import type { Viewer } from '@/core/user/records';
import { alert } from '@/platform/alert';
import { analytics } from '@/platform/analytics';
import { DemoFlag } from '@/settings';
import { useWriteRequest } from '@/shared/hooks/useWriteRequest';
import { checkNotifications } from './afterSurvey';
import { type Deck, generateMoodScore } from './deck';

export interface SurveyMode {
  /** The start button that the user has pressed. Undefined if the deck started without a press. */
  initialized?: 'quick' | 'full';
  guest?: boolean;
}

export interface Submission {
  /** "local" means that the score is only shown, and never sent. */
  status: 'local' | 'sending' | 'saved' | 'failed';
  score?: MoodScore;
  /** In milliseconds. */
  totalTime: number;
}

/**
 * Sends a finished survey. After a failure the user can send it again, but what follows a survey, such as reminders,
 * happens only once.
 */
export function useSubmission(viewer: Viewer | undefined, { initialized, guest }: SurveyMode, demo?: boolean) {
  const [submission, setSubmission] = useState<Submission>();
  const write = useWriteRequest();
  const finished = useRef<MoodScore>(undefined);

  function computeScore(deck: Deck): MoodScore {
    const score = generateMoodScore(deck);
    // Stored on the device, because the tour shows the score when the user returns to it.
    if (demo && !DemoFlag && score.total)
      DefaultsStorage.storeNSUserDefaultValue(String(Math.round(score.total)), 'moodScore');
    return score;
  }

  function finish(deck: Deck, person: Viewer): void {
    if (finished.current) return;
    finished.current = computeScore(deck);
    analytics.logEvent('Mood_finished', { mode: initialized, days: Math.trunc(person.daysSinceSignup ?? 0) });
    checkNotifications(person, finished.current.total ?? 0);
  }

  function submitResults(deck: Deck) {
    const totalTime = Date.now() - deck.started;
    if (!viewer || guest || DemoFlag) return setSubmission({ status: 'local', score: computeScore(deck), totalTime });
    const show = (status: Submission['status']) => setSubmission({ status, score: finished.current, totalTime });
    write.run(
      async () => {
        show('sending');
        const outcome = await MoodActionCreators.saveSurvey(deck.selected);
        const refused = !outcome.ok && outcome.reason === 'refused';
        if (outcome.ok) {
          MoodActionCreators.fetchMoodsForDays(viewer.id, now().dayKey(), now().dayKey(), true);
          AlgoFeedActionCreators.getLatestFeed(viewer.id, viewer.username ?? '', true);
        } else if (refused)
          alert(
            'Something went wrong saving your score',
            'Possibly you are not online right now. Reconnect to the internet and then hit save again!',
          );
        else alert('Error saving your score');
        if (!refused) finish(deck, viewer);
        show(outcome.ok ? 'saved' : 'failed');
        return outcome;
      },
      { alert: false },
    );
  }

  return { submission, submitResults };
}
