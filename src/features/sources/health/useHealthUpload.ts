import { useEffect, useEffectEvent, useReducer, useRef, useState } from 'react';
import { AccountActionCreators } from '@/core/accounts/AccountActionCreators';
import { now } from '@/core/time';
import { DefaultsStorage } from '@/core/user/DefaultsStorage';
import { alert } from '@/platform/alert';
import { analytics } from '@/platform/analytics';
import type { UploadScope } from '@/platform/health/types';
import { healthUpload } from '@/platform/health/upload';
import { useWriteRequest } from '@/shared/hooks/useWriteRequest';
import { NOT_STARTED, progressReducer, type UploadStep } from './progress';

const SILENCE_MS = 20_000;
/** The storage key for the time at which the last quick sync was started from the sync screen, in Unix seconds. */
export const QUICK_SYNC_KEY = 'lastQuickSyncTimestampX';

/**
 * Subscribes to the events of the upload. If there is no event for a long time after a stage has ended, all stages count as
 * ended.
 */
function subscribe(dispatch: (step: UploadStep) => void): (() => void) | undefined {
  const upload = healthUpload;
  if (!upload) return undefined;
  let wait: ReturnType<typeof setTimeout> | undefined;
  function handleStep(step: UploadStep) {
    dispatch(step);
    if (wait === undefined && step.name !== 'Completed') return;
    clearTimeout(wait);
    wait = setTimeout(() => dispatch({ name: 'Silence' }), SILENCE_MS);
  }
  upload.stopTimer();
  const stops = [
    upload.on('CurrentUpdate', (event) => handleStep({ ...event, name: 'CurrentUpdate' })),
    upload.on('TotalUpdate', (event) => handleStep({ ...event, name: 'TotalUpdate' })),
    upload.on('SyncUpdate', (event) => handleStep({ ...event, name: 'SyncUpdate' })),
    upload.on('Completed', (event) => handleStep({ ...event, name: 'Completed' })),
  ];
  return () => {
    for (const stop of stops) stop();
    clearTimeout(wait);
    upload.startTimer();
  };
}

async function connectHealthkit(scope: UploadScope) {
  const outcome = await AccountActionCreators.connectHealthkit(scope);
  if (outcome.ok) {
    analytics.logEvent('Connected_Healthkit', { type: scope });
    AccountActionCreators.fetchViewerAccounts();
  }
  return outcome;
}

/**
 * An upload of the device's health data: requests the permissions, tells the account about the sync, and tracks the
 * progress. `from` is the screen that led here.
 */
export function useHealthUpload(from: string | undefined) {
  const [progress, dispatch] = useReducer(progressReducer, NOT_STARTED);
  useEffect(() => subscribe(dispatch), []);

  const write = useWriteRequest();
  /** A sync that is finished, but could not be reported to the back end. */
  const [unreportedSync, setUnreportedSync] = useState<UploadScope>();
  const reportSync = (scope: UploadScope) =>
    write.run(() => connectHealthkit(scope), {
      alert: 'Apple Health was not connected to your account',
      onStored: () => setUnreportedSync(undefined),
      onFailed: () => setUnreportedSync(scope),
    });

  // The back end assumes that every reported sync is complete, so a sync is reported only when it has finished.
  const [begun, setBegun] = useState<UploadScope>();
  const complete = progress.finished && progress.failed.length === 0;
  const reportFinishedSync = useEffectEvent(reportSync);
  useEffect(() => {
    if (begun && complete) reportFinishedSync(begun);
  }, [begun, complete]);

  const started = useRef(false);
  async function start(scope: UploadScope) {
    if (started.current) return;
    started.current = true;
    dispatch({ name: 'Started', scope });
    try {
      await healthUpload?.start(scope);
    } catch (error) {
      console.log('The health sync could not start', error);
      started.current = false;
      return alert('The sync could not start', 'Quorvel needs your permission to read Apple Health. Please try again.');
    }
    if (from === 'sync' && scope === 'quick') {
      DefaultsStorage.storeNSUserDefaultValue(String(now().unix()), QUICK_SYNC_KEY);
    }
    setBegun(scope);
  }

  return {
    progress,
    start,
    connecting: write.busy,
    connectAgain: unreportedSync && (() => reportSync(unreportedSync)),
  };
}
