/*
 * Draws the full-width rows of the life tab: the header with photo, name and age, a panel that
 * counts social requests, and a panel for the account. Each is given its data and callbacks by the
 * parent and keeps no state. The two panels share one base style, and all three use the same
 * flexible text column to push what follows it to the right edge.
 */
import { memo } from 'react';
import { Text, View } from 'react-native';
import { getSizes } from '@/core/screen/ScreenSizes';
import { TextUtils } from '@/core/text/TextUtils';
import type { Viewer } from '@/core/user/records';
import { useInsets } from '@/platform/insets';
import { FallbackImage } from '@/shared/image';
import { Picture } from '@/shared/picture';
import { bold, circle, defineSheet, GUTTER, iconStyle, ifSmall, medium, textStyle, useSheet } from '@/shared/styling';
import { ageInYears, TickingAge } from '@/shared/ticking';
import { Touchable } from '@/shared/ui';
import { MenuButton } from '../MenuButton';
import { renderBadges } from './badges';
import type { ButtonHandlers } from './buttonHandlers';

interface HeaderProps {
  viewer: Viewer;
  /** Whether the displayed age keeps counting up. */
  running: boolean;
  handlers: ButtonHandlers;
}

/**
 * The memo keeps the header from rendering again while viewer, running and handlers stay the same
 * objects. The counting age lives in TickingAge, which gets `running` to know whether to go on.
 */
export const LifeTabHeader = memo(function LifeTabHeader({ viewer, running, handlers }: HeaderProps) {
  const styles = useSheet(sheet);
  const { top } = useInsets();
  // Decides only whether an age is shown: it must lie strictly between 10 and 90, and the viewer
  // must not have hidden it. NaN fails both comparisons and so hides the age as well.
  const age = ageInYears(viewer);
  // The padding clears the system bar but never drops below 28: an inset of 47 gives 55, and an
  // inset of 0 gives 28 instead of 8. The photo's key is its URL, so a new photo mounts a new
  // image and no state of the old one, such as a failed load, carries over.
  return (
    <View style={[styles.header, { paddingTop: Math.max(top + 8, 28) }]}>
      <Picture name="gradients/gradient_top.png" style={styles.sky} />
      <Touchable label="Your photo" onPress={handlers.handleAvatarPress} style={styles.frame}>
        <FallbackImage key={viewer.photoUrl} source={{ uri: viewer.photoUrl }} style={styles.photo} />
      </Touchable>
      <View style={styles.texts}>
        <Text role="heading" numberOfLines={1} style={styles.name}>
          {viewer.firstName}
        </Text>
        {age > 10 && age < 90 && !viewer.displayPreferences?.hideAge && (
          <TickingAge viewer={viewer} running={running} style={styles.age} />
        )}
      </View>
      <MenuButton bright onPress={handlers.handleSettingsPress} style={styles.menu} />
    </View>
  );
});

/**
 * `text` is both the visible line and the accessibility label. The label leaves out the count, so
 * a caller who wants the number spoken has to put it into the text.
 */
export function SocialRequestsRow({ count, text, onPress }: { count: number; text: string; onPress: () => void }) {
  const styles = sheet();
  return (
    <Touchable label={text} pressedOpacity={0.85} onPress={onPress} style={styles.panel}>
      <Text allowFontScaling={false} style={styles.bubble}>
        {count}
      </Text>
      <Text style={[styles.texts, styles.request]}>{text}</Text>
      <Picture name="arrows/arrow_right.png" style={styles.arrow} />
    </Touchable>
  );
}

export function StatusRow({ viewer, onPress }: { viewer: Viewer; onPress: () => void }) {
  const styles = useSheet(sheet);
  // An unknown signup date counts as 0 days and gets the welcome for new users. That welcome lasts
  // through day 6, and from day 7 the number of days is shown.
  const days = viewer.daysSinceSignup ?? 0;
  return (
    <Touchable
      label={viewer.username ? `Account of @${viewer.username}` : 'Account'}
      pressedOpacity={0.85}
      onPress={() => onPress()}
      style={[styles.panel, styles.status]}
    >
      <View style={styles.texts}>
        <Text style={styles.username}>@{viewer.username}</Text>
        <Text style={styles.days}>
          {days < 7 ? 'New to Quorvel!' : `${TextUtils.numberFormat(days, 0)} days on Quorvel`}
        </Text>
      </View>
      {renderBadges(viewer)}
      <Picture name="arrows/arrow_right.png" style={styles.arrow} />
    </Touchable>
  );
}

const sheet = defineSheet(({ colors, text, pick }) => {
  // Sizes are read when the sheet is built, so the values below are fixed until it is built again.
  const { windowWidth, windowHeight, bigPhone } = getSizes();
  // The name grows with the window up to 32: a width of 390 gives 23.4, and the limit is reached
  // at about 534. The sky is absolutely positioned and rendered first, so it lies behind the
  // header's content without moving it. The bubble's radius is half its minimum width of 26, which
  // suits one digit, and longer numbers stretch it sideways. `status` is applied after `panel` and
  // replaces its top margin of 8 with 36 and its padding of 12 with 18.
  return {
    header: { flexDirection: 'row', alignItems: 'center', gap: 14, paddingLeft: GUTTER, paddingBottom: 20 },
    sky: {
      position: 'absolute',
      top: 0,
      left: 0,
      right: 0,
      height: windowHeight / 4,
      tintColor: pick('#050d18', '#f6f9fc'),
    },
    frame: { padding: 3, borderRadius: 50, borderWidth: 1.5, borderColor: colors.selected },
    photo: { ...circle(ifSmall(64, bigPhone ? 88 : 70)), backgroundColor: colors.panelSoft },
    texts: { flex: 1 },
    name: textStyle(bold, Math.min(32, 0.06 * windowWidth), colors.text),
    age: textStyle(medium, ifSmall(14, 16), colors.textSoft),
    menu: { marginRight: ifSmall(6, 12) },

    panel: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 12,
      marginHorizontal: GUTTER - 4,
      marginTop: 8,
      padding: 12,
      borderRadius: 22,
      borderWidth: 1,
      borderColor: colors.hairline,
      backgroundColor: pick('#0a121c', '#fff'),
    },
    bubble: {
      ...textStyle(bold, 14, '#fff', 26),
      minWidth: 26,
      borderRadius: 13,
      overflow: 'hidden',
      textAlign: 'center',
      backgroundColor: '#d71140',
    },
    request: textStyle(medium, ifSmall(13, 15)),
    arrow: iconStyle(18, colors.textQuiet),
    status: { marginTop: 36, padding: 18 },
    username: text.heading,
    days: text.detail,
  };
});
