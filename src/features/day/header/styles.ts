/*
 * Holds the sizes and colours of the day header. Some depend on the screen, such as the avatar's
 * size and the slant, and are worked out once, when the module loads.
 */
import { StyleSheet } from 'react-native';
import { getSizes } from '@/core/screen/ScreenSizes';
import { ifSmall } from '@/shared/styling';
import { fonts } from '@/shared/theme';

const { bigPhone } = getSizes();
/**
 * The corner radius is half of this, 30 or 25, which makes the avatar a circle.
 */
const AVATAR = bigPhone ? 60 : 50;
/** How much higher the header ends at its left than at its right. */
export const SLANT = ifSmall(18, 24);

/**
 * The bottom padding grows with SLANT, to 26 or 32, keeping the row 8 points above the slanted
 * part. The row's right padding of 58 clears the 50-point-wide close button by 8.
 */
export const headerStyles = StyleSheet.create({
  header: { paddingTop: 24, paddingBottom: SLANT + 8, backgroundColor: '#0a1521', overflow: 'hidden' },
  ground: { position: 'absolute', top: 0, left: 0, right: 0, bottom: 0 },
  slant: { position: 'absolute', left: 0, bottom: 0 },
  row: { flexDirection: 'row', alignItems: 'center', paddingLeft: 16, paddingRight: 58 },
  avatar: {
    width: AVATAR,
    height: AVATAR,
    borderRadius: AVATAR / 2,
    borderWidth: 2,
    borderColor: 'rgba(205,225,255,0.22)',
  },
  texts: { flex: 1, marginLeft: 12, alignItems: 'flex-start' },
  badge: {
    maxWidth: '100%',
    marginBottom: 4,
    paddingVertical: 2,
    paddingHorizontal: 8,
    borderRadius: 9,
    backgroundColor: 'rgba(12,26,40,0.78)',
  },
  badgeText: { fontFamily: fonts.medium, fontSize: 10, lineHeight: 14, letterSpacing: 1, color: '#91c9e6' },
  title: { maxWidth: '100%', fontFamily: fonts.regular, fontSize: ifSmall(20, 24), color: '#ffffff' },
  weekday: { fontFamily: fonts.bold },
  close: { position: 'absolute', right: 0, width: 50, height: 52, alignItems: 'center', justifyContent: 'center' },
  cross: { fontFamily: fonts.regular, fontSize: 34, lineHeight: 38, color: 'rgba(255,255,255,0.85)' },
});
