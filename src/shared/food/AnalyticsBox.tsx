import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { styles } from './styles';

interface Props {
  title: string;
  subtitle: string;
  /** Under everything else. */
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
