/*
 * Assembles the account hub: buildAccountState gives one state object, and the header, main
 * buttons and tools grid are drawn from its parts. Until that state exists, the screen shows just
 * a plain header and the delayed fetches are held back. Once it exists, the fetches run while the
 * content is already visible. A single flag, set by a timer and cleared on the way back, governs
 * the animated parts.
 */
import { useEffect, useState } from 'react';
import { Text, View } from 'react-native';
import { AccountActionCreators } from '@/core/accounts/AccountActionCreators';
import { ApiClient } from '@/core/api';
import { InsightActionCreators } from '@/core/insights/InsightActionCreators';
import { useInsets } from '@/platform/insets';
import { isIos } from '@/platform/os';
import { responseCache } from '@/platform/responseCache';
import { settings } from '@/settings';
import { useDelayedFetches } from '@/shared/hooks/useDelayedFetches';
import { useStableStores } from '@/shared/hooks/useStableStores';
import { useTimers } from '@/shared/hooks/useTimers';
import type { ScreenProps } from '@/shared/navigation';
import { Picture } from '@/shared/picture';
import { defineSheet, GUTTER, ifSmall, square, textSize } from '@/shared/styling';
import { Page, Screen, ScreenHeader } from '@/shared/ui';
import { refreshViewer, useRefreshOnReturn } from '../parts/viewer';
import { About } from './About';
import { AccountHeader } from './AccountHeader';
import { AccountToolsGrid } from './AccountToolsGrid';
import { ACCOUNT_STORES, buildAccountState } from './accountState';
import { MainButtons } from './MainButtons';

export default function AccountScreen({ navigation }: ScreenProps<'Account'>) {
  const styles = sheet();
  const { bottom } = useInsets();
  const state = useStableStores(ACCOUNT_STORES, buildAccountState, []);

  // Delays the ticking age and `About`, which has an animated logo, until the screen's opening transition has ended. Both
  // animations stop before the screen closes.
  const [preloadDelay, setPreloadDelay] = useState(false);
  const timers = useTimers();
  // On iOS the flag starts the ticking age and mounts `About`. On other platforms it only mounts
  // `About`, because the ticking also requires `isIos`.
  useEffect(() => {
    timers.after(1100, () => setPreloadDelay(true));
  }, [timers]);
  // Calling navigation.goBack() directly would leave the flag set, so the header is given this
  // function instead.
  const goBack = () => {
    setPreloadDelay(false);
    navigation.goBack();
  };

  useRefreshOnReturn(5000);
  // The cache is cleared at 0, ahead of the requests at 400. Entries marked 'once' are the ones
  // that don't need the state. The other two check it again inside the function, since `when`
  // doesn't narrow its type, and clients are requested only for a coach.
  useDelayedFetches(
    [
      [0, () => responseCache?.clearAll(), 'once'],
      [400, refreshViewer, 'once'],
      [400, () => state && AccountActionCreators.fetchViewerAccounts()],
      [400, () => state?.isCoach && InsightActionCreators.fetchClients(state.viewer.username ?? '')],
    ],
    { when: Boolean(state) },
  );

  // This return has to stay below the hooks: React needs the same hooks in the same order on each
  // render, with or without a state.
  if (!state)
    return (
      <Screen>
        <ScreenHeader />
      </Screen>
    );
  const { viewer, clients, connections, goalsPercent } = state;
  // With `edges="none"` the content handles the insets: AccountHeader pads the top, and the page
  // adds 32 to the bottom one, so an inset of 34 gives 66. The warning needs an address that is
  // not yet verified. Its ternary yields null for an empty address, since React Native fails on a
  // bare string outside a Text.
  return (
    <Screen background="#000" edges="none">
      <Page contentContainerStyle={{ paddingBottom: bottom + 32 }}>
        <AccountHeader viewer={viewer} goalsPercent={goalsPercent} ticking={isIos && preloadDelay} onBack={goBack} />
        <View style={styles.body}>
          {viewer.email && !viewer.verified ? <UnverifiedWarning email={viewer.email} /> : null}
          <MainButtons viewer={viewer} clients={clients} connections={connections} />
          <AccountToolsGrid viewer={viewer} navigate={navigation.navigate} />
          {isIos && (
            <Text style={styles.version}>
              Quorvel App Version {ApiClient.getCurrentVersion()} (Edition {ApiClient.getCurrentIosBuild()})
            </Text>
          )}
          {preloadDelay && <About />}
        </View>
      </Page>
    </Screen>
  );
}

/**
 * The address is a Text nested in the paragraph, so the sentence flows on after it and wraps as
 * one block. The template starts with a space because nothing else separates the two.
 */
function UnverifiedWarning({ email }: { email: string }) {
  const styles = sheet(true);
  return (
    <View role="alert" style={styles.warning}>
      <View style={styles.warningTop}>
        <Picture name="alert.png" style={square(22)} />
        <Text style={styles.warningTitle}>Verify your email address!</Text>
      </View>
      <Text style={styles.warningText}>
        <Text style={styles.email}>{email}</Text>
        {` — Check your email for the verification link! If you don’t see the email, try checking your spam folder searching for emails from ${settings.shortAddress} to continue, and verify it is spelled correctly. If you need help, you can contact us from your support chat or email ${settings.supportEmail}. You will need to use this exact email address or username to log back in later, so make sure you remember it or save it in 1password.`}
      </Text>
    </View>
  );
}

/**
 * `email` takes just the font family of the title style, so the address stands out but keeps the
 * size and line height of the warning text around it.
 */
const sheet = defineSheet(({ colors, text }) => ({
  body: { paddingHorizontal: GUTTER, paddingTop: 8, gap: 24 },
  version: { ...text.caption, textAlign: 'center' },
  warning: { padding: 18, gap: 8, borderRadius: 18, backgroundColor: colors.background },
  warningTop: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  warningTitle: { ...text.heading, flex: 1, fontSize: ifSmall(17, 20) },
  warningText: { ...text.detail, ...ifSmall(textSize(13, 18), textSize(14, 20)) },
  email: { fontFamily: text.title.fontFamily, color: colors.text },
}));
