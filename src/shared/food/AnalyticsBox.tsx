/*
 * Frames a piece of food analysis in a dark box: title and subtitle on top, the caller's content
 * below them, and a tip at the bottom if there is one.
 */
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { bold, ifSmall, paleBlue, system, textSize, textStyle } from '@/shared/styling';

interface Props {
  title: string;
  subtitle: string;
  /** Shown at the bottom of the box. */
  tip?: string;
  children: ReactNode;
}

export function AnalyticsBox({ title, subtitle, tip, children }: Props) {
  return (
    <View style={styles.analyticsBox}>
      <Text style={styles.analyticsBoxTitle}>{title}</Text>
      <Text style={styles.analyticsBoxSubtitle}>{subtitle}</Text>
      {children}
      {tip ? <Text style={styles.analyticsBoxTip}>{tip}</Text> : null}
    </View>
  );
}

/**
 * Shared by the subtitle and the tip, which add their own sizes and margins after spreading it.
 * The const assertion keeps the weight a literal type, as a text style requires.
 */
const quiet = { fontFamily: system, fontWeight: '500', color: paleBlue(0.64) } as const;

const styles = StyleSheet.create({
  analyticsBox: { borderRadius: 14, marginHorizontal: 8, marginBottom: 10, padding: 14, backgroundColor: '#161c2c' },
  analyticsBoxTitle: textStyle(bold, 22),
  analyticsBoxSubtitle: { ...quiet, ...ifSmall(textSize(11, 12), textSize(13, 16)), marginTop: 4 },
  analyticsBoxTip: { ...quiet, fontSize: 11, lineHeight: 15, marginTop: 10 },
});
