/*
 * Shows one external service and the button that fits its connection state. That state is derived
 * from the account store, so connecting never sets it directly: the user goes through the website,
 * the accounts are fetched again, and the store's change redraws the button. A fetch can follow
 * the screen's opening, a return to the app, a device event or the end of the flow in the web
 * view.
 */
import { useEffect, useState } from 'react';
import { AccountActionCreators } from '@/core/accounts/AccountActionCreators';
import { AccountStore } from '@/core/accounts/AccountStore';
import { analytics } from '@/platform/analytics';
import { onAccountConnected } from '@/platform/deviceEvents';
import { openWebPage } from '@/platform/openWebPage';
import { isIos } from '@/platform/os';
import { settings } from '@/settings';
import { useDelayedFetches } from '@/shared/hooks/useDelayedFetches';
import { useStableStores } from '@/shared/hooks/useStableStores';
import { type ScreenProps, useNavigation, useOnOpened } from '@/shared/navigation';
import { bold, defineSheet, GUTTER, ifSmall, useSheet } from '@/shared/styling';
import { colors as palette } from '@/shared/theme';
import { Button, Spinner } from '@/shared/ui';
import { connectFlow } from './connectFlow';
import { SamsungArea } from './SamsungArea';
import { BAR_HEIGHT, ConnectPage, RescueTimePage, WebsitePage } from './servicePages';
import { accountOf, SAMSUNG_HEALTH } from './services';
import { useReturnToApp } from './useReturnToApp';

const STORES = [AccountStore];

/**
 * 'unknown' means that the accounts are not there yet, which must not be mistaken for
 * 'unconnected', or a connect button would show too early.
 */
type Standing = 'unknown' | 'unconnected' | 'connected' | 'expired';

/**
 * Only the state 'invalid' counts as expired. An account in another state, or without one, counts
 * as connected.
 */
function standingOf(service: string): Standing {
  const accounts = AccountStore.getViewerAccounts();
  if (!accounts) return 'unknown';
  const account = accountOf(accounts, service);
  if (!account) return 'unconnected';
  return account.state === 'invalid' ? 'expired' : 'connected';
}

/**
 * Defined outside the component, so its identity is constant and the effect below can leave it out
 * of its dependencies.
 */
const handleRefresh = () => void AccountActionCreators.fetchViewerAccounts();

/** The page of an external service: what it provides, whether it is connected, and the button that connects it. */
export default function ServiceScreen({ service }: ScreenProps<'Service'>) {
  // `service` is a dependency because the callback reads it.
  const standing = useStableStores(STORES, () => standingOf(service), [service]);
  const [inWebView, setInWebView] = useState(false);
  const flow = connectFlow(service, 'app');

  useReturnToApp(useDelayedFetches([[0, handleRefresh]]));
  // Whatever `onAccountConnected` returns becomes the effect's cleanup, so the arrow must keep
  // returning it.
  useEffect(() => onAccountConnected(handleRefresh), []);
  useOnOpened(() => analytics.logEvent('Integration', { service }));

  // On iOS `inWebView` stays false, so the end of the flow is noticed by the refreshes above and
  // not by `handlePage`.
  const handleConnect = () => (isIos ? openWebPage(flow.start) : setInWebView(true));

  // Called with page addresses from the web view. Those before the end of the flow are ignored.
  // The last one brings back the service page and fetches the accounts that its button depends on.
  function handlePage(address: string) {
    if (!flow.isOver(address)) return;
    setInWebView(false);
    handleRefresh();
  }

  if (inWebView) return <WebsitePage service={service} address={flow.start} onPage={handlePage} />;
  const action = <Action service={service} standing={standing} onConnect={handleConnect} />;
  if (service === 'rescuetime') return <RescueTimePage action={action} />;
  return <ConnectPage service={service} expired={standing === 'expired'} action={action} />;
}

/**
 * The order of the checks matters: an expired account is handled before the Samsung and connected
 * cases, and what reaches the last line can only be 'unconnected'.
 */
function Action({ service, standing, onConnect }: { service: string; standing: Standing; onConnect: () => void }) {
  const styles = useSheet(sheet);
  const navigation = useNavigation();
  const name = service.toUpperCase();
  const reconnect = { style: styles.reconnect, textStyle: styles.text };
  if (standing === 'unknown') return <Spinner color="#999" style={styles.waiting} />;
  // Google Fit gets an article instead of the connect flow, so this check must precede the general
  // one for expired accounts.
  if (standing === 'expired' && service === 'google')
    return (
      <Button
        label="HOW TO RECONNECT GOOGLE FIT"
        onPress={() => openWebPage(settings.googleFitArticle)}
        {...reconnect}
      />
    );
  if (standing === 'expired') return <Button label={`RECONNECT ${name}`} onPress={onConnect} {...reconnect} />;
  // Comes before the connected case because `SamsungArea` has a step of its own for a connection
  // that already works, where permissions can be changed.
  if (service === SAMSUNG_HEALTH) return <SamsungArea />;
  if (standing === 'connected')
    return (
      <Button
        label="CONNECTED"
        icon="controls/check.png"
        onPress={() => navigation.goBack()}
        style={styles.connected}
        textStyle={[styles.text, styles.connectedText]}
      />
    );
  return <Button label={`CONNECT ${name}`} onPress={onConnect} style={styles.connect} textStyle={styles.connectText} />;
}

/**
 * The negative margin cancels the page's `GUTTER` on both sides, so the dark button reaches the
 * edges. `connectedText` follows `text` in the button's style array and so overrides its color.
 */
const sheet = defineSheet(({ light, pick }) => ({
  waiting: { height: 50 },
  text: { fontSize: ifSmall(13, 15), letterSpacing: ifSmall(0.5, 1), color: palette.onSelected },
  // Only `RescueTimePage` is dark. Its button fills the bar at the bottom.
  connect: light
    ? { backgroundColor: '#2f8cb9' }
    : { height: BAR_HEIGHT, marginHorizontal: -GUTTER, borderRadius: 0, backgroundColor: '#0098df' },
  connectText: { fontFamily: bold, fontSize: ifSmall(17, 19), letterSpacing: 0.5, color: '#fff' },
  reconnect: { backgroundColor: '#daa421' },
  connected: {
    borderWidth: 2,
    borderColor: pick('#47ae44', '#6bdf68'),
    backgroundColor: pick('rgba(0,0,0,0.4)', '#fff'),
  },
  connectedText: { color: '#47ae44' },
}));
