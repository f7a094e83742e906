/*
 * Stacks the optional parts of a heading in one centred column, in a fixed order, with the back
 * button laid over the corner.
 */
import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import type { PictureName } from '@/pictures';
import { FittedText } from '@/platform/FittedText';
import { Picture } from '@/shared/picture';
import { defineSheet, GUTTER, iconStyle, ifSmall, useSheet } from '@/shared/styling';
import { BackButton } from '@/shared/ui';

interface Props {
  icon?: PictureName;
  /** Shown instead of the icon. */
  emoji?: string;
  /**
   * Small text between the icon and the title.
   */
  overline?: string;
  title: string;
  line?: string;
  /** Called instead of going back when the back button is pressed. */
  onBack?: () => void;
  /**
   * Placed under `line`, but still inside the heading's padding.
   */
  children?: ReactNode;
}

/** The heading of the tracking screens: a back button, a faint icon, and a centred title. */
export function PageHeading({ icon, emoji, overline, title, line, onBack, children }: Props) {
  const styles = useSheet(sheet);
  // The box for the icon or emoji is rendered even when it is empty, so the title starts at the
  // same height on every screen that uses this. The back button is positioned absolutely: it takes
  // no room in the column and can't push the title off centre. As the last child, it is drawn over
  // the others.
  return (
    <View style={styles.heading}>
      <View style={styles.sign}>
        {icon && <Picture name={icon} style={styles.icon} />}
        {emoji && <Text style={styles.emoji}>{emoji}</Text>}
      </View>
      {overline && <Text style={styles.overline}>{overline}</Text>}
      <FittedText role="heading" numberOfLines={2} style={styles.title}>
        {title}
      </FittedText>
      {line && <Text style={styles.line}>{line}</Text>}
      {children}
      <BackButton onPress={onBack} style={styles.back} />
    </View>
  );
}

/**
 * The emoji's line height equals the height of `sign`, 56, so it fills the box exactly.
 */
const sheet = defineSheet(({ colors, text }) => ({
  heading: { alignItems: 'center', gap: 6, paddingHorizontal: GUTTER, paddingTop: 20, paddingBottom: 22 },
  sign: { height: 56, justifyContent: 'center' },
  icon: { ...iconStyle(44, colors.text), opacity: 0.5 },
  emoji: { fontSize: 44, lineHeight: 56 },
  overline: text.overline,
  title: { ...text.title, fontSize: ifSmall(24, 28), textAlign: 'center' },
  line: {
    ...text.detail,
    maxWidth: 330,
    fontSize: ifSmall(13, 15),
    textAlign: 'center',
    color: colors.text,
    opacity: 0.7,
  },
  back: { position: 'absolute', top: 12, left: GUTTER },
}));
