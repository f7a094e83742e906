/*
 * Styles the login form and its password key, with sizes that are fixed when the module loads.
 */
import { StyleSheet } from 'react-native';
import { getSizes } from '@/core/screen/ScreenSizes';
import { ifSmall, medium, regular, textStyle } from '@/shared/styling';
import { colors, fonts } from '@/shared/theme';

const { ipad } = getSizes();
export const PLACEHOLDER = '#1e71fc';
/**
 * The key is placed by hand inside the field. Its top of 13 comes from (50 - 24) / 2, so a new
 * field height or a new KEY needs a new top. The padding in fieldWithKey follows KEY by itself,
 * now 24 + 24 + 12 = 60.
 */
const KEY = 24;

export const loginEmailStyles = StyleSheet.create({
  column: { width: '100%', maxWidth: 600, alignSelf: 'center', paddingHorizontal: 24 },
  title: {
    marginTop: 64,
    marginBottom: ipad ? 100 : 24,
    ...textStyle(medium, ifSmall(28, 34), colors.text, ifSmall(34, 42)),
    textAlign: 'center',
  },
  field: {
    minHeight: 50,
    marginBottom: 12,
    paddingHorizontal: 24,
    borderRadius: 25,
    backgroundColor: '#fff',
    fontSize: 17,
    color: '#0b1a26',
  },
  fieldWithKey: { paddingRight: 24 + KEY + 12 },
  key: { position: 'absolute', right: 24, top: 13, width: KEY, height: KEY },
  forgot: { alignSelf: 'center', minHeight: 44, justifyContent: 'center', paddingHorizontal: 16 },
  forgotText: textStyle(regular, 15, colors.textSoft),
  submit: { minHeight: 52, marginTop: 4 },
  signup: { alignSelf: 'center', minHeight: 44, marginTop: 12, justifyContent: 'center', paddingHorizontal: 16 },
  signupText: { ...textStyle(regular, ifSmall(12, 13), colors.textSoft), textAlign: 'center' },
  signupLink: { fontFamily: fonts.medium, color: colors.text },
});
