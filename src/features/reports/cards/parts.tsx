import type { ReactNode } from 'react';
import { type StyleProp, Text, View, type ViewStyle } from 'react-native';
import type { PictureName } from '@/pictures';
import { Picture } from '@/shared/picture';
import {
  bold,
  defineSheet,
  fill,
  iconStyle,
  ifSmall,
  inkBlue,
  medium,
  system,
  textStyle,
  useSheet,
} from '@/shared/styling';
import type { Theme } from '@/shared/theme';

/** The room between a card's inner edge and its texts. */
export const CARD_PADDING = ifSmall(10, 14);

/**
 * Returns the text styles that all cards share. Less important texts are translucent, so that they suit every card's
 * colour.
 */
export function cardTextStyles({ colors, text, pick }: Theme) {
  const soft = pick('rgba(232,242,255,0.72)', inkBlue(0.72));
  return {
    soft,
    title: textStyle(bold, ifSmall(16, 20), colors.text),
    subtitle: textStyle(system, ifSmall(12, 14), soft, ifSmall(17, 19)),
    caption: { ...text.overline, fontSize: ifSmall(10, 11), color: soft },
    value: textStyle(medium, ifSmall(17, 20), colors.text),
  };
}

export function CardBody({ style, children }: { style?: StyleProp<ViewStyle>; children: ReactNode }) {
  return <View style={[useSheet(sheet).body, style]}>{children}</View>;
}

interface TitleProps {
  title?: string;
  subtitle?: string;
  icon?: PictureName;
  /** Makes the title less prominent, because the card's content says more. */
  dimmed?: boolean;
  smallSubtitle?: boolean;
  /** Whether the background is vivid. A translucent subtitle could not be read on it. */
  vivid?: boolean;
  /** Shown at the end of the row. */
  sign?: 'arrow' | 'plus';
}

export function TitleRow({ title, subtitle, icon, dimmed, smallSubtitle, vivid, sign }: TitleProps) {
  const styles = useSheet(sheet);
  return (
    <View style={styles.titleRow}>
      {icon && <Picture name={icon} style={styles.icon} />}
      <View style={styles.titles}>
        <Text style={[styles.title, dimmed && styles.dimmed]}>{title}</Text>
        {subtitle ? (
          <Text style={[styles.subtitle, smallSubtitle && styles.small, vivid && styles.opaque]}>{subtitle}</Text>
        ) : null}
      </View>
      {sign && <Picture name={sign === 'plus' ? 'controls/add.png' : 'arrows/arrow_right.png'} style={styles.icon} />}
    </View>
  );
}

interface FakeButtonProps {
  text: string;
  /** Makes the button white instead of blue, for a card that is blue itself. */
  inverse?: boolean;
  /** Makes the button only as wide as its text. */
  small?: boolean;
}

/** Looks like a button, but the card handles the press. */
export function FakeButton({ text, inverse, small }: FakeButtonProps) {
  const styles = useSheet(sheet);
  return (
    <View style={[styles.face, small && styles.faceSmall, inverse && styles.faceInverse]}>
      {!inverse && <Picture name="gradients/gradient_top.png" tint="#2f9bff" style={fill} />}
      <Text style={[styles.faceText, small && styles.faceTextSmall, inverse && styles.faceTextInverse]}>{text}</Text>
    </View>
  );
}

/** Background colours of chips, dark enough for white text. */
export const CHIP_COLORS = { green: '#1d7f47', orange: '#a85f08', red: '#c9344a', blue: '#1f6cc4', purple: '#7f52cd' };

export function Chip({ text, color }: { text: string; color?: string }) {
  const styles = useSheet(sheet);
  return (
    <Text allowFontScaling={false} style={[styles.chip, color ? { backgroundColor: color, color: '#fff' } : null]}>
      {text}
    </Text>
  );
}

export function PercentBar({ percent, color }: { percent: number; color: string }) {
  const styles = useSheet(sheet);
  return (
    <View style={styles.track}>
      {percent > 0 && <View style={[styles.filled, { width: `${Math.min(100, percent)}%`, backgroundColor: color }]} />}
    </View>
  );
}

const sheet = defineSheet((look) => {
  const { colors, pick } = look;
  const { title, subtitle, soft } = cardTextStyles(look);
  const blue = '#0f62e8';
  return {
    body: { gap: 14, padding: CARD_PADDING },
    titleRow: { flexDirection: 'row', alignItems: 'center', gap: 10 },
    titles: { flex: 1, gap: 2 },
    icon: iconStyle(22, soft),
    title,
    dimmed: { ...textStyle(medium, ifSmall(15, 17)), color: soft },
    subtitle,
    small: { fontSize: 12 },
    face: {
      minHeight: 44,
      justifyContent: 'center',
      paddingHorizontal: 18,
      borderRadius: 22,
      overflow: 'hidden',
      backgroundColor: blue,
    },
    faceSmall: { alignSelf: 'flex-start', minHeight: 34, paddingHorizontal: 14 },
    faceInverse: { backgroundColor: '#fff' },
    faceText: { ...textStyle(medium, ifSmall(14, 16)), textAlign: 'center' },
    faceTextSmall: textStyle(medium, ifSmall(12, 14)),
    faceTextInverse: { color: blue },
    chip: {
      ...textStyle(medium, 12, colors.text),
      alignSelf: 'flex-start',
      paddingHorizontal: 10,
      paddingVertical: 4,
      borderRadius: 12,
      overflow: 'hidden',
      backgroundColor: colors.hairline,
    },
    opaque: { color: colors.text },
    track: { height: 6, borderRadius: 3, backgroundColor: pick('rgba(0,8,20,0.28)', inkBlue(0.1)) },
    filled: { height: 6, borderRadius: 3 },
  };
});
