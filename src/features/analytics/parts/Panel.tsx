import type { ReactNode } from 'react';
import { type StyleProp, Text, View, type ViewStyle } from 'react-native';
import { mediaAddress } from '@/core/text/tables/media';
import { RemoteImage } from '@/platform/RemoteImage';
import { defineSheet, ifSmall, square, textSize, useSheet } from '@/shared/styling';
import { SectionQuestionStatus } from '../frame/SectionQuestionStatus';

/** The background colour is the same as that of the charts and food boxes between the panels. */
export const panelStyle = {
  marginHorizontal: 8,
  marginVertical: 5,
  borderRadius: 14,
  padding: 14,
  backgroundColor: '#171e30',
};

interface PanelProps {
  title?: string;
  subtitle?: string | false;
  centred?: boolean;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

export function Panel({ title, subtitle, centred, style, children }: PanelProps) {
  const styles = useSheet(sheet);
  return (
    <View style={[styles.panel, style]}>
      {title ? (
        <Text role="heading" style={[styles.title, centred && styles.centred]}>
          {title}
        </Text>
      ) : null}
      {subtitle ? <Text style={[styles.subtitle, centred && styles.centred]}>{subtitle}</Text> : null}
      {children}
    </View>
  );
}

interface QuestionProps {
  icon: 'time' | 'heart' | 'sunset' | 'sun';
  title: string;
  subtitle: string;
  /** The score that answers the question. It is shown as a word, and a missing score as "Unknown". */
  answer?: { score: number | undefined };
  /** Half as wide, so that two fit side by side. */
  half?: boolean;
  children: ReactNode;
}

/** A question about a habit, above a chart of the days that answer it. */
export function QuestionPanel({ icon, title, subtitle, answer, half, children }: QuestionProps) {
  const styles = useSheet(sheet);
  return (
    <Panel style={half && styles.half}>
      <View style={half ? styles.stacked : styles.header}>
        <RemoteImage
          alt=""
          source={{ uri: mediaAddress(`images/reports/sleep/${icon}_icon.png`) }}
          style={styles.icon}
        />
        <Text role="heading" style={half ? styles.smallQuestion : styles.question}>
          {title}
        </Text>
        {answer && <SectionQuestionStatus number={answer.score} />}
      </View>
      <Text style={[styles.subtitle, styles.reply]}>{subtitle}</Text>
      {children}
    </Panel>
  );
}

const sheet = defineSheet(({ text }) => ({
  panel: panelStyle,
  title: { ...text.heading, ...ifSmall(textSize(18, 22), textSize(20, 25)) },
  subtitle: { ...text.detail, ...textSize(14, 19), marginTop: 2 },
  centred: { textAlign: 'center' },
  half: { flex: 1, marginHorizontal: 0 },
  header: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  stacked: { gap: 6 },
  icon: { ...square(30), opacity: 0.85 },
  question: { ...text.label, ...ifSmall(textSize(15, 19), textSize(17, 21)), flex: 1 },
  smallQuestion: { ...text.label, ...textSize(15, 19) },
  reply: { flexGrow: 1, marginTop: 6, marginBottom: 14 },
}));
