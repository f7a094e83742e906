/*
 * Lists the main destinations of the account hub as rows in one section, followed by a pair of
 * small buttons for chat and feedback. MainButtons chooses the texts, destination and graphic of
 * each row, and MainButton lays them out around a square of 52 points that holds one picture or a
 * small mosaic. The clients and connection counts arrive from the account state through
 * AccountScreen, and this code only decides how to present them. Neither button component
 * navigates by itself; both call the handler they are given.
 */
import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import type { CoachClient } from '@/core/insights/records';
import type { Viewer } from '@/core/user/records';
import type { PictureName } from '@/pictures';
import { type AppIconKey, appIconAddress } from '@/platform/appIcon';
import { RemoteImage } from '@/platform/RemoteImage';
import { settings } from '@/settings';
import { Avatar } from '@/shared/image';
import { useNavigation } from '@/shared/navigation';
import { Picture } from '@/shared/picture';
import {
  centred,
  circle,
  defineSheet,
  iconStyle,
  ifSmall,
  square,
  textSize,
  useSheet,
  useTheme,
} from '@/shared/styling';
import { Section, Touchable } from '@/shared/ui';
import type { ServiceConnections } from './accountState';

/**
 * Nine logos fill the square exactly: three of 16 points and two gaps of 2 make 52 in each
 * direction. A tenth would wrap into a fourth row and stick out. The service names must equal
 * those in `connected`, because a name that isn't found there leaves its logo faded.
 */
const LOGOS: [service: string, logo: PictureName][] = [
  ['strava', 'logos/strava.png'],
  ['fitbit', 'logos/fitbit.png'],
  ['lastfm', 'logos/lastfm.jpg'],
  ['oura', 'logos/oura.jpg'],
  ['apple', 'logos/apple.png'],
  ['places', 'logos/places.jpg'],
  ['instagram', 'logos/instagram.jpg'],
  ['rescuetime', 'logos/rescuetime.png'],
  ['withings', 'logos/withings.png'],
];

/**
 * Four icons make a mosaic of two by two: 25 + 2 + 25 = 52 points, the full width of the graphic.
 */
const SAMPLE_ICONS: AppIconKey[] = ['Blue', 'Rainbow', 'Orange', 'Pink'];

/**
 * Keyed by the slug of the viewer's theme. Other slugs, and a viewer without a theme, get
 * 'preview-zero.jpg' at the lookup.
 */
const THEME_PREVIEWS = new Map<string | undefined, string>([
  ['helix', 'preview-helix2.jpg'],
  ['satellite', 'preview-satellite.jpg'],
  ['seven', 'preview-seven.jpg'],
]);

/**
 * Shared by the routes here that are told only where the visit came from. The coaching chat builds
 * its own parameters because it also needs the owner's id.
 */
const FROM = { from: 'account' };

interface Props {
  viewer: Viewer;
  /**
   * An empty list removes the clients row altogether.
   */
  clients: CoachClient[];
  connections: ServiceConnections;
}

export function MainButtons({ viewer, clients, connections: { connected, invalidCount, syncingCount } }: Props) {
  const styles = useSheet(sheet);
  const { navigate } = useNavigation();
  const preview = THEME_PREVIEWS.get(viewer.theme?.slug) ?? 'preview-zero.jpg';
  // Stays undefined at 0, so the row has no second line. Invalid connections take priority over
  // it: with one invalid and three syncing, the row reads 'Needs Attention', not '3 services
  // syncing'.
  const syncing = syncingCount > 0 ? `${syncingCount} services syncing` : undefined;

  // The clients row counts the whole list but pictures at most nine: 24 clients give 'Your 24
  // Clients' and nine avatars, which fill the square as the logos do. Remote images have an empty
  // `alt` because the row's own label already describes it. The theme preview's path follows
  // `mediaHost` directly, so that setting has to end with a slash. The non-breaking spaces in some
  // subtitles keep the last words together when the line wraps.
  return (
    <View style={styles.buttons}>
      <Section>
        {clients.length > 0 && (
          <MainButton
            title={`Your ${clients.length} Clients`}
            subtitle="Quorvel Messages"
            onPress={() => navigate('Clients', FROM)}
          >
            {clients.slice(0, 9).map(({ id, photoUrl }) => (
              <Avatar key={id} uri={photoUrl} size={16} />
            ))}
          </MainButton>
        )}
        <MainButton
          title="Customization"
          subtitle={'Personalize your app\u00a0experience'}
          onPress={() => navigate('Customize', FROM)}
        >
          {SAMPLE_ICONS.map((key) => (
            <RemoteImage key={key} alt="" source={{ uri: appIconAddress(key) }} style={styles.quarter} />
          ))}
        </MainButton>
        <MainButton
          title="Your Settings"
          subtitle={`Your username is ${viewer.username ?? ''}`}
          onPress={() => navigate('Settings')}
        >
          <RemoteImage alt="" source={{ uri: `${settings.mediaHost}images/themes/${preview}` }} style={styles.whole} />
        </MainButton>
        <MainButton
          title="Connect other apps"
          subtitle={invalidCount > 0 ? 'Needs Attention' : syncing}
          warns={invalidCount > 0}
          onPress={() => navigate('Integrations', FROM)}
        >
          {LOGOS.map(([service, logo]) => (
            <Picture key={service} name={logo} style={[styles.ninth, !connected.includes(service) && styles.faded]} />
          ))}
        </MainButton>
        <MainButton
          title="Your Vuvid"
          subtitle={'Keep your private data hidden\u00a0from\u00a0everyone'}
          onPress={() => navigate('Vuvid', FROM)}
        >
          <Picture name="account/lock.jpg" style={styles.whole} />
        </MainButton>
        <MainButton title="Time Machine" subtitle="See all your older history" onPress={() => navigate('TimeMachine')}>
          <Picture name="account/time_machine.jpg" style={styles.whole} />
        </MainButton>
        <MainButton
          title="Notifications"
          subtitle="Choose which notifications to get"
          onPress={() => navigate('NotificationSettings', FROM)}
        >
          <Picture name="logo.png" style={[styles.whole, styles.outlined]} />
          <View style={styles.bubble}>
            <Text allowFontScaling={false} style={styles.bubbleText}>
              1
            </Text>
          </View>
        </MainButton>
      </Section>
      <View style={styles.pair}>
        <SmallButton
          label="Coaching Chat"
          icon="icons/icon_chat.png"
          onPress={() => navigate('XFeed', { from: 'Account', ownerId: viewer.id })}
        />
        <SmallButton label="Send Feedback" icon="account/mail.png" onPress={() => navigate('Feedback', FROM)} />
      </View>
    </View>
  );
}

