/*
 * Styles for a full page with centred content above a single button.
 */
import { StyleSheet } from 'react-native';
import { medium, regular, textStyle } from '@/shared/styling';
import { colors } from '@/shared/theme';

/**
 * The button `start` fills the width up to 420, the same limit as `text`, so on wide windows it
 * doesn't outgrow the paragraph above it.
 */
export const progressStyles = StyleSheet.create({
  page: { flex: 1, padding: 24, paddingBottom: 48, backgroundColor: colors.groundRaised },
  content: { flex: 1, alignItems: 'center', justifyContent: 'center', paddingBottom: 72 },
  title: { marginTop: 24, ...textStyle(medium, 26, colors.text, 32), textAlign: 'center' },
  text: { maxWidth: 420, marginTop: 12, ...textStyle(regular, 17, colors.textSoft, 24), textAlign: 'center' },
  cancel: { alignSelf: 'center', minWidth: 160 },
  start: { alignSelf: 'center', width: '100%', maxWidth: 420, minHeight: 56, backgroundColor: '#1767e8' },
});
