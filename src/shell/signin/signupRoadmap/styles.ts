/*
 * Holds the look of a page with a guide picture, an email field with a GO button beside it, and
 * the offer and terms below. The sizes come from the window as it is when the module loads.
 */
import { StyleSheet } from 'react-native';
import { getSizes } from '@/core/screen/ScreenSizes';
import { bold, ifSmall, medium, regular, textStyle } from '@/shared/styling';
import { colors } from '@/shared/theme';

const { windowWidth, windowHeight, ipx } = getSizes();
export const PLACEHOLDER = '#7c9bb3';
/**
 * Shared by field and button so that they line up in the row. Half of it is the radius: 44 gives
 * 22, and a button 57.2 wide.
 */
const height = ifSmall(44, 52);

/**
 * The picture leaves 8 at each side. In a window 816 high it takes 0.28 * 800 = 224.
 */
export const roadmapStyles = StyleSheet.create({
  guide: {
    width: windowWidth - 16,
    height: 0.28 * (windowHeight - 16),
    marginTop: 8,
    marginHorizontal: 8,
    borderRadius: 16,
  },
  form: {
    width: '100%',
    maxWidth: 560,
    alignSelf: 'center',
    marginTop: ipx ? 24 : 8,
    paddingHorizontal: ifSmall(12, 20),
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: 10, marginBottom: ifSmall(14, 20) },
  field: {
    flex: 1,
    height,
    paddingHorizontal: 18,
    borderRadius: height / 2,
    borderWidth: 2,
    borderColor: '#1e71fc',
    backgroundColor: 'rgba(50,80,108,0.42)',
    fontSize: ifSmall(14, 16),
    color: colors.text,
  },
  fieldValid: { borderColor: colors.good },
  go: {
    width: height * 1.3,
    height,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: height / 2,
    backgroundColor: '#1767e8',
  },
  goPressed: { backgroundColor: colors.selected },
  goText: textStyle(bold, ifSmall(15, 17)),
  offer: { ...textStyle(medium, ifSmall(17, 21), colors.text, ifSmall(23, 28)), textAlign: 'center' },
  terms: {
    marginTop: 10,
    ...textStyle(regular, ifSmall(13, 15), colors.textSoft, ifSmall(18, 21)),
    textAlign: 'center',
  },
});
