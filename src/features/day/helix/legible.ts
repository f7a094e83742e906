import { StyleSheet } from 'react-native';

/** For texts that lie on a chart: its lines don't run through them. */
export const legible = StyleSheet.create({
  dark: { borderRadius: 3, overflow: 'hidden', backgroundColor: 'rgba(5,11,20,0.72)' },
  light: { borderRadius: 3, overflow: 'hidden', backgroundColor: 'rgba(255,255,255,0.8)' },
});
