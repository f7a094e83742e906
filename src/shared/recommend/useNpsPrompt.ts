import { useCallback, useState } from 'react';
import { type AnyStore, useStores } from '@/core/flux';
import { now } from '@/core/time';
import type { Attribute } from '@/core/user/records';
import { UserActionCreators } from '@/core/user/UserActionCreators';
import { UserStore } from '@/core/user/UserStore';
import { alert } from '@/platform/alert';
import { useChoiceWriteRequest } from '@/shared/hooks/useChoiceWriteRequest';
import { useTimers } from '@/shared/hooks/useTimers';

const STORES = [UserStore];
const NO_STORES: AnyStore[] = [];
const SLUG = 'npsx';
const TITLE = 'How likely are you to recommend Quorvel to a friend or colleague?';
/** How long the thanks stay visible before the question disappears, in milliseconds. */
const LINGER = 2400;

interface Rule {
  /** How many days an answer stays valid. */
  days: number;
  /** Treats a score of 0 as no answer. */
  askAgainAfterZero?: boolean;
  /** After a score up to this one, the question disappears. After a higher score it stays, with a word of thanks. */
  hideUpTo?: number;
  /** The question is hidden at the moment, so the hook doesn't subscribe to the store. */
  resting?: boolean;
}

export function isRecommendationDue(answer: Attribute | undefined, { days, askAgainAfterZero }: Rule): boolean {
  if (!answer?.value || (askAgainAfterZero && !(Number(answer.value) > 0))) return true;
  return answer.createdTime?.isBefore(now().subtract(days, 'days')) ?? false;
}

/** Returns whether to ask users if they would recommend the app, and what `NpsPrompt` needs to store their answer. */
export function useNpsPrompt(userId: string, rule: Rule) {
  const { days, askAgainAfterZero, hideUpTo = -1, resting } = rule;
  const [nps, setNps] = useState<number>();
  const [skipNps, setSkipNps] = useState(false);
  const timers = useTimers();
  const { choose } = useChoiceWriteRequest();
  const due = useStores(
    resting ? NO_STORES : STORES,
    () => UserStore.hasAttributesOf(userId) && isRecommendationDue(UserStore.getAttributesForUser(userId)[SLUG], rule),
    [userId, days, askAgainAfterZero, resting],
  );

  const handleNpsPress = useCallback(
    (score: number) => {
      if (!(score === 0 || (score >= 1 && score <= 10))) return alert('Invalid score');
      setNps(score);
      // Answering is a favour to us, so a failure gets no alert: the question is simply asked again.
      choose(SLUG, score, () => UserActionCreators.setAttribute(userId, SLUG, TITLE, String(score)), {
        alert: false,
        onFailed() {
          timers.clear();
          setNps(undefined);
          setSkipNps(false);
        },
      });
      if (score <= hideUpTo) timers.after(LINGER, () => setSkipNps(true));
      else timers.clear();
    },
    [userId, hideUpTo, choose, timers],
  );

  return { showNps: !skipNps && (due || nps !== undefined), nps, handleNpsPress };
}
