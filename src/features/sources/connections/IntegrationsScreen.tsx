/*
 * Renders the screen that lists external services as tiles, together with the current steps
 * source. Viewer and accounts are read from two stores through one builder, and the fetch made on
 * opening refreshes those stores, so the tiles follow the stores rather than the result of the
 * fetch. After that fetch a correction may replace the steps source. A press on a tile travels up
 * as the service key, and the screen decides there whether to show an alert or to open another
 * screen.
 */
import { View } from 'react-native';
import { AccountActionCreators } from '@/core/accounts/AccountActionCreators';
import { AccountStore } from '@/core/accounts/AccountStore';
import type { ConnectedAccount } from '@/core/accounts/records';
import { getSizes } from '@/core/screen/ScreenSizes';
import { UserActionCreators } from '@/core/user/UserActionCreators';
import { UserStore } from '@/core/user/UserStore';
import { alert } from '@/platform/alert';
import { analytics } from '@/platform/analytics';
import { RemoteImage } from '@/platform/RemoteImage';
import { settings } from '@/settings';
import { CardLayoutHelpers } from '@/shared/cards';
import { useDelayedFetches } from '@/shared/hooks/useDelayedFetches';
import { useStableStores } from '@/shared/hooks/useStableStores';
import { type ScreenProps, useOnOpened } from '@/shared/navigation';
import { Picture } from '@/shared/picture';
import { defineSheet, fill, iconStyle, ifSmall, useSheet, useTheme } from '@/shared/styling';
import { BackButton, Button, Page, Screen, Touchable, UnscaledText } from '@/shared/ui';
import { StepsSource } from './StepsSource';
import { serviceOf } from './services';

// biome-ignore format: a table
const GROUPS = [
  { lines: [['strava', 'rescuetime']], wide: true },
  { heading: 'FITNESS TRACKERS', lines: [['fitbit', 'garmin', 'google'], ['oura', 'withings']] },
  { heading: 'ADVANCED TRACKING', lines: [['lastfm', 'twitter', '23andme']] },
];

/**
 * Must list the stores that `buildState` reads, because the screen passes both to the same hook.
 */
const STORES = [UserStore, AccountStore];
/**
 * Serves two callers: the screen passes it to the hook, and the correction below calls it directly
 * for a snapshot outside rendering.
 */
const buildState = () => ({ viewer: UserStore.getViewer(), accounts: AccountStore.getViewerAccounts() });

/**
 * Apple Health provides no steps before its first sync. If it is the steps source but has never synced, this sets another
 * source. That it has never synced is certain only from a fresh list of accounts, because a cached list may be older than
 * the sync.
 */
async function fetchAccountsAndCorrectSource() {
  // The stores are read only after this await. A snapshot taken before it could still hold the
  // cached accounts.
  const listed = await AccountActionCreators.fetchViewerAccounts();
  const { viewer, accounts } = buildState();
  // Goes on only with a truthy fetch result, 'healthkit' as the steps service and no `apple`
  // account. With 'fitbit' as the source, or with `apple` present, it ends here and makes no
  // second request.
  if (!listed || viewer?.stepsService !== 'healthkit' || accounts?.apple) return;
  // If the user has chosen another source on another device, that choice must stay.
  const account = await UserActionCreators.requestAccount();
  // Checks the source again, this time in the account just requested instead of the store. If the
  // request fails, nothing is written and the source stays as it was.
  if (account.ok && account.value.stepsService === 'healthkit') UserActionCreators.setStepsService('google');
}

/** Which services feed the account, and which of them need attention. */
export default function IntegrationsScreen({ navigation, from }: ScreenProps<'Integrations'>) {
  // The screen calls the sheet with a fixed argument, while `ServiceTile` gets its styles from the
  // same sheet through `useSheet`.
  const styles = sheet(false);
  // Both values can be missing at first, hence the optional chaining below. The groups wait for
  // `viewer`, but not for `accounts`: until those arrive, tiles show without a mark.
  const { viewer, accounts } = useStableStores(STORES, buildState, []);

  useDelayedFetches([[0, fetchAccountsAndCorrectSource]]);
  useOnOpened(() => analytics.logEvent('Integrations', { from }));

  // Receives the key from `GROUPS`, not the label. 'google' stays on this screen with an alert,
  // '23andme' opens its own screen, and another key such as 'fitbit' becomes the parameter of the
  // 'Service' screen. A service added to `GROUPS` takes that last route unless it gets a branch
  // here.
  function handleIntegrationPress(service: string) {
    if (service === 'google')
      alert(
        'Google Fit can be connected from the website',
        'Google Fit can be used to sync your daily steps if you do not have a Fitbit or Garmin, using only your phone!',
      );
    else if (service === '23andme') navigation.push('DNA', { from: 'integrations' });
    else navigation.push('Service', { service });
  }

  // Headings double as React keys, with '' for a group that has none, so at most one group may
  // lack a heading. Lines are keyed by their first service, which must therefore differ within a
  // group. The email warning compares with `false` strictly, so a missing viewer or an undefined
  // `verified` does not show it.
  return (
    <Screen background="#000">
      {viewer?.blurredBackground ? (
        <RemoteImage source={{ uri: viewer.blurredBackground }} blurRadius={12} style={styles.cover} />
      ) : null}
      <Page padded contentContainerStyle={styles.page}>
        <View style={styles.header}>
          <UnscaledText role="heading" style={styles.title}>
            CONNECTIONS
          </UnscaledText>
          <BackButton style={styles.back} />
        </View>
        <StepsSource source={viewer?.stepsService} hasApple={Boolean(accounts?.apple)} />
        <View style={styles.intro}>
          <UnscaledText role="heading" style={styles.title}>
            OTHER APPS & DEVICES
          </UnscaledText>
          <UnscaledText style={styles.paragraph}>
            Connect more services to automatically load data into the app to see your full history.
          </UnscaledText>
        </View>
        {viewer &&
          GROUPS.map(({ heading = '', lines, wide }) => (
            <View key={heading} style={styles.group}>
              {heading && !shortPhone ? <UnscaledText style={styles.heading}>{heading}</UnscaledText> : null}
              {lines.map((keys) => (
                <View key={keys[0]} style={styles.tiles}>
                  {keys.map((key) => (
                    <ServiceTile
                      key={key}
                      service={key}
                      account={accounts?.[key]}
                      wide={wide}
                      onPress={handleIntegrationPress}
                    />
                  ))}
                </View>
              ))}
            </View>
          ))}
        {viewer?.verified === false && (
          <UnscaledText style={styles.warning}>
            Please verify your account email ({viewer.email}) from the link we emailed to make sure your account is
            properly set up. If you still can’t verify it, please contact us at {settings.supportEmail}
          </UnscaledText>
        )}
        {from === 'welcome' && <Button label="Continue" onPress={() => navigation.goBack()} style={styles.continue} />}
      </Page>
    </Screen>
  );
}

