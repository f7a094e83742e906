import { StyleSheet } from 'react-native';
import { colors, fonts } from '@/shared/theme';

export const progressStyles = StyleSheet.create({
  page: { flex: 1, padding: 24, paddingBottom: 48, backgroundColor: colors.groundRaised },
  content: { flex: 1, alignItems: 'center', justifyContent: 'center', paddingBottom: 72 },
  title: {
    marginTop: 24,
    fontFamily: fonts.medium,
    fontSize: 26,
    lineHeight: 32,
    color: colors.text,
    textAlign: 'center',
  },
  text: {
    maxWidth: 420,
    marginTop: 12,
    fontFamily: fonts.regular,
    fontSize: 17,
    lineHeight: 24,
    color: colors.textSoft,
    textAlign: 'center',
  },
  cancel: { alignSelf: 'center', minWidth: 160 },
  start: { alignSelf: 'center', width: '100%', maxWidth: 420, minHeight: 56, backgroundColor: '#1767e8' },
});
