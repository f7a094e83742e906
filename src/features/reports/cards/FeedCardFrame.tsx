import type { ReactNode } from 'react';
import { View } from 'react-native';
import { getSizes } from '@/core/screen/ScreenSizes';
import { createLookupTable } from '@/core/text/tables/lookupTable';
import { Picture } from '@/shared/picture';
import { defineSheet, fill, ifSmall, paleBlue, ThemeProvider, useSheet } from '@/shared/styling';
import { Touchable } from '@/shared/ui';

const { windowWidth, bigPhone } = getSizes();

/** The room between a card and the sides of the screen. */
export const CARD_MARGIN = ifSmall(4, bigPhone ? 12 : 8);

/** The texts on a `pale` background are dark, because white text could not be read there. */
const THEMES = createLookupTable<{ ground: string; pale?: boolean }>({
  light: { ground: '#e8ecf0', pale: true },
  dark: { ground: '#23354e' },
  black: { ground: '#0b0e11' },
  green: { ground: '#30a86b', pale: true },
  mint: { ground: '#d4efda', pale: true },
  purple: { ground: '#a463e1', pale: true },
  teal: { ground: '#7ab2b7', pale: true },
  blue: { ground: '#0464e6' },
  orange: { ground: '#eb8428', pale: true },
  week: { ground: '#0f141a' },
});
const WHITE = { ground: '#fff', pale: true };

const HEIGHTS = createLookupTable({
  small: 0.24 * windowWidth,
  medium: 0.44 * windowWidth,
  square: windowWidth - 16,
  tall: 1.2 * windowWidth,
});

export interface FrameSettings {
  /** What a screen reader calls the card. */
  label?: string;
  color?: string;
  /** A key of `HEIGHTS`. With any other value, the card is as high as its body. */
  size?: string;
  /** Whether the body reaches the card's edges, without padding. */
  flush?: boolean;
  /** Whether the card has a light gradient at its top. */
  gradient?: boolean;
  /** The card contains buttons, which screen readers must be able to reach. */
  holdsButtons?: boolean;
}

interface Props extends FrameSettings {
  press?: () => void;
  children: ReactNode;
}

/** The theme of the body depends on the card's colour, not on the app's theme: a dark card stays dark in light mode. */
export function FeedCardFrame({ label, color, size, flush, gradient, holdsButtons, press, children }: Props) {
  const styles = useSheet(sheet);
  const { ground, pale = false } = THEMES.get(color) ?? WHITE;
  const style = [styles.card, { backgroundColor: ground }];
  const content = (
    <View style={styles.clip}>
      {gradient && <Picture name="gradients/gradient_radial_top.png" style={styles.gradient} />}
      <ThemeProvider light={pale}>
        {flush ? children : <View style={[styles.inner, { height: HEIGHTS.get(size) }]}>{children}</View>}
      </ThemeProvider>
    </View>
  );
  if (!press) return <View style={style}>{content}</View>;
  return (
    // A link, because a browser allows no button inside another.
    <Touchable
      role="link"
      label={label || 'Report'}
      accessible={!holdsButtons}
      pressedOpacity={0.9}
      onPress={() => press()}
      style={style}
    >
      {content}
    </Touchable>
  );
}

const sheet = defineSheet(({ pick }) => ({
  card: {
    marginHorizontal: CARD_MARGIN,
    marginTop: 4,
    marginBottom: ifSmall(6, bigPhone ? 14 : 12),
    borderRadius: 24,
    boxShadow: pick(`0 0 0 1px ${paleBlue(0.07)}`, `0 3px ${ifSmall(6, 11)}px rgba(10,40,60,0.16)`),
  },
  clip: { borderRadius: 24, overflow: 'hidden' },
  gradient: { ...fill, tintColor: paleBlue(0.25), opacity: 0.33 },
  inner: { margin: 4 },
}));
