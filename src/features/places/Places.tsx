/*
 * Shows the history of visits, or the setup panel while tracking is off or not set up. The newest
 * days are fetched on mounting, when the data has become stale and when the user comes back, and
 * the outcome for visits is handed to the list as `latest`. Older days take another path: the list
 * gets two functions that fetch back to a given day and remember what they have covered. The
 * tracking state decides which of the two views is rendered and receives the function that
 * refetches visits.
 */
import { type Ref, startTransition, useCallback, useEffect, useEffectEvent, useRef, useState } from 'react';
import { View } from 'react-native';
import { PlacesActionCreators } from '@/core/places/PlacesActionCreators';
import { getSizes } from '@/core/screen/ScreenSizes';
import type { Viewer } from '@/core/user/records';
import { isIos } from '@/platform/os';
import { DemoFlag } from '@/settings';
import type { TabHandle } from '@/shared/home';
import { useRefetchWhenStale } from '@/shared/hooks/useRefetchWhenStale';
import { useTimers } from '@/shared/hooks/useTimers';
import { useNavigation } from '@/shared/navigation';
import { defineSheet, useSheet } from '@/shared/styling';
import { daysAgo, fetchLastDays, useFetchBackTo } from './days';
import { VisitsList, type VisitsRequestResult } from './list/VisitsList';
import { PlacesSettings } from './settings/PlacesSettings';
import { PlacesSetup } from './setup/PlacesSetup';
import { checkGpsSettings, useTracking } from './setup/useTracking';

const { fetchSmartVisitsByDays, fetchTravelsByDays } = PlacesActionCreators;
/**
 * Counts the days before today, so a request covers three days at first.
 */
const RECENT_DAYS = 2;
/**
 * In milliseconds, compared with differences of `Date.now()`.
 */
const LEAST_BETWEEN_REFRESHES = 60_000;

interface Props {
  viewer: Viewer;
  showing: boolean;
  /** Passed only by the home screen's tab, which refetches when the user returns from another screen. */
  isFocused?: boolean;
  light: boolean;
  inTab?: boolean;
  demo?: boolean;
  listRef?: Ref<TabHandle>;
}