/**
 * Indexed by account state. `color` is a key into the theme's colors, not a color value, and `as
 * const` keeps it a literal type so that `colors[mark.color]` can be checked. `said` puts the
 * state into the tile's label, since the picture alone carries no text.
 */
const MARKS = {
  valid: { picture: 'controls/check.png', color: 'good', said: 'connected' },
  invalid: { picture: 'controls/alert.png', color: 'poor', said: 'expired' },
} as const;

interface TileProps {
  service: string;
  /**
   * Undefined both while the accounts are still missing and when the viewer has no account for
   * this service. The tile looks the same in both cases.
   */
  account: ConnectedAccount | undefined;
  /**
   * Left out for groups of ordinary tiles. It changes the tile's width and the size of the name,
   * and is passed on to the icon.
   */
  wide?: boolean;
  onPress: (service: string) => void;
}

/**
 * One service with its icon, name and state mark. It holds no state of its own and reports a press
 * with its service key, so one handler can serve the whole screen.
 */
function ServiceTile({ service, account, wide, onPress }: TileProps) {
  const styles = useSheet(sheet);
  const { colors } = useTheme();
  // Without a label of its own, a service is shown under its key.
  const { label = service, teaser, strength } = serviceOf(service);
  const state = account?.state;
  // A missing account or a state other than these two gives no mark, and the tile's label is then
  // the plain name.
  const mark = state === 'valid' || state === 'invalid' ? MARKS[state] : undefined;
  // A `strength` takes precedence over the account when the icon is drawn: 'always full' passes
  // true even without an account, another value passes false even with one. Only without a
  // `strength` does the account decide. The empty second `markRoom` balances the first, so the
  // name stays centered whether or not there is a mark.
  return (
    <Touchable
      label={mark ? `${label}, ${mark.said}` : label}
      onPress={() => onPress(service)}
      style={[styles.tile, wide && styles.wide]}
    >
      {CardLayoutHelpers.renderIcon(service, wide, strength ? strength === 'always full' : Boolean(account))}
      <View style={styles.nameLine}>
        <View style={styles.markRoom}>
          {mark && <Picture name={mark.picture} style={iconStyle(13, colors[mark.color])} />}
        </View>
        <UnscaledText style={[styles.name, !wide && styles.smallName]}>{label}</UnscaledText>
        <View style={styles.markRoom} />
      </View>
      {teaser ? <UnscaledText style={styles.teaser}>{teaser}</UnscaledText> : null}
    </Touchable>
  );
}

/**
 * Read once when the module loads, so a later change of screen size does not bring the group
 * headings back or hide them.
 */
const { shortPhone } = getSizes();

/**
 * `back` is positioned absolutely so that the title centers on the full header width. `wide` comes
 * after `tile` in the style array and so replaces its 25% width. Three ordinary tiles take 75% of
 * a line, and `justifyContent` centers them. The negative margin of `teaser` lets its text run 10
 * beyond the tile on each side.
 */
const sheet = defineSheet(({ colors, text }) => ({
  cover: { ...fill, opacity: 0.25 },
  page: { gap: 12 },
  header: { height: 48, justifyContent: 'center' },
  back: { position: 'absolute', left: 0 },
  title: { ...text.label, fontSize: 16, letterSpacing: 2.5, textAlign: 'center' },
  intro: { gap: 6, marginTop: 14, marginBottom: 4 },
  paragraph: { ...text.detail, paddingHorizontal: 16, textAlign: 'center' },
  group: { paddingVertical: 8, borderRadius: 18, backgroundColor: colors.card },
  heading: { ...text.overline, marginVertical: 6, textAlign: 'center' },
  tiles: { flexDirection: 'row', justifyContent: 'center' },
  tile: { width: '25%', alignItems: 'center', paddingVertical: 8 },
  wide: { width: '33.33%', marginHorizontal: 12 },
  nameLine: { flexDirection: 'row', alignItems: 'center', marginTop: 7 },
  markRoom: { width: 16 },
  name: { ...text.label, flexShrink: 0, fontSize: ifSmall(15, 17) },
  smallName: { fontSize: ifSmall(12, 14), lineHeight: 18 },
  teaser: { ...text.caption, marginHorizontal: -10, fontSize: 12, textAlign: 'center', color: colors.textMuted },
  warning: {
    ...text.detail,
    padding: 16,
    borderRadius: 18,
    overflow: 'hidden',
    color: '#fff',
    backgroundColor: '#cf1c22',
  },
  continue: { marginTop: 4, backgroundColor: '#39cc17' },
}));
