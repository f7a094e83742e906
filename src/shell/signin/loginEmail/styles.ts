import { StyleSheet } from 'react-native';
import { getSizes } from '@/core/screen/ScreenSizes';
import { medium, regular, step, words } from '@/shared/styling';
import { colors, fonts } from '@/shared/theme';

const { ipad } = getSizes();
export const PLACEHOLDER = '#1e71fc';
const KEY = 24;

export const loginEmailStyles = StyleSheet.create({
  column: { width: '100%', maxWidth: 600, alignSelf: 'center', paddingHorizontal: 24 },
  title: {
    marginTop: 64,
    marginBottom: ipad ? 100 : 24,
    ...words(medium, step(28, 34), colors.text, step(34, 42)),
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
  forgotText: words(regular, 15, colors.textSoft),
  submit: { minHeight: 52, marginTop: 4 },
  signup: { alignSelf: 'center', minHeight: 44, marginTop: 12, justifyContent: 'center', paddingHorizontal: 16 },
  signupText: { ...words(regular, step(12, 13), colors.textSoft), textAlign: 'center' },
  signupLink: { fontFamily: fonts.medium, color: colors.text },
});
