/*
 * Shows how far the account's Apple Health history has been synced and leads to the upload screen.
 * What is shown follows from the stores: the highest sync that the back end knows of, and the days
 * since signup. Separately, a time stored on the device tells whether a quick sync began within
 * the last day, which holds back a further one. The accounts are fetched on opening and again on
 * return, so an upload made on the pushed screen is reflected here. The buttons upload nothing
 * themselves; they push the Healthkit screen with parameters that fix the kind of sync.
 */
import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { AccountActionCreators } from '@/core/accounts/AccountActionCreators';
import { AccountStore } from '@/core/accounts/AccountStore';
import { getSizes } from '@/core/screen/ScreenSizes';
import { DefaultsStorage } from '@/core/user/DefaultsStorage';
import { UserStore } from '@/core/user/UserStore';
import { alert } from '@/platform/alert';
import { analytics } from '@/platform/analytics';
import { useInsets } from '@/platform/insets';
import { responseCache } from '@/platform/responseCache';
import { useDelayedFetches } from '@/shared/hooks/useDelayedFetches';
import { useStableStores } from '@/shared/hooks/useStableStores';
import { type ScreenProps, useIsScreenFocused, useOnOpened, useOnRefocus } from '@/shared/navigation';
import { Picture } from '@/shared/picture';
import { circle, defineSheet, fill, ifSmall, square, useSheet } from '@/shared/styling';
import { BackButton, Button, Divider, LoadFailure, Page, Screen, UnscaledText } from '@/shared/ui';
import { QUICK_SYNC_KEY } from './useHealthUpload';

/**
 * The comparison is strict: at 10 days the full sync is still offered, at 11 no longer.
 */
const FULL_SYNC_DAYS = 10;
/**
 * 24 hours of 3,600 seconds, in milliseconds.
 */
const DAY_MS = 86_400_000;

/**
 * Declared outside the component, so the hook gets the same array and function on every render.
 */
const STORES = [AccountStore, UserStore];
/**
 * Without a viewer the days count as 0, so the full sync is not ruled out.
 */
const buildState = () => ({
  maxSync: AccountStore.getMaxHealthkitSync(),
  tooLateForFull: (UserStore.getViewer()?.daysSinceSignup ?? 0) > FULL_SYNC_DAYS,
});

/** Shows whether Apple Health's history has reached the account, with the buttons to sync it. */
export default function SyncScreen({ navigation }: ScreenProps<'Sync'>) {
  // Matches the dark Screen below, which is rendered without `light`.
  const styles = sheet(false);
  const { top } = useInsets();
  const { maxSync, tooLateForFull } = useStableStores(STORES, buildState, []);
  // Only ever set to true, so it holds until the screen is unmounted, even if the day runs out
  // meanwhile.
  const [recentlyDidQuick, setRecentlyDidQuick] = useState(false);

  const isFocused = useIsScreenFocused();
  // Runs on each focus and not just on the first, because a quick sync may have begun on the
  // Healthkit screen while this one lay beneath it.
  useEffect(() => {
    if (!isFocused) return;
    DefaultsStorage.getValueForKey(QUICK_SYNC_KEY, (_error, seconds) => {
      // The stored time is in seconds, the clock in milliseconds. A stored 1,000,000 becomes
      // 1,000,000,000 and counts as recent until the clock reaches 1,086,400,000. A missing value
      // is skipped, and text that is not a number gives NaN, for which the comparison is false.
      if (seconds && Date.now() - Number(seconds) * 1000 < DAY_MS) setRecentlyDidQuick(true);
    });
  }, [isFocused]);

  // Starts as true, so that no failure is shown before the first fetch has ended.
  const [answered, setAnswered] = useState(true);
  // The result of the fetch is kept, because "none" in the store alone does not tell whether the
  // back end has answered.
  const fetchAccounts = async () => setAnswered(await AccountActionCreators.fetchViewerAccounts());
  useOnRefocus(isFocused, fetchAccounts);
  useDelayedFetches([[0, fetchAccounts]]);
  // The visit is logged only for a viewer with a username. The cache is cleared for everybody,
  // where the platform has one.
  useOnOpened(() => {
    if (UserStore.getViewer()?.username) analytics.logEvent('Sync_Screen');
    responseCache?.clearAll();
  });

  // A quick sync from the last day has to be processed first, so the full one waits. The pushed
  // screen then offers only the full sync.
  function handleFullSyncEverything() {
    if (recentlyDidQuick)
      alert('Sorry, your last sync is still being processed. Please try this option again in a few hours.');
    else navigation.push('Healthkit', { onlyFull: true });
  }

  // `onlyQuick` hides the full sync on the pushed screen, so the limits that are checked here
  // can't be passed by there.
  const openQuickSync = () => navigation.push('Healthkit', { from: 'sync', onlyFull: false, onlyQuick: true });

  // The order of the checks matters: "none" opens the sync at once, then a recent sync ends in a
  // message, and only an older one leads to the question.
  function handleQuickSync() {
    // If `maxSync` is "none", the back end knows of no finished sync. So the user can start a sync at once, even if
    // `recentlyDidQuick` is true, which only means that a sync has begun.
    if (maxSync === 'none') return openQuickSync();
    if (recentlyDidQuick) return alert('Your data has already been synced!');
    // "Not now" has no handler, so it just closes the alert; "Yes" goes on to the same screen as a
    // first sync.
    alert(
      'Repeat Quick Sync',
      'New data will sync automatically, so this is usually not necessary. Are you sure you want to manually sync now?',
      [
        { text: 'Not now', style: 'cancel' },
        { text: 'Yes', onPress: openQuickSync },
      ],
    );
  }

  // A quick sync is enough once the full one is out of reach. At 30 days "quick" counts as
  // uploaded, while at 5 days it still offers the complete history and a repeat of the quick sync.
  const uploaded = maxSync === 'full' || (tooLateForFull && maxSync === 'quick');
  // While `maxSync` is "loading", only the header shows. A failed fetch replaces the panel only if
  // `maxSync` is "none", which may then just mean that no answer came; a known "quick" or "full"
  // stays on show. The check for `uploaded` has to precede the one for `tooLateForFull`, or a late
  // user who has synced would be asked to sync again.
  return (
    <Screen background="#000" edges="bottom">
      <View style={[styles.header, { height: HEADER_HEIGHT + top, paddingTop: top }]}>
        <Picture name="sync/header.jpg" style={fill} />
        <Picture name="sync/icon.png" style={square(ifSmall(64, 100))} />
        <UnscaledText role="heading" style={styles.name}>
          HEALTH SYNC
        </UnscaledText>
        <BackButton style={[styles.back, { top: top + 10 }]} />
      </View>
      {maxSync !== 'loading' && (
        <Page tabIndex={0} style={styles.panel} contentContainerStyle={styles.body}>
          {!answered && maxSync === 'none' ? (
            <LoadFailure refetch={fetchAccounts} />
          ) : uploaded ? (
            <>
              <Picture name="sync/check.png" style={styles.check} />
              <UnscaledText style={styles.title}>
                {
                  'Your Apple\u00a0Health\u00a0history has been uploaded and will automatically sync again whenever new things come in!'
                }
              </UnscaledText>
              <HowItWorks />
            </>
          ) : tooLateForFull ? (
            <>
              <UnscaledText style={styles.title}>
                Bring your last few weeks over from Apple{'\u00a0'}Health
              </UnscaledText>
              <SyncButton label="Sync recent data" onPress={handleQuickSync} />
              <HowItWorks />
            </>
          ) : (
            <>
              <UnscaledText style={styles.title}>
                {'Now\u00a0you\u00a0can sync your Apple Health history!'}
              </UnscaledText>
              <UnscaledText style={styles.paragraph}>
                The full sync loads everything that Apple Health recorded before you signed up into your account:
                millions of data points. It takes about 5 to 10 minutes, and can be done only once per account.
              </UnscaledText>
              <SyncButton label="Sync complete history" onPress={handleFullSyncEverything} />
              {maxSync === 'quick' && <Button kind="plain" label="Repeat Quick Sync" onPress={handleQuickSync} />}
            </>
          )}
        </Page>
      )}
    </Screen>
  );
}

