/*
 * Defines the block frame, box heading and spacers shared by the score tab. `boxes.tsx` calls the
 * sheet directly with `false`, while `rows.tsx` reads it through `useSheet`.
 */
import { getSizes } from '@/core/screen/ScreenSizes';
import { bold, defineSheet, ifSmall, paleBlue, system, textStyle } from '@/shared/styling';

/**
 * Read once at module load: a window height of 800 fixes the spacer at 96.
 */
const { bigPhone, windowHeight } = getSizes();

/** The styles that the tab's rows and boxes share. The boxes stay dark in light mode. */
export const ScoreTabStyles = defineSheet(({ colors }) => ({
  container: { flex: 1, backgroundColor: colors.background },
  block: { marginTop: 16, marginHorizontal: ifSmall(4, bigPhone ? 12 : 8), borderRadius: 24, overflow: 'hidden' },
  box: { backgroundColor: '#0b0d10' },
  boxHeading: { alignItems: 'center', gap: 10, paddingTop: 32, paddingBottom: 24, paddingHorizontal: 24 },
  boxTitle: { ...textStyle(bold, ifSmall(24, 28)), textAlign: 'center' },
  boxText: { ...textStyle(system, ifSmall(12, 13), paleBlue(0.64), ifSmall(17, 19)), textAlign: 'center' },
  spacer: { height: 0.12 * windowHeight },
  footer: { height: 0.15 * windowHeight },
}));
