/*
 * Holds the look of the sign-up form: its fields, the email warning, the checkbox row, the submit
 * button and the terms. Several entries are partial and only work on top of a base entry, so their
 * place in a style array matters.
 */
import { StyleSheet } from 'react-native';
import { inBrowser } from '@/platform/os';
import { ifSmall, medium, regular, textStyle } from '@/shared/styling';
import { colors, fonts } from '@/shared/theme';

export const PLACEHOLDER_COLOR = '#7c9bb3';
/**
 * The common vertical distance. Labels add 4 to it, which gives 12 or 16 above them, and the two
 * name fields use it as the space between them.
 */
const gap = ifSmall(8, 12);

/**
 * `email` goes over `field`, and `emailValid` or `emailTaken` over both, since these two change
 * nothing but the border color. In the same way `boxTicked` recolors `box` and keeps its size, so
 * ticking doesn't move the text beside it.
 */
export const signupStyles = StyleSheet.create({
  form: { width: '100%', maxWidth: 560, alignSelf: 'center', paddingHorizontal: ifSmall(16, 24) },
  label: { marginTop: gap + 4, marginBottom: 8, ...textStyle(medium, ifSmall(13, 16)) },
  field: {
    minHeight: ifSmall(42, 48),
    marginBottom: gap,
    paddingHorizontal: 18,
    borderRadius: 24,
    borderWidth: 1,
    borderColor: colors.hairline,
    backgroundColor: 'rgba(50,80,108,0.42)',
    fontSize: ifSmall(12, 13),
    color: colors.text,
  },
  email: { borderWidth: 2, borderColor: '#1e71fc' },
  emailValid: { borderColor: colors.good },
  emailTaken: { borderColor: colors.bad },
  warning: { marginBottom: gap, padding: 18, gap: 14, borderRadius: 20, backgroundColor: 'rgba(255,90,95,0.14)' },
  warningText: textStyle(regular, ifSmall(13, 15), colors.text, ifSmall(18, 21)),
  names: { flexDirection: 'row', gap },
  name: { flex: 1 },
  // On some phones, password dots look wrong in any font but the system's.
  password: inBrowser ? {} : { fontFamily: fonts.system },
  accept: { flexDirection: 'row', alignItems: 'center', minHeight: 48 },
  box: {
    width: 26,
    height: 26,
    marginRight: 12,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 8,
    borderWidth: 1,
    borderColor: 'rgba(205,225,255,0.34)',
  },
  boxTicked: { borderColor: colors.selected, backgroundColor: '#1767e8' },
  check: { width: 18, height: 18 },
  checkFaint: { opacity: 0.25 },
  acceptText: { flex: 1, ...textStyle(regular, ifSmall(13, 15)) },
  submit: { marginTop: gap, paddingVertical: ifSmall(16, 24), backgroundColor: '#1767e8' },
  terms: {
    marginTop: 16,
    ...textStyle(regular, ifSmall(12, 13), colors.textSoft, ifSmall(17, 19)),
    textAlign: 'center',
  },
  link: { color: colors.text, textDecorationLine: 'underline' },
});
