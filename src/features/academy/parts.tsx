import type { ReactNode } from 'react';
import { type StyleProp, Text, View, type ViewStyle } from 'react-native';
import { useInsets } from '@/platform/insets';
import { SlantView } from '@/shared/image';
import { Picture } from '@/shared/picture';
import { centred, circle, defineSheet, fill, GUTTER, paleBlue, useSheet } from '@/shared/styling';
import { BackButton } from '@/shared/ui';

export const NBSP = '\u00a0';

/** The background of a white text or tick that marks something as done. */
export const DONE_BACKGROUND = '#178044';

const SLANT = 32;

interface HeroProps {
  ground: string;
  /** The colour of the gradient at the top. If missing, it is a faint white. */
  glow?: string;
  /** The background colour of the content below the slanted edge. */
  edge?: string;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** The coloured header of a screen, with a back button and a slanted lower edge. */
export function Hero({ ground, glow = 'rgba(255,255,255,0.2)', edge, style, children }: HeroProps) {
  const styles = useSheet(sheet);
  const { top } = useInsets();
  return (
    <View style={{ backgroundColor: ground, paddingTop: top }}>
      <Picture name="gradients/gradient_radial_top.png" tint={glow} style={styles.glow} />
      <View style={[styles.hero, style]}>{children}</View>
      <SlantedEdge color={edge} />
      <CornerBackButton />
    </View>
  );
}

/** The slanted lower edge of a component, in the background colour of the content below it. */
export function SlantedEdge({ color }: { color?: string }) {
  return <SlantView height={SLANT} color={color} style={useSheet(sheet).slant} />;
}

/** A back button in the upper left corner, for a screen that begins with a picture or a colour. */
export function CornerBackButton() {
  const { top } = useInsets();
  return <BackButton tint="#fff" style={[useSheet(sheet).back, { top: top + 12 }]} />;
}

/** A small label with a background of its own, which names a section or a state. */
export function Tag({ text, color }: { text: string; color?: string }) {
  const styles = useSheet(sheet);
  return (
    <View style={[styles.tag, color ? { backgroundColor: color } : null]}>
      <Text style={[styles.tagText, color ? styles.onColor : null]}>{text}</Text>
    </View>
  );
}

export function EmojiPlate({ emoji, size, style }: { emoji?: string; size: number; style?: StyleProp<ViewStyle> }) {
  return (
    <View aria-hidden style={[useSheet(sheet).plate, circle(size), style]}>
      <Text allowFontScaling={false} style={{ fontSize: size / 2, lineHeight: size * 0.7, color: '#fff' }}>
        {emoji}
      </Text>
    </View>
  );
}

export const rowStyle = (gap: number) => ({ flexDirection: 'row', alignItems: 'center', gap }) as const;

const sheet = defineSheet(({ colors, text, pick }) => ({
  glow: { ...fill, opacity: 0.85 },
  hero: { alignItems: 'center', gap: 10, paddingHorizontal: GUTTER + 8, paddingTop: 22, paddingBottom: 12 },
  // Overlaps the content below by a point, so that no thin line shows between them.
  slant: { marginBottom: -1 },
  back: { position: 'absolute', left: GUTTER, backgroundColor: 'rgba(0,10,20,0.36)' },
  tag: {
    alignSelf: 'center',
    borderRadius: 12,
    paddingHorizontal: 12,
    paddingVertical: 4,
    backgroundColor: paleBlue(0.12),
  },
  tagText: { ...text.overline, color: paleBlue(0.85) },
  onColor: { color: colors.onSelected },
  plate: { ...centred, backgroundColor: pick(paleBlue(0.12), colors.panel) },
}));