interface MainProps {
  title: string;
  /**
   * Also passed to the Touchable as its value, next to the title as its label. When it is missing
   * or empty, the status line is left out and the title stands alone.
   */
  subtitle?: string;
  /**
   * Affects just the status line, by adding an icon and changing the colour, so it has no visible
   * effect without a subtitle. The one row that sets it always has a subtitle when it warns.
   */
  warns?: boolean;
  onPress: () => void;
  /** The graphic of the button: one picture, or several in the same square. */
  children: ReactNode;
}

/**
 * The graphic has a fixed size and the texts take the remaining width, so titles start at the same
 * position in each row and the arrow stays at the right edge, even when a long subtitle wraps.
 */
function MainButton({ title, subtitle, warns, onPress, children }: MainProps) {
  const styles = useSheet(sheet);
  const { colors } = useTheme();
  return (
    <Touchable label={title} value={subtitle} underlay={colors.pressed} onPress={onPress} style={styles.row}>
      <View style={styles.graphic}>{children}</View>
      <View style={styles.texts}>
        <Text style={styles.title}>{title}</Text>
        {subtitle ? (
          <View style={styles.status}>
            {warns && <Picture name="alert.png" style={iconStyle(15, colors.fair)} />}
            <Text style={[styles.subtitle, warns && { color: colors.fair }]}>{subtitle}</Text>
          </View>
        ) : null}
      </View>
      <Picture name="arrows/arrow_right.png" style={iconStyle(18, colors.textQuiet)} />
    </Touchable>
  );
}

/**
 * Its style has `flex: 1`, so the two buttons of the pair share the width equally whatever the
 * length of their labels.
 */
function SmallButton({ label, icon, onPress }: { label: string; icon: PictureName; onPress: () => void }) {
  const styles = useSheet(sheet);
  return (
    <Touchable label={label} onPress={onPress} style={styles.small}>
      <Picture name={icon} style={styles.smallIcon} />
      <Text style={styles.smallLabel}>{label}</Text>
    </Touchable>
  );
}

/**
 * `graphic` wraps its children with a gap of 2, which the sizes of `quarter` and `ninth` are
 * matched to: changing the gap or the 52 points means recalculating both. `bubble` is positioned
 * absolutely, so it doesn't take part in the wrapping or push the logo aside; its offsets of -6
 * place it over the top right corner. `subtitle` can shrink, so a long one wraps beside the alert
 * icon instead of running out of the row.
 */
const sheet = defineSheet(({ colors, text }) => ({
  buttons: { gap: 10 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 14, padding: 14 },
  graphic: { ...centred, ...square(52), flexDirection: 'row', flexWrap: 'wrap', alignContent: 'center', gap: 2 },
  whole: { ...square(52), borderRadius: 12 },
  outlined: { borderWidth: 1, borderColor: colors.hairline },
  quarter: { ...square(25), borderRadius: 6 },
  ninth: { ...square(16), borderRadius: 4 },
  faded: { opacity: 0.6 },
  bubble: { ...centred, ...circle(20), position: 'absolute', top: -6, right: -6, backgroundColor: '#ff3b30' },
  bubbleText: { ...text.label, ...textSize(13, 16) },
  texts: { flex: 1, gap: 1 },
  title: { ...text.heading, fontSize: ifSmall(17, 19) },
  status: { flexDirection: 'row', alignItems: 'center', gap: 5 },
  subtitle: { ...text.detail, ...textSize(14, 19), flexShrink: 1 },
  pair: { flexDirection: 'row', gap: 10 },
  small: { ...centred, flex: 1, gap: 6, paddingVertical: 16, borderRadius: 18, backgroundColor: colors.card },
  smallIcon: iconStyle(26, colors.selected),
  smallLabel: { ...text.label, fontSize: 16 },
}));
