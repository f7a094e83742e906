/*
 * Draws the contents of the bubble for a mood or a meditation, items whose description has no
 * text. The mood badge shows the total in a colour that depends on it, followed by a word for each
 * feeling that is strong enough. The meditation badge shows a picture, the duration and, if there
 * is one, a name.
 */
import { Text, View } from 'react-native';
import type { ChatAttachments } from '@/core/insights/records';
import type { MindfulnessEntry } from '@/core/tarrow/records';
import { TextUtils } from '@/core/text/TextUtils';
import { FittedText } from '@/platform/FittedText';
import { RemoteImage } from '@/platform/RemoteImage';
import { HealthScoreHelpers } from '@/shared/healthscore';
import { bold, defineSheet, medium, pillShape, square, textStyle, useSheet } from '@/shared/styling';

/**
 * The record without null or undefined: `Bubble` tests for a mood before it draws the badge.
 */
type Mood = NonNullable<ChatAttachments['mood']>;

/** For each feeling, the badge shows the first word whose bound the value exceeds. */
const FEELINGS: readonly { of: keyof Mood; color: string; words: [above: number, word: string][] }[] = [
  {
    of: 'happiness',
    color: '#188e28',
    words: [
      [90, 'Very Happy'],
      [75, 'Happy'],
    ],
  },
  {
    of: 'energy',
    color: '#90be22',
    words: [
      [85, 'High energy'],
      [70, 'Strong'],
    ],
  },
  { of: 'social', color: '#1b9a94', words: [[80, 'Sociable']] },
  { of: 'wellness', color: '#0889dd', words: [[80, 'Calm']] },
];

export function XFeedMoodBadge({ mood }: { mood: Mood }) {
  const styles = useSheet(sheet);
  // A missing total reads "Mood 0%". The colour comes from the exact total and the text from the
  // rounded one, so 79.6 reads 80%.
  const total = mood.total ?? 0;
  const color = TextUtils.boost(HealthScoreHelpers.getHealthScoreColor(total), 0, 25, 10);
  return (
    <View style={styles.mood}>
      <View style={styles.dark}>
        <Text style={[styles.total, { color }]}>Mood {Math.round(total)}%</Text>
      </View>
      {FEELINGS.map(({ of, color: ground, words }) => {
        // The bounds must run from high to low, because the first match wins. Happiness of 92
        // gives "Very Happy", 90 gives "Happy" as it must be exceeded, and 75 gives no word. In
        // rising order, 92 would stop at "Happy". A missing value counts as 0.
        const word = words.find(([above]) => (mood[of] ?? 0) > above)?.[1];
        return word ? (
          <View key={of} style={[pillShape(ground), styles.pill]}>
            <Text style={styles.feeling}>{word}</Text>
          </View>
        ) : null;
      })}
    </View>
  );
}

export function XFeedMeditationBadge({ meditation: { service, source, duration } }: { meditation: MindfulnessEntry }) {
  const styles = useSheet(sheet);
  // For this service the source is a key from which picture and title are looked up. For others it
  // is shown as the name itself.
  const ours = service === 'x';
  const uri = ours ? TextUtils.getMeditationThumbUrl(source) : TextUtils.getMeditationAppUrl(source);
  const name = ours ? TextUtils.getMeditationTitle(source) : source;
  return (
    <View style={styles.meditation}>
      <RemoteImage source={{ uri }} style={styles.thumbnail} />
      <View style={styles.texts}>
        <FittedText style={styles.duration}>{`Meditated for ${TextUtils.durationFormat(duration)}`}</FittedText>
        {name ? <Text style={styles.source}>With {name}</Text> : null}
      </View>
    </View>
  );
}

const sheet = defineSheet(({ colors, text }) => ({
  mood: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 6 },
  // The total of a medium mood is yellow, and could not be read on the grey bubble.
  dark: pillShape(colors.text),
  total: textStyle(bold, 17),
  pill: { alignSelf: 'center' },
  feeling: textStyle(medium, 13, '#000'),
  meditation: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  thumbnail: { ...square(48), borderRadius: 12 },
  texts: { flexShrink: 1 },
  duration: { ...text.label, fontSize: 16 },
  source: { ...text.caption, color: colors.textMuted },
}));
