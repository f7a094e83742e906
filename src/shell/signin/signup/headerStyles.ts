/*
 * Styles for a header as wide as the window, with a square figure, a title, a row of gender
 * choices and a slanted lower edge, sized when the module loads.
 */
import { StyleSheet } from 'react-native';
import { getSizes } from '@/core/screen/ScreenSizes';
import { fill, ifSmall, medium, regular, textStyle } from '@/shared/styling';
import { colors } from '@/shared/theme';

const { windowWidth, ipx } = getSizes();
const figure = ifSmall(128, 168);

/**
 * The gender row has a corner radius of 22 and a padding of 3, so the choices inside use 22 - 3 =
 * 19 to keep the curves parallel. That is also half their minimum height of 38, which makes their
 * ends round.
 */
export const headerStyles = StyleSheet.create({
  header: {
    width: windowWidth,
    minHeight: 260,
    marginBottom: ipx ? 16 : 12,
    paddingTop: ifSmall(20, 28),
    paddingBottom: 40,
    paddingHorizontal: 24,
    alignItems: 'center',
    justifyContent: 'flex-end',
    overflow: 'hidden',
    backgroundColor: '#0a2034',
  },
  ground: { ...fill, opacity: 0.2 },
  figure: { width: figure, height: figure },
  title: { marginTop: 8, ...textStyle(medium, ifSmall(24, 30), colors.text, ifSmall(30, 37)) },
  genders: {
    flexDirection: 'row',
    width: '100%',
    maxWidth: 360,
    marginTop: 12,
    padding: 3,
    borderRadius: 22,
    borderWidth: 1,
    borderColor: colors.hairline,
    backgroundColor: 'rgba(2,7,15,0.6)',
  },
  gender: { flex: 1, minHeight: 38, alignItems: 'center', justifyContent: 'center', borderRadius: 19 },
  genderChosen: { backgroundColor: '#334f7b' },
  genderText: textStyle(medium, 15, colors.textSoft),
  genderTextChosen: { color: colors.text },
  email: { marginTop: 8, ...textStyle(regular, 14, colors.textSoft) },
  slant: { position: 'absolute', left: 0, bottom: 0 },
});
