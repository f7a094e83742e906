import type { ReactNode } from 'react';
import { Text, type TextStyle, View } from 'react-native';
import { getSizes } from '@/core/screen/ScreenSizes';
import type { PictureName } from '@/pictures';
import { FittedText } from '@/platform/FittedText';
import { Picture } from '@/shared/picture';
import {
  bold,
  circle,
  defineSheet,
  fill,
  ifSmall,
  medium,
  paleBlue,
  regular,
  ThemeProvider,
  textStyle,
  useSheet,
  useTheme,
} from '@/shared/styling';
import { Touchable } from '@/shared/ui';

const { windowWidth } = getSizes();

/** The width by which the circles are sized. It is limited, so that they stop growing on a tablet. */
export const CIRCLE_ROW_WIDTH = Math.min(500, windowWidth);

export interface CircleColors {
  title: string;
  /** The gradient of the button, from top to bottom. */
  button: readonly [string, string];
  label?: Pick<TextStyle, 'backgroundColor' | 'color'>;
  dot?: string;
  /** The colour of the texts on the button and the dots, if white could not be read. */
  ink?: string;
}

export const BLUE_CIRCLE_COLORS: CircleColors = {
  title: '#4385ea',
  button: ['#288df6', '#214edd'],
  label: { backgroundColor: 'rgba(46,70,90,0.08)' },
  dot: '#3664de',
};

interface Props {
  label: string;
  /** The circle's width and the position of its left edge, relative to the width of the row. */
  size: number;
  left: number;
  /**
   * How far the circle is moved up from its place below the previous circle, relative to the width of the row. Negative
   * values move it down.
   */
  rise?: number;
  /** Whether the circle is also dark in light mode. */
  dark?: boolean;
  /** A circle can have either a picture or an emoji, on its upper left edge. */
  picture?: PictureName;
  emoji?: string;
  onPress?: () => void;
  children: ReactNode;
}

/** Returns the size of the emoji for a circle of this size. Both are relative to the width of the row. */
function emojiShare(size: number): number {
  if (size >= 0.75) return 0.2;
  return size >= 0.7 ? 0.16 : 0.12;
}

/** One of the life tab's round buttons. */
export function BigCircle({ label, size, left, rise = 0, dark, picture, emoji, onPress, children }: Props) {
  const light = useTheme().light && !dark;
  const styles = sheet(light);
  const across = size * CIRCLE_ROW_WIDTH;
  const badge = (picture ? 0.25 : emojiShare(size)) * CIRCLE_ROW_WIDTH;
  // The picture or emoji is mostly outside the circle, so that it does not cover the texts, but it never leaves the screen.
  const corner = 0.146 * across - (picture ? 0.8 : 0.7) * badge;
  const badgePlace = { ...circle(badge), top: corner, left: Math.max(corner, 10 - left * CIRCLE_ROW_WIDTH) };
  const place = {
    marginLeft: left * CIRCLE_ROW_WIDTH + (windowWidth - CIRCLE_ROW_WIDTH) / 2,
    marginTop: -rise * CIRCLE_ROW_WIDTH,
  };
  return (
    <Touchable
      label={label}
      readOnly={!onPress}
      pressedOpacity={0.88}
      onPress={() => onPress?.()}
      style={[styles.circle, circle(across), place]}
    >
      <Picture name="gradients/gradient_radial_top.png" style={[styles.sheen, { borderRadius: across / 2 }]} />
      <View
        style={[
          styles.content,
          { width: (left < 0 ? 0.72 : 0.76) * across },
          left < 0 && { marginLeft: (-left * CIRCLE_ROW_WIDTH) / 2 },
        ]}
      >
        <ThemeProvider light={light}>{children}</ThemeProvider>
      </View>
      {picture && <Picture name={picture} style={[styles.badge, badgePlace]} />}
      {emoji ? (
        <View style={[styles.badge, styles.disc, badgePlace]}>
          <Text allowFontScaling={false} style={{ fontSize: 0.56 * badge }}>
            {emoji}
          </Text>
        </View>
      ) : null}
    </Touchable>
  );
}

export function CircleLabel({ text, colors }: { text: string; colors?: CircleColors['label'] }) {
  const styles = useSheet(sheet);
  return (
    <Text numberOfLines={1} maxFontSizeMultiplier={1.2} style={[styles.label, colors]}>
      {text.toUpperCase()}
    </Text>
  );
}

export function CircleTitle({ text, color, large }: { text?: string; color?: string; large?: boolean }) {
  const styles = useSheet(sheet);
  return (
    <View style={styles.line}>
      <FittedText style={[styles.title, large && styles.titleLarge, color ? { color } : null]}>{text}</FittedText>
    </View>
  );
}

export function CircleText({ text }: { text?: string }) {
  return (
    <FittedText numberOfLines={5} style={useSheet(sheet).text}>
      {text}
    </FittedText>
  );
}

/** Looks like a button, but the whole circle handles the press. */
export function CircleButton({
  text,
  colors: [top, foot] = BLUE_CIRCLE_COLORS.button,
  ink = '#fff',
}: {
  text: string;
  colors?: CircleColors['button'];
  ink?: string;
}) {
  const styles = useSheet(sheet);
  return (
    <View style={[styles.button, { backgroundColor: foot }]}>
      <Picture name="gradients/gradient_top.png" tint={top} style={fill} />
      <FittedText style={[styles.buttonText, { color: ink }]}>{text}</FittedText>
    </View>
  );
}

const sheet = defineSheet(({ colors, text, pick }) => {
  const centred = { alignItems: 'center', justifyContent: 'center' } as const;
  return {
    circle: {
      ...centred,
      backgroundColor: pick('#0a121c', '#fff'),
      boxShadow: pick(`0 0 0 1px ${paleBlue(0.16)}, 0 12px 32px rgba(0,0,0,0.4)`, '0 10px 28px rgba(40,55,85,0.18)'),
    },
    sheen: { ...fill, tintColor: pick('#1f4268', '#eaf3fc'), opacity: 0.75 },
    content: { alignItems: 'center', gap: ifSmall(5, 8) },
    badge: { position: 'absolute', boxShadow: '0 4px 14px rgba(0,0,0,0.3)' },
    disc: { ...centred, borderWidth: 1, borderColor: colors.hairline, backgroundColor: pick('#1b2f47', '#f4f8fc') },
    label: {
      ...text.overline,
      fontSize: ifSmall(9, 10.5),
      letterSpacing: 0.6,
      paddingHorizontal: 7,
      paddingVertical: 1,
      borderRadius: 9,
      overflow: 'hidden',
    },
    line: { alignSelf: 'stretch' },
    title: { ...textStyle(bold, Math.min(32, 0.08 * windowWidth), colors.text), textAlign: 'center' },
    titleLarge: textStyle(bold, 32, colors.text),
    text: { ...textStyle(regular, ifSmall(12, 14.5), colors.textMuted, ifSmall(15, 19)), textAlign: 'center' },
    button: {
      maxWidth: '92%',
      marginTop: 2,
      paddingHorizontal: ifSmall(14, 20),
      paddingVertical: ifSmall(7, 10),
      borderRadius: 20,
      overflow: 'hidden',
    },
    buttonText: textStyle(medium, ifSmall(13, 15)),
  };
});