function SyncButton({ label, onPress }: { label: string; onPress: () => void }) {
  const styles = useSheet(sheet);
  return <Button kind="secondary" label={label} onPress={onPress} underlay="#00aeef" style={styles.button} />;
}

/**
 * Appears where the full sync is no longer on offer: after the upload, and when it is too late for
 * it.
 */
function HowItWorks() {
  const styles = useSheet(sheet);
  return (
    <>
      <Divider />
      <UnscaledText style={styles.paragraph}>
        Quorvel syncs in the background and uploads new data whenever you open it, so we recommend opening it every
        morning. After several days without that, syncing can be delayed or stop. New data takes about 2 to 3 minutes to
        process, so you may need to pull to refresh. You get a notification when yesterday’s Daily Report is ready.
      </UnscaledText>
      <UnscaledText style={styles.paragraph}>
        Besides steps, heart rate and workouts, Quorvel syncs sleep, mindfulness, blood pressure, blood sugar, body fat
        and much more, when your other apps and devices write them to Apple Health.
      </UnscaledText>
    </>
  );
}

/**
 * Excludes the top inset, which is added to the height and to the padding alike. With 120 and an
 * inset of 20, the header is 140 high and its content keeps 120, while the picture also fills the
 * strip under the status bar. The constant may stand below the component because it is read only
 * when rendering.
 */
const HEADER_HEIGHT = ifSmall(120, getSizes().ipx ? 220 : 180);

/**
 * The back button's `top` is missing here because it depends on the inset and is set where the
 * button is rendered.
 */
const sheet = defineSheet(({ text }) => ({
  header: { alignItems: 'center', justifyContent: 'center', gap: ifSmall(8, 14) },
  name: { ...text.value, fontSize: ifSmall(16, 20), letterSpacing: 5 },
  back: { ...circle(48), position: 'absolute', left: 12 },
  panel: { backgroundColor: '#0f141a' },
  body: { justifyContent: 'center', gap: 22, paddingHorizontal: ifSmall(20, 28), paddingVertical: ifSmall(24, 36) },
  check: { ...square(64), alignSelf: 'center' },
  title: { ...text.heading, fontSize: ifSmall(18, 21), lineHeight: ifSmall(24, 28), textAlign: 'center' },
  paragraph: { ...text.detail, textAlign: 'center' },
  button: { minHeight: 56, borderRadius: 28, borderWidth: 3, borderColor: '#00aeef', backgroundColor: 'transparent' },
}));
