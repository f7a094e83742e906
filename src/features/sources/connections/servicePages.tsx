/*
 * Lays out the full-screen pages for a single service: a description with an action, a longer dark
 * page for RescueTime, and the website on which a service is connected. The caller decides which
 * page to show and passes in the action and the address, so nothing here knows the account's
 * state. The title bar and the header are shared between the pages, and texts and logos are looked
 * up by the service's key. Only the website page has state of its own, which follows the loading
 * of the web view.
 */
import { type ReactNode, useState } from 'react';
import { Text, View } from 'react-native';
import { getSizes } from '@/core/screen/ScreenSizes';
import { TextUtils } from '@/core/text/TextUtils';
import { RemoteImage } from '@/platform/RemoteImage';
import { WebView } from '@/platform/webview';
import { settings } from '@/settings';
import { Picture } from '@/shared/picture';
import { circle, defineSheet, dropShadow, fill, GUTTER, ifSmall, square, useSheet } from '@/shared/styling';
import { BackButton, LoadFailure, Page, Screen, Spinner } from '@/shared/ui';
import { logoOf, SAMSUNG_HEALTH, serviceOf } from './services';

/**
 * These paragraphs take the place of the service's description when its connection has expired.
 * Each text also serves as its React key, so no two may be equal.
 */
const EXPIRED = [
  'The connection expired & needs to be authorized again to continue syncing. This can normally happen after a few\u00a0months, if you changed your password, or if they are having technical difficulties.',
  'It should just take a few seconds to\u00a0fix. If you continue having issues, please try on the website or contact support for assistance.',
];

/**
 * The bar lies over the scrolling story instead of taking space from it. The story therefore ends
 * with a padding of 120, which leaves 32 free above the bar's 88. A higher bar needs a larger
 * padding there.
 */
export const BAR_HEIGHT = 88;

/**
 * The file names are appended to the media host's folder and are also the React keys, so each may
 * occur only once.
 */
const EXAMPLES = ['daycard_computer.jpg', 'weekcard_mindmap.jpg', 'daycard_comp2.jpg', 'helix_2.jpg'];

/**
 * The back button is positioned absolutely and takes no space in the row. The side padding of 68
 * keeps a long title from running under it, and the equal padding on the right keeps the title
 * centred.
 */
function TitleBar({ service }: { service: string }) {
  const styles = useSheet(sheet);
  return (
    <View style={styles.titleBar}>
      <Text numberOfLines={1} style={styles.title}>
        {service.toUpperCase()}
      </Text>
      <BackButton style={styles.back} />
    </View>
  );
}

/**
 * A service without a known logo gets only its name.
 */
function Header({ service, name }: { service: string; name: string }) {
  const styles = useSheet(sheet);
  const logo = logoOf(service);
  // Samsung Health's logo is shown as a rounded square without a shadow, the others as circles.
  // The shadow sits on a wrapper of the same size, with a background of its own.
  const round = service !== SAMSUNG_HEALTH;
  return (
    <View style={styles.header}>
      {logo && (
        <View style={round && styles.shadow}>
          <Picture name={logo} style={round ? circle(80) : styles.squareLogo} />
        </View>
      )}
      <Text role="heading" style={styles.name}>
        {name}
      </Text>
    </View>
  );
}

/**
 * The action comes from the caller as a finished element, so this page needs no knowledge of how a
 * service is connected.
 */
export function ConnectPage({ service, expired, action }: { service: string; expired: boolean; action: ReactNode }) {
  // The page chooses the light styles itself, in step with `light` on the Screen that it renders;
  // the two must change together. The title bar and the header use `useSheet` instead, which lets
  // the header appear on the light and the dark page alike.
  const styles = sheet(true);
  // The description has a fallback for unknown services, but the note may be missing. An expired
  // connection replaces the description and keeps the note.
  const { description, note } = serviceOf(service);
  return (
    <Screen light background="#fff">
      <TitleBar service={service} />
      <Page contentContainerStyle={styles.centred}>
        <Header service={service} name={TextUtils.titleCase(service)} />
        {(expired ? EXPIRED : [description]).map((paragraph) => (
          <Text key={paragraph} style={styles.paragraph}>
            {paragraph}
          </Text>
        ))}
        {note ? <Text style={styles.note}>{note}</Text> : null}
        <View style={styles.action}>{action}</View>
      </Page>
    </Screen>
  );
}

