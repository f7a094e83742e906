import { StyleSheet } from 'react-native';
import { getSizes } from '@/core/screen/ScreenSizes';
import { square, textShadow } from '@/shared/styling';
import { fonts } from '@/shared/theme';

const { smallPhone, windowWidth } = getSizes();

const type = (size: number, line = Math.round(size * 1.3)) =>
  smallPhone ? { fontSize: size - 2, lineHeight: line - 3 } : { fontSize: size, lineHeight: line };

/**
 * The width of the picture `insights/patch.png` divided by its height. It covers the card's top left corner in the colour
 * of the screen, so that the corner looks cut off.
 */
const PATCH = 1.08;

export const backgroundStyles = StyleSheet.create({
  card: { position: 'absolute', left: 0, right: 0, top: 0, bottom: 0, overflow: 'hidden' },
  // The top left corner is not rounded, because `patch` covers it. The edge of a rounded corner would show through the
  // patch.
  rounded: { borderRadius: 20, borderTopLeftRadius: 0 },
  whole: { position: 'absolute', left: 0, top: 0, width: '100%', height: '100%' },
  soft: { opacity: 0.8 },
  confetti: { opacity: 0.55 },
  left: { position: 'absolute', left: 0, top: 0, width: '88%', height: '80%' },
  right: { position: 'absolute', right: 0, bottom: 0, width: '70%', height: '80%' },
  patch: {
    position: 'absolute',
    left: 0,
    top: 0,
    width: '16%',
    minWidth: 36 * PATCH,
    maxWidth: 56 * PATCH,
    aspectRatio: PATCH,
  },
});

/** White text has to stay readable on bright red and on teal. */
const lifted = textShadow(0.4, 1, 4);

export const textStyles = StyleSheet.create({
  block: { alignItems: 'center', paddingHorizontal: 26, paddingTop: 24, paddingBottom: 26 },
  blockEmbedded: { paddingHorizontal: 32 },
  blockCompact: { paddingHorizontal: 16, paddingTop: 14, paddingBottom: 16 },
  label: {
    ...lifted,
    marginBottom: 10,
    fontFamily: fonts.bold,
    ...type(12),
    letterSpacing: 2,
    color: 'rgba(255,255,255,0.72)',
  },
  icon: { ...square(56), marginBottom: 10 },
  iconSmall: { ...square(48), marginBottom: 8 },
  iconEmbedded: { ...square(Math.min(80, 0.26 * windowWidth)), marginBottom: 14 },
  title: { ...lifted, fontFamily: fonts.bold, ...type(22, 27), color: '#fff', textAlign: 'center' },
  titleEmbedded: type(26, 32),
  titleCompact: type(17, 21),
  description: {
    ...lifted,
    marginTop: 8,
    fontFamily: fonts.medium,
    ...type(15.5, 21),
    color: 'rgba(255,255,255,0.92)',
    textAlign: 'center',
  },
  descriptionEmbedded: type(17, 24),
  descriptionLong: type(14, 19),
  descriptionCompact: type(12, 16),
  rule: { width: 56, height: 1, marginVertical: 16, backgroundColor: 'rgba(255,255,255,0.45)' },
  heading: {
    ...lifted,
    marginBottom: 6,
    fontFamily: fonts.bold,
    ...type(11),
    letterSpacing: 2.5,
    color: 'rgba(255,255,255,0.75)',
  },
  objective: { ...lifted, fontFamily: fonts.medium, ...type(18, 23), color: '#fff', textAlign: 'center' },
  objectiveLong: type(15, 20),
  objectiveCompact: type(12.5, 16),
});
