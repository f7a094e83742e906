import { memo } from 'react';
import { View } from 'react-native';
import { FittedText } from '@/platform/FittedText';
import { lazySheet, medium, textStyle } from '@/shared/styling';

const ANSWERS = [
  [85, 'Yes'],
  [75, 'Mostly'],
  [60, 'Sometimes'],
  [40, 'Rarely'],
  [30, 'Not really'],
  [0, 'No'],
] as const;

/** Above this score, the background is at least as bright as orange, too bright for white text. */
const BRIGHT_ABOVE = 15;

/** Answers a question about the user's health with a word such as "Rarely". `number` is a score of 0 to 100. */
export const SectionQuestionStatus = memo(function SectionQuestionStatus({ number }: { number?: number }) {
  const answer = ANSWERS.find(([above]) => (number ?? 0) > above)?.[1] ?? 'Unknown';
  const ground = number ? { backgroundColor: `hsla(${0.9 * number + 18}, 88%, 45%, 0.8)` } : undefined;
  return (
    <View style={[styles.sectionStatusBubble, ground]}>
      <FittedText style={[styles.sectionStatusBubbleText, (number ?? 0) > BRIGHT_ABOVE && styles.dark]}>
        {answer}
      </FittedText>
    </View>
  );
});

const styles = lazySheet({
  sectionStatusBubble: {
    minWidth: 80,
    borderRadius: 14,
    paddingHorizontal: 10,
    paddingVertical: 5,
    backgroundColor: 'rgba(255,255,255,0.12)',
  },
  sectionStatusBubbleText: { ...textStyle(medium, 13), textAlign: 'center' },
  dark: { color: '#000' },
});