/**
 * The bar and the back button come after the scrolling page, so they are drawn over it and stay in
 * place while the examples move beneath them.
 */
export function RescueTimePage({ action }: { action: ReactNode }) {
  const styles = sheet(false);
  return (
    <Screen light={false} background="#16171a">
      <Page tabIndex={0} contentContainerStyle={styles.story}>
        <Header service="rescuetime" name="RescueTime" />
        <Text style={styles.subtitle}>Automatically track what you do on your{'\u00a0'}computer, with RescueTime.</Text>
        <Text style={styles.paragraph}>
          Install the free RescueTime tracker on your laptop to automatically see your activity in Quorvel!
        </Text>
        <Text style={styles.paragraph}>Here's an example of what you will see for each day...</Text>
        {EXAMPLES.map((file) => (
          <RemoteImage
            key={file}
            source={{ uri: `${settings.mediaHost}images/tarrow/screenshots/cards/${file}` }}
            style={styles.example}
          />
        ))}
      </Page>
      <View style={styles.bar}>{action}</View>
      <BackButton style={styles.back} />
    </Screen>
  );
}

interface WebsiteProps {
  service: string;
  /**
   * This URL signs the user in by itself. A header would do so, too, but the external service's pages would also get it.
   */
  address: string;
  /**
   * Called on every change of the navigation state, so the same address can arrive more than once,
   * for example when its loading begins and when it ends. The receiver has to cope with repeats.
   */
  onPage: (address: string) => void;
}

export function WebsitePage({ service, address, onPage }: WebsiteProps) {
  const styles = sheet(true);
  // A load leads from "loading" to "shown", an error to "failed". The failure view replaces the
  // web view, so trying again mounts a new one, which starts from `address` and not from the page
  // that failed. Going on to a further page doesn't bring back the spinner, because nothing sets
  // "loading" then.
  const [page, setPage] = useState<'loading' | 'shown' | 'failed'>('loading');
  return (
    <Screen light background="#fff">
      <TitleBar service={service} />
      {page === 'failed' ? (
        <LoadFailure refetch={() => setPage('loading')} />
      ) : (
        <View style={styles.website}>
          <WebView
            source={{ uri: address }}
            style={styles.website}
            onLoad={() => setPage('shown')}
            onError={() => setPage('failed')}
            onNavigationStateChange={({ url }) => onPage(url)}
          />
          {page === 'loading' && <Spinner size="large" color="#999" style={fill} />}
        </View>
      )}
    </Screen>
  );
}

/**
 * Used for the story's padding and for the width of its pictures, which must agree. On a window
 * 375 wide, a side of 12 gives pictures of 351, and one of 32 gives 311.
 */
const side = ifSmall(12, 32);

const sheet = defineSheet(({ colors, text }) => ({
  titleBar: { height: 64, justifyContent: 'center', paddingHorizontal: 68 },
  title: { ...text.label, fontSize: 15, letterSpacing: 2.5, textAlign: 'center', color: colors.textMuted },
  back: { position: 'absolute', top: 12, left: GUTTER },
  centred: { justifyContent: 'center', gap: 14, paddingHorizontal: ifSmall(20, 32), paddingBottom: ifSmall(20, 64) },
  header: { alignItems: 'center', gap: ifSmall(10, 18) },
  shadow: { ...circle(80), ...dropShadow(0.25, 8, 16), backgroundColor: colors.background },
  squareLogo: { ...square(80), borderRadius: 18 },
  name: { ...text.title, textAlign: 'center' },
  subtitle: { ...text.heading, textAlign: 'center' },
  paragraph: {
    ...text.body,
    fontSize: ifSmall(14, 16),
    lineHeight: ifSmall(19, 23),
    textAlign: 'center',
    color: colors.textMuted,
  },
  note: {
    ...text.caption,
    padding: 14,
    borderRadius: 14,
    overflow: 'hidden',
    textAlign: 'center',
    color: colors.textMuted,
    backgroundColor: colors.card,
  },
  action: { marginTop: ifSmall(2, 14) },
  story: { alignItems: 'center', gap: 16, paddingHorizontal: side, paddingTop: 44, paddingBottom: 120 },
  example: { ...square(getSizes().windowWidth - 2 * side), borderRadius: 12 },
  bar: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    height: BAR_HEIGHT,
    justifyContent: 'center',
    paddingHorizontal: GUTTER,
    backgroundColor: 'rgba(12,13,15,0.985)',
  },
  website: { flex: 1 },
}));