/** The history of places or, while tracking is off, the panel that turns it on. */
export function Places({ viewer, showing, isFocused, light, inTab = false, demo = false, listRef }: Props) {
  const styles = useSheet(sheet);
  const navigation = useNavigation();
  const timers = useTimers();
  // With canned data, `fetchRecent` does nothing and the settings panel is never mounted. An iPad
  // is read-only as well, but does fetch.
  const canned = DemoFlag || demo;
  const readonly = canned || getSizes().ipad;

  // The initialiser runs once, so this stays the day on which the component was mounted. Opened on
  // Monday and still open on Wednesday, it makes `recentDays` 2 + 2 = 4.
  const [opened] = useState(() => daysAgo(0));
  // If this screen has been open for several days, also includes the days that have begun since.
  const recentDays = () => RECENT_DAYS + daysAgo(0).diff(opened, 'days');
  const [latest, setLatest] = useState<VisitsRequestResult>();
  async function refetchVisits(force = false) {
    // Taken before the request, so an answer that arrives after midnight is still labelled with
    // the day on which it was asked for.
    const day = daysAgo(0).dayKey();
    const answered = await fetchLastDays(fetchSmartVisitsByDays, viewer, recentDays(), force);
    setLatest({ day, answered });
  }
  const refetchTravels = (force = false) => fetchLastDays(fetchTravelsByDays, viewer, recentDays(), force);
  // Starts both requests without waiting. The answer for visits ends up in `latest`, while that
  // for travels is not kept here.
  const fetchRecent = (force = false) => {
    if (canned) return;
    refetchVisits(force);
    refetchTravels(force);
  };
  // Each function has its own memory of fetched days, so visits and travels can fail and be
  // repeated independently. What `fetchRecent` loads is not recorded there.
  const fetchVisitsUntil = useFetchBackTo(fetchSmartVisitsByDays, viewer);
  const fetchTravelsUntil = useFetchBackTo(fetchTravelsByDays, viewer);
  const tracking = useTracking({ viewer, readonly, showing, isFocused, refetchVisits });

  // The list renders first, and the panels are mounted after it.
  const [panelsReady, setPanelsReady] = useState(false);
  // An effect event, so that the effect below can run on mounting alone and needs no dependencies
  // for what is read here.
  const mounted = useEffectEvent(() => {
    if (canned) return;
    fetchRecent();
    timers.after(480, () => setPanelsReady(true));
    // Repeats the request for travels on iOS, this time forced, shortly after the ordinary one.
    if (isIos) timers.after(600, () => refetchTravels(true));
  });
  useEffect(() => mounted(), []);
  const markAsFetched = useRefetchWhenStale(() => fetchRecent(true));
  useRefreshOnReturn(showing, isFocused, () => {
    markAsFetched();
    fetchRecent(true);
  });

  const [settingsOpen, setSettingsOpen] = useState(false);
  // A transition, because the list under the panel also re-renders, which would delay the response to the press.
  const openSettings = useCallback(() => startTransition(() => setSettingsOpen(true)), []);

  // This return has to stay below all hooks, because React needs the same hooks in each render.
  // `off` shows the panel disabled and `notSetUp` shows it usable, whereas `unavailable` keeps the
  // list and is passed on to it.
  if (tracking.state === 'off' || tracking.state === 'notSetUp')
    return (
      <PlacesSetup
        viewer={viewer}
        inTab={inTab}
        showing={showing}
        disabled={tracking.state === 'off'}
        handleBackPress={navigation.goBack}
        handleActivating={tracking.setActivating}
        handleRefetch={refetchVisits}
        handleSetupCompleted={() => {
          tracking.completeSetup();
          fetchRecent(true);
        }}
      />
    );
  return (
    <View style={styles.page}>
      <VisitsList
        ref={listRef}
        viewer={viewer}
        demo={demo}
        inTab={inTab}
        showing={showing}
        readonly={readonly}
        unavailable={tracking.state === 'unavailable'}
        light={light}
        latest={latest}
        handleVisitsFetch={fetchVisitsUntil}
        handleTravelsFetch={fetchTravelsUntil}
        handleRefresh={fetchRecent}
        handleSettingsOpen={openSettings}
        handleGpsSettings={checkGpsSettings}
      />
      {panelsReady && !readonly && (
        <PlacesSettings
          viewer={viewer}
          open={settingsOpen}
          onClose={() => setSettingsOpen(false)}
          onTurnedOff={tracking.turnedOff}
        />
      )}
    </View>
  );
}

/**
 * Calls `refresh` when either flag turns from false to true, at most once a minute. An `isFocused`
 * that is left undefined never counts as a return, which leaves `showing` to decide.
 */
function useRefreshOnReturn(showing: boolean, isFocused: boolean | undefined, refresh: () => void): void {
  // Starts with the first props, so mounting doesn't count as a return.
  const before = useRef({ showing, isFocused });
  // Minus infinity lets the first return through, whatever the time.
  const refreshed = useRef(Number.NEGATIVE_INFINITY);
  // Has no dependency list on purpose: it runs after each render, and so compares with the render
  // just before and calls the current `refresh`.
  useEffect(() => {
    const returned = (showing && !before.current.showing) || (isFocused && !before.current.isFocused);
    // Must come before the early exit. Otherwise hiding the tab would not be recorded, and the
    // next return would go unnoticed.
    before.current = { showing, isFocused };
    if (!returned) return;
    console.log('Switched back to Places tab!!');
    const since = Date.now() - refreshed.current;
    if (since > LEAST_BETWEEN_REFRESHES) {
      // Set only when a refresh happens. After one, a return at 40 seconds is ignored and doesn't
      // restart the minute, so another at 70 seconds refreshes.
      refreshed.current = Date.now();
      refresh();
    } else console.log('Only been', since / 1000, 'seconds since last fetch of data. Skipping this round..');
  });
}

const sheet = defineSheet(({ colors }) => ({ page: { flex: 1, backgroundColor: colors.background } }));
