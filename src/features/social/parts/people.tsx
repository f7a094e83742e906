import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import type { PictureName } from '@/pictures';
import { RemoteImage } from '@/platform/RemoteImage';
import { Avatar } from '@/shared/image';
import { Picture } from '@/shared/picture';
import { defineSheet, fill, GUTTER, iconStyle, ifSmall, useSheet } from '@/shared/styling';
import { Card } from '@/shared/ui';

/** The colours of the viewer and of an opponent, for example in a competition. */
export const VIEWER_BLUE = '#1366ff';
export const OPPONENT_RED = '#f0484f';

/** A user's cover photo behind the whole screen, darkened so that text can be read on it. */
export function CoverPhotoBackground({ uri, opacity }: { uri?: string; opacity: number }) {
  const styles = useSheet(sheet);
  if (!uri) return null;
  return (
    <View pointerEvents="none" style={fill}>
      <RemoteImage source={{ uri }} blurRadius={8} resizeMode="cover" style={[fill, { opacity }]} />
      <Picture name="gradients/gradient_bottom.png" style={styles.shade} />
    </View>
  );
}

interface HeadingProps {
  title: string;
  subtitle?: string;
  icon?: PictureName;
  /** Shown at the right end. */
  children?: ReactNode;
}

export function Heading({ title, subtitle, icon, children }: HeadingProps) {
  const styles = useSheet(sheet);
  return (
    <View style={styles.heading}>
      {icon && <Picture name={icon} style={styles.icon} />}
      <View style={styles.grow}>
        <Text role="heading" style={styles.title}>
          {title}
        </Text>
        {subtitle ? <Text style={styles.subtitle}>{subtitle}</Text> : null}
      </View>
      {children}
    </View>
  );
}

/** The title of the alert when the viewer's reply to a request could not be sent. */
export const REPLY_NOT_SENT = 'Your answer was not sent';

interface AskingProps {
  photoUrl?: string;
  name?: string;
  /** The text that follows the name: what the other user asks for, or what has become of the request. */
  wish: string;
  note?: string;
  /** The buttons for the reply. */
  children?: ReactNode;
}

/** A request from another user, such as a friend request. */
export function RequestCard({ photoUrl, name, wish, note, children }: AskingProps) {
  const styles = useSheet(sheet);
  return (
    <Card style={styles.asking}>
      <Avatar uri={photoUrl} size={ifSmall(42, 50)} />
      <View style={styles.words}>
        <Text style={styles.wish}>
          <Text style={styles.name}>{name ?? 'Someone'}</Text>
          {wish}
        </Text>
        {note ? <Text style={styles.note}>{note}</Text> : null}
        {children ? <View style={styles.answers}>{children}</View> : null}
      </View>
    </Card>
  );
}

/** Compares two scores in one bar: the opponent's on the left, the viewer's on the right. */
export function CompetitionBar({
  theirs,
  yours,
  least,
  height,
}: Record<'theirs' | 'yours' | 'least' | 'height', number>) {
  const styles = useSheet(sheet);
  return (
    <View style={[styles.duel, { height, borderRadius: height / 2 }]}>
      <View style={{ flex: Math.max(least, theirs), backgroundColor: OPPONENT_RED }} />
      <View style={{ flex: Math.max(least, yours), backgroundColor: VIEWER_BLUE }} />
    </View>
  );
}

const sheet = defineSheet(({ colors, text }) => ({
  shade: { ...fill, tintColor: colors.background },
  grow: { flex: 1 },
  heading: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: GUTTER,
    paddingTop: 28,
    paddingBottom: 12,
  },
  icon: iconStyle(18, colors.textSoft),
  title: { ...text.overline, fontSize: 13 },
  subtitle: { ...text.heading, fontSize: ifSmall(17, 21), marginTop: 2 },
  asking: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 14,
    marginHorizontal: GUTTER,
    marginBottom: 8,
    padding: 14,
  },
  words: { flex: 1, gap: 4 },
  wish: { ...text.detail, fontSize: ifSmall(14, 15) },
  name: { fontFamily: text.label.fontFamily, color: colors.text },
  note: { ...text.caption, color: colors.textSoft },
  answers: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, marginTop: 5 },
  duel: { flexDirection: 'row', gap: 2, overflow: 'hidden' },
}));
