/*
 * Sizes the film from the window as it is when the module loads, with the dial's side as the unit
 * for its texts.
 */
import { StyleSheet } from 'react-native';
import { getSizes } from '@/core/screen/ScreenSizes';
import { fill, medium, textStyle } from '@/shared/styling';
import { colors, fonts } from '@/shared/theme';

const { windowWidth, windowHeight, ipx } = getSizes();
const height = windowHeight * (ipx ? 0.77 : 0.88);
/**
 * The smallest of the three limits wins, so at least 20 pixels stay free on either side of the
 * dial. A window of 390 by 844 with ipx gives a height of about 650 and a side of min(350, 377,
 * 560) = 350.
 */
const side = Math.min(windowWidth - 40, height * 0.58, 560);

export const filmStyles = StyleSheet.create({
  film: { position: 'absolute', top: ipx ? 42 : 8, left: 0, right: 0, height, alignItems: 'center' },
  dial: { width: side, height: side, marginTop: height * 0.1 },
  headline: {
    marginTop: side * 0.09,
    ...textStyle(medium, side * 0.068, colors.text, side * 0.09),
    textAlign: 'center',
  },
  layer: fill,
  moment: { alignItems: 'center', justifyContent: 'center' },
  value: textStyle(medium, side * 0.205, colors.text, side * 0.23),
  label: { fontFamily: fonts.regular, fontSize: Math.max(14, side * 0.05), color: colors.textSoft },
});
