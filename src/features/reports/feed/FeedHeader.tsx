/*
 * Draws the dark panel on top of the feed: the ring of figures, two corner buttons and at most one
 * overlay in the middle. Unread chats win over both alert panels, and the notice about blocked
 * notifications wins over the health alert. Taps lead out through `actions.navigate`, a dialog or
 * the parent's permission callback, while closing a panel only sets a flag kept here. The two
 * small components below hold no state and leave each decision to `FeedHeader`.
 */
import { memo, useState } from 'react';
import { Text, View } from 'react-native';
import type { LatestStats } from '@/core/feed/records';
import type { HealthScoreAlert } from '@/core/insights/records';
import { getSizes } from '@/core/screen/ScreenSizes';
import type { Viewer } from '@/core/user/records';
import { alert } from '@/platform/alert';
import { useInsets } from '@/platform/insets';
import type { NotificationPermission } from '@/platform/notifications';
import { Picture } from '@/shared/picture';
import {
  bold,
  circle,
  defineSheet,
  fill,
  iconStyle,
  ifSmall,
  regular,
  square,
  system,
  ThemeProvider,
  textStyle,
  useTheme,
} from '@/shared/styling';
import { SlantedHeader } from '@/shared/tabFrame';
import { Button, Touchable } from '@/shared/ui';
import { MenuButton } from '../MenuButton';
import { BodyStatsRing } from './BodyStatsRing';
import type { FeedActions } from './useFeedActions';

/**
 * Sets the least distance of the corner buttons from the top. With a top inset of 47 and `ipx`
 * set, the plus sits at max(35, 32) = 35 and the menu at max(38, 35) = 38. With no inset and `ipx`
 * unset, both sit at 16.
 */
const { ipx } = getSizes();

interface Props {
  viewer: Viewer;
  /** Undefined until the figures have arrived. */
  latestStats?: LatestStats;
  unreadChats: number;
  /**
   * An object without a `title` means that there is nothing to warn about, and no alert panel is
   * drawn.
   */
  warning: HealthScoreAlert;
  /** Undefined if it was not checked. */
  permission?: NotificationPermission;
  /**
   * Runs on "Turn on". The press itself does not hide the notice, which stays until `permission`
   * is no longer 'denied' or the user closes it.
   */
  handleNotificationsPermissionPress: () => void;
  /**
   * Compared by identity, like the other props, because the component is wrapped in `memo`. A new
   * object on each render of the parent would draw the whole header again.
   */
  actions: FeedActions;
}

/** The dark panel with the day's figures. A notice of unread messages, or else a single alert, covers its middle. */
export const FeedHeader = memo(function FeedHeader(props: Props) {
  const { viewer, latestStats, unreadChats, warning, permission, actions } = props;
  const { navigate } = actions;
  const styles = sheet();
  // Read outside the dark `ThemeProvider` below, so this is the theme of the page. `SlantedHeader`
  // gets it, while the content inside is dark in either theme.
  const { light } = useTheme();
  const { top } = useInsets();
  // Both flags live only as long as the mounted header, so a closed panel can show again after a
  // remount.
  const [alertHidden, setAlertHidden] = useState(false);
  const [notificationAlertHidden, setNotificationAlertHidden] = useState(false);
  // An unknown age counts as 7 days, which is not below 7, so only users known to be in days 0 to
  // 6 get the brighter plus and menu.
  const newcomer = (viewer.daysSinceSignup ?? 7) < 7;
  const unread = unreadChats > 0;
  // Only 'denied' counts; an unchecked permission gives no notice. Closing the notice makes this
  // false, which lets a waiting health alert take its place.
  const lacksNotifications = permission === 'denied' && !notificationAlertHidden;
  const { title, details, recommendation } = warning;
  return (
    <SlantedHeader light={light}>
      <ThemeProvider light={false}>
        <Picture name="gradients/gradient_top.png" tint="#123a63" style={fill} />
        <BodyStatsRing viewer={viewer} stats={latestStats} withBody={!unread} actions={actions} />
        {unread && (
          <UnreadButton count={unreadChats} onPress={() => navigate('XFeed', { from: 'header', ownerId: viewer.id })} />
        )}
        {!unread && title && !alertHidden && !lacksNotifications ? (
          <AlertPanel
            title={title.toUpperCase()}
            text={details}
            button="Details"
            onPress={() => alert(title, recommendation)}
            onClose={() => setAlertHidden(true)}
          />
        ) : null}
        {!unread && lacksNotifications && (
          <AlertPanel
            title="NOTIFICATIONS MISSING"
            text={'Enable notifications for important\u00a0alerts & reports'}
            button="Turn on"
            onPress={props.handleNotificationsPermissionPress}
            onClose={() => setNotificationAlertHidden(true)}
          />
        )}
        <Touchable
          label="Add"
          onPress={() => navigate('Add', { from: 'feed' })}
          style={[styles.add, { top: Math.max(top - 12, ipx ? 32 : 16) }]}
        >
          <Text allowFontScaling={false} style={[styles.plus, newcomer && styles.plusBright]}>
            +
          </Text>
        </Touchable>
        <MenuButton
          bright={newcomer}
          onPress={() => navigate('Account', { from: 'feed' })}
          style={[styles.menu, { top: Math.max(top - 9, ipx ? 35 : 16) }]}
        />
      </ThemeProvider>
    </SlantedHeader>
  );
});

