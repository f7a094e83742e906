import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { getSizes } from '@/core/screen/ScreenSizes';
import { SlantView } from '@/shared/image';
import { colors } from '@/shared/theme';

const { smallPhone, windowWidth, windowHeight } = getSizes();

export const HEADER_HEIGHT = smallPhone ? 280 : Math.min(480, Math.max(340, 0.44 * windowHeight));
export const SLANT_HEIGHT = smallPhone ? 48 : Math.min(64, 0.18 * windowWidth);

interface Props {
  /** Only the slant follows the theme: the header itself is always dark. */
  light?: boolean;
  /** For a different background, minimum height or padding. */
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** The dark panel at the top of a tab, with a slanted lower edge. */
export function SlantedHeader({ light, style, children }: Props) {
  return (
    <View style={[styles.header, style]}>
      {children}
      <SlantView light={light} height={SLANT_HEIGHT} style={styles.slant} />
    </View>
  );
}

const styles = StyleSheet.create({
  header: { minHeight: HEADER_HEIGHT, overflow: 'hidden', backgroundColor: colors.backgroundRaised },
  // One point lower than the edge: otherwise rounding leaves a line of the panel under the slant.
  slant: { position: 'absolute', left: 0, bottom: -1 },
});
