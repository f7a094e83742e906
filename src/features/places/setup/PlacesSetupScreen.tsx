/*
 * Runs the setup as a full screen. Completion can come from the check on opening or from the setup
 * panel, and both go through `completeSetup`, which acts once. It may then start a search that
 * fetches visits with growing pauses until one appears in the store or the pauses run out.
 */
import { useState } from 'react';
import { useStores } from '@/core/flux';
import { PlacesActionCreators } from '@/core/places/PlacesActionCreators';
import { PlacesStore } from '@/core/places/PlacesStore';
import { getLastDays } from '@/core/text/days';
import { UserActionCreators } from '@/core/user/UserActionCreators';
import { UserHelpers } from '@/core/user/UserHelpers';
import { UserStore } from '@/core/user/UserStore';
import { alert } from '@/platform/alert';
import { isIos } from '@/platform/os';
import { useTimers } from '@/shared/hooks/useTimers';
import { type ScreenProps, useOnOpened } from '@/shared/navigation';
import { Screen } from '@/shared/ui';
import { fetchLastDays } from '../days';
import { FloatingBack } from '../parts/FloatingBack';
import { PlacesSetup } from './PlacesSetup';
import { checkTrackingState } from './useTracking';

const STORES = [UserStore];
/**
 * In milliseconds. Pauses of 800, 1700, 2600 and 3500 each follow a fetch; the next, 4400, is over
 * the limit and ends the search.
 */
const LONGEST_PAUSE = 4000;

/** Turns tracking on for a new user, waits for their first visit and opens it. */
export default function PlacesSetupScreen({ navigation }: ScreenProps<'PlacesSetup'>) {
  const viewer = useStores(STORES, () => UserStore.getViewer(), []);
  const timers = useTimers();
  const [finished, setFinished] = useState(false);
  // One object for the life of the screen, changed in place. Timers from earlier renders therefore
  // see the current values, and changing it causes no render.
  const [progress] = useState({ completed: false, foundVisit: false, pause: 800 });

  // Looks in the store first, then fetches and looks again after the pause. The last look comes
  // without a new fetch. A visit that already has a name ends the search but is not opened.
  function lookForFirstVisit() {
    if (progress.foundVisit) return;
    const [visit] = PlacesStore.getAllVisitsForDays(viewer?.id, getLastDays(3));
    if (visit) {
      console.log('visits are no longer empty');
      progress.foundVisit = true;
      if (!visit.name) navigation.push('Visit', { from: 'setup', visitId: visit.id, firstTime: true });
    } else if (progress.pause <= LONGEST_PAUSE) {
      // Skips the cache. On iOS, it would return the first, empty response again and again.
      fetchLastDays(PlacesActionCreators.fetchSmartVisitsByDays, viewer, 1, true);
      console.log('schedule next refetch for', progress.pause);
      timers.after(progress.pause, lookForFirstVisit);
      progress.pause += 900;
    }
  }

  // `panelHasJoined` starts the search even for a user who already has the places tag.
  function completeSetup(panelHasJoined = false) {
    if (progress.completed) return;
    progress.completed = true;
    // Taken from the store at this moment, since the call can come after an await. Outside iOS it
    // is always true.
    const firstTime = !isIos || !UserHelpers.hasPlacesTag(UserStore.getViewer());
    if (firstTime) UserActionCreators.joinPlacesBeta();
    if (firstTime || panelHasJoined) timers.after(800, lookForFirstVisit);
    setFinished(true);
    alert(
      'Your places tracking is now enabled!',
      isIos ? undefined : 'When you go to a new place, it will show in the app',
    );
  }

  useOnOpened(async () => {
    // The check takes time, so `timers.closed` is tested after it, before any timer or alert is
    // started.
    if ((await checkTrackingState(UserStore.getViewer())) === 'on' && !timers.closed) completeSetup();
  });

  return (
    <Screen background="#000" edges="none">
      {viewer && (
        <PlacesSetup
          viewer={viewer}
          fullscreen
          finished={finished}
          handleSetupCompleted={completeSetup}
          handleRefetch={lookForFirstVisit}
          handleBackPress={navigation.goBack}
        />
      )}
      <FloatingBack />
    </Screen>
  );
}
