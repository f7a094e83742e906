import { StyleSheet } from 'react-native';
import { getSizes } from '@/core/screen/ScreenSizes';
import { colors, fonts } from '@/shared/theme';

const { smallPhone, ipad } = getSizes();
export const PLACEHOLDER = '#1e71fc';
const KEY = 24;

export const loginEmailStyles = StyleSheet.create({
  column: { width: '100%', maxWidth: 600, alignSelf: 'center', paddingHorizontal: 24 },
  title: {
    marginTop: 64,
    marginBottom: ipad ? 100 : 24,
    fontFamily: fonts.medium,
    fontSize: smallPhone ? 28 : 34,
    lineHeight: smallPhone ? 34 : 42,
    color: colors.text,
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
  forgotText: { fontFamily: fonts.regular, fontSize: 15, color: colors.textSoft },
  submit: { minHeight: 52, marginTop: 4 },
  signup: { alignSelf: 'center', minHeight: 44, marginTop: 12, justifyContent: 'center', paddingHorizontal: 16 },
  signupText: { fontFamily: fonts.regular, fontSize: smallPhone ? 12 : 13, color: colors.textSoft },
  signupLink: { fontFamily: fonts.medium, color: colors.text },
});
