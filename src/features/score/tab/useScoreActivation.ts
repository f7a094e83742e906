import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { UserActionCreators } from '@/core/user/UserActionCreators';
import { alert } from '@/platform/alert';
import { useWriteRequest } from '@/shared/hooks/useWriteRequest';
import type { ScoreTabState } from './scoreState';
import type { TrackingSignal } from './signal';
import type { ScoreRequests } from './useScoreRequests';

const WEAKEST_SIGNAL = 25;

const ALMOST = [
  'One more day of complete tracking!',
  'You almost have enough data for your Health Score. For an accurate score, you must track your metrics consistently in the app. Ensure your steps, sleep, mood and other metrics are logged correctly for today and then check back tomorrow to get your grades.',
] as const;

const TOO_LITTLE = [
  'More information needed',
  'Track your sleep, steps and mood in Quorvel for at least 5 days in a row to set up this feature! \n\nOtherwise, the Quorvel AI won’t have enough details to generate an accurate score or actionable insights.',
] as const;

const SWITCHED_OFF = [
  'Not enough data for a new Health Score',
  [
    'Track your metrics consistently in the app for at least a week to improve your signal strength and get an accurate score!',
    'You do not need to have everything, but try to fill in at least a few things that are missing to increase the accuracy. For the best results, we recommend tracking steps and sleep consistently, as well as mood, HRV, bodyfat and other key metrics as often as you can.',
    'Your Health Score calculations will be turned off until you have filled in the missing data and are ready to continue.',
  ].join('\n\n'),
] as const;

interface Inputs {
  state: ScoreTabState;
  signal: TrackingSignal | undefined;
  requests: ScoreRequests;
  /** Whether the tab is open and no other screen covers it. */
  inView: boolean;
}

/** Users can switch the score on once they have tracked enough. It is switched off automatically when they stop. */
export function useScoreActivation({ state, signal, requests, inView }: Inputs) {
  const write = useWriteRequest();
  // The state that the back end has just confirmed. Used until the viewer's record has it, too.
  const [switched, setSwitched] = useState<boolean>();
  if (switched === state.scoreEnabled) setSwitched(undefined);
  const scoreEnabled = switched ?? state.scoreEnabled;

  function handleEnablePress() {
    if (write.busy) return alert('Loading...');
    if (!signal?.onboardingUnlocked) {
      requests.fetchData();
      UserActionCreators.fetchViewer(true);
      const [title, message] = signal?.onboardingAlmostUnlocked ? ALMOST : TOO_LITTLE;
      return alert(title, message);
    }
    write.run(UserActionCreators.joinHealthscore, {
      alert: 'Your Health Score was not switched on',
      onStored: () => setSwitched(true),
    });
  }

  const verified = useRef(false);
  const verifyScoreAccuracy = useEffectEvent(() => {
    verified.current = true;
    const weak = state.score?.createdTime && (state.scoreAnalysis?.accuracy ?? 100) < WEAKEST_SIGNAL;
    if (!scoreEnabled || !weak) return;
    write.run(UserActionCreators.leaveHealthscore, {
      alert: false,
      onStored() {
        setSwitched(false);
        requests.fetchDataOnce();
        alert(...SWITCHED_OFF);
      },
    });
  });

  // The accuracy of the score is checked once, and only while the tab is visible. Over another tab, the alert that the
  // score was switched off would make no sense.
  const canVerify = inView && (!scoreEnabled || state.scoreFetched);
  useEffect(() => {
    if (!canVerify || verified.current) return;
    const timer = setTimeout(() => verifyScoreAccuracy(), 2200);
    return () => clearTimeout(timer);
  }, [canVerify]);

  return { scoreEnabled, handleEnablePress };
}