/**
 * Expects a count above 0. A count of 1 reads "1 unread message" with the word UNREAD, and 3 reads
 * "3 unread messages" with the word MESSAGES.
 */
function UnreadButton({ count, onPress }: { count: number; onPress: () => void }) {
  const styles = sheet();
  return (
    <Touchable
      label={`${count} unread ${count > 1 ? 'messages' : 'message'}`}
      pressedOpacity={0.8}
      onPress={onPress}
      style={styles.unread}
    >
      <Picture name="icons/icon_chat.png" style={styles.chat} />
      <Text allowFontScaling={false} style={styles.unreadWord}>
        {count > 1 ? 'MESSAGES' : 'UNREAD'}
      </Text>
      <Text allowFontScaling={false} style={styles.bubble}>
        {count}
      </Text>
    </Touchable>
  );
}

interface AlertProps {
  title: string;
  text?: string;
  button: string;
  onPress: () => void;
  onClose: () => void;
}

/**
 * Closing is up to the caller, which must stop rendering the panel in `onClose`. The texts take
 * the width that the button and the cross leave over.
 */
function AlertPanel({ title, text, button, onPress, onClose }: AlertProps) {
  const styles = sheet();
  return (
    <View role="alert" style={styles.alert}>
      <View style={styles.alertTexts}>
        <Text style={styles.alertTitle}>{title}</Text>
        <Text style={styles.alertText}>{text}</Text>
      </View>
      <Button small label={button} onPress={() => onPress()} />
      <Touchable label="Dismiss" hitSlop={8} onPress={onClose} style={styles.dismiss}>
        <Text allowFontScaling={false} style={styles.cross}>
          ×
        </Text>
      </Touchable>
    </View>
  );
}

const sheet = defineSheet(({ colors, text }) => {
  // `as const` keeps the literal types. Widened to `string`, these values would no longer fit the
  // style types.
  const centred = { alignItems: 'center', justifyContent: 'center' } as const;
  // The diameter of the unread button. Its left and top are percentages, so negative margins of
  // half the diameter put its centre there: 120 gives -60.
  const across = ifSmall(100, 120);
  return {
    add: { ...square(56), ...centred, position: 'absolute', left: ifSmall(2, 8) },
    plus: { ...textStyle(regular, 55, colors.text, 56), marginTop: -6, opacity: 0.5 },
    plusBright: { fontFamily: system, fontWeight: '200', opacity: 0.88 },
    menu: { position: 'absolute', right: ifSmall(6, 12) },

    unread: {
      ...circle(across),
      ...centred,
      position: 'absolute',
      top: '57%',
      left: '50%',
      marginTop: -across / 2,
      marginLeft: -across / 2,
      gap: 6,
      borderWidth: 1.5,
      borderColor: colors.selected,
      backgroundColor: '#0c2a4d',
      boxShadow: '0 0 36px rgba(41,190,252,0.45)',
    },
    chat: iconStyle(ifSmall(32, 40)),
    unreadWord: { ...text.overline, color: colors.text },
    bubble: {
      ...textStyle(bold, 16, '#fff', 30),
      position: 'absolute',
      top: 0,
      right: 0,
      minWidth: 30,
      paddingHorizontal: 6,
      borderRadius: 15,
      overflow: 'hidden',
      textAlign: 'center',
      backgroundColor: '#eb183b',
    },

    alert: {
      position: 'absolute',
      left: 12,
      right: 12,
      bottom: 70,
      flexDirection: 'row',
      alignItems: 'center',
      gap: 6,
      paddingVertical: 12,
      paddingLeft: 16,
      paddingRight: 6,
      borderRadius: 20,
      borderWidth: 1,
      borderColor: 'rgba(255,159,67,0.45)',
      backgroundColor: '#0a111c',
    },
    alertTexts: { flex: 1, gap: 2 },
    alertTitle: { ...text.overline, letterSpacing: 0.6, color: colors.poor },
    alertText: { ...text.caption, color: colors.textMuted },
    dismiss: { ...square(32), ...centred },
    cross: textStyle(regular, 26, colors.textMuted, 28),
  };
});
