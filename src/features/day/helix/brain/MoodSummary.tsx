/*
 * Draws the last mood of the list as a coloured box, nearly as wide as the elapsed part of the
 * day. The total score picks one hue, which tints the gradient and the icon, and either the
 * background or the title, depending on the theme. The elapsed part of the day decides how much
 * text is shown, and the age of the mood decides whether there is an update pill.
 */
import { memo } from 'react';
import { Text, View } from 'react-native';
import type { MoodScore } from '@/core/mood/records';
import { TextUtils } from '@/core/text/TextUtils';
import { Picture } from '@/shared/picture';
import { lazySheet } from '@/shared/styling';
import { fonts } from '@/shared/theme';
import { Touchable } from '@/shared/ui';
import { BoxGradient, DARK_BOX_COLOR } from '../boxes';
import { moodHue } from './moodHue';

interface Props {
  moods: readonly MoodScore[];
  /** How much of the day has gone by, in percent, unrounded. */
  percent: number;
  light?: boolean;
  handleMoodPress?: () => void;
}

/**
 * In seconds. After 15 minutes the UPDATE pill appears, provided that more than 40% of the day has
 * gone by.
 */
const RECENT = 900;
/**
 * After two hours the pill turns bright. Keep this above `RECENT`, as the bright style is only
 * reached inside that check.
 */
const OLD = 7200;

/**
 * Caps a value at 100 before rounding, so 103.4 becomes 100% and 66.6 becomes 67%.
 */
const share = (value: number): string => `${Math.round(Math.min(100, value))}%`;

/** The latest mood; once it is old, also a prompt to log a new one. */
export const MoodSummary = memo(function MoodSummary({ moods, percent, light, handleMoodPress }: Props) {
  // The list must run from the oldest to the newest mood, because only its last element is read.
  // An empty list draws nothing.
  const latest = moods.at(-1);
  if (!latest) return null;
  const { total = 0, time, happiness, energy, social } = latest;
  // A total of 80 gives hue 88, which still sets the gradient's `opaque` flag. A total of 81 gives
  // 90 and doesn't.
  const hue = moodHue(total);
  // The difference is in milliseconds, hence the division. A mood without a time gets age 0, so it
  // never has the pill.
  const age = time ? (Date.now() - time.valueOf()) / 1000 : 0;
  return (
    <Touchable
      onPress={handleMoodPress}
      label={`Mood, ${Math.round(total)}%`}
      style={[
        styles.box,
        { width: `${percent - 3.2}%`, backgroundColor: light ? `hsla(${hue}, 88%, 28%, 0.98)` : DARK_BOX_COLOR },
      ]}
      underlay="rgba(0,0,0,0.64)"
    >
      <BoxGradient light={light} accent={`hsl(${hue}, 90%, 60%)`} opaque={hue < 90} />
      <Picture name={TextUtils.getIconImage('mood')} tint={`hsla(${hue}, 96%, 80%, 0.64)`} style={styles.icon} />
      <View style={styles.texts}>
        <Text
          numberOfLines={1}
          style={[styles.title, { color: light ? 'rgba(255,255,255,0.85)' : `hsla(${hue}, 96%, 75%, 0.64)` }]}
        >
          MOOD
        </Text>
        <Text style={styles.total}>
          {Math.round(total)}%{percent > 40 && ' total'}
        </Text>
        {percent > 60 && (
          <Text style={styles.parts}>
            {`Happiness ${share(happiness)} · Energy ${share(energy)} · Social ${share(social)}`}
          </Text>
        )}
      </View>
      {percent > 40 && age > RECENT && (
        <View style={styles.update}>
          {percent > 50 && <Text style={styles.age}>{TextUtils.measureTimestamp(time)}</Text>}
          <Text style={[styles.pill, age > OLD && styles.brightPill]}>UPDATE</Text>
        </View>
      )}
    </Touchable>
  );
});

const styles = lazySheet({
  box: {
    flexDirection: 'row',
    gap: 8,
    margin: 4,
    marginHorizontal: 7,
    padding: 10,
    borderRadius: 12,
    overflow: 'hidden',
  },

  icon: { width: 24, height: 24 },
  texts: { flex: 1 },
  title: { fontFamily: fonts.medium, fontSize: 11, letterSpacing: 2 },
  total: { fontFamily: fonts.medium, fontSize: 15, color: '#ffffff' },
  parts: { fontFamily: fonts.regular, fontSize: 10, color: 'rgba(255,255,255,0.7)' },
  update: { alignItems: 'flex-end', justifyContent: 'center', gap: 4 },
  age: { fontFamily: fonts.regular, fontSize: 9, color: 'rgba(255,255,255,0.6)' },
  pill: {
    paddingHorizontal: 8,
    paddingVertical: 3,
    borderRadius: 9,
    overflow: 'hidden',
    fontFamily: fonts.medium,
    fontSize: 8,
    letterSpacing: 1,
    color: '#ffffff',
    backgroundColor: 'rgba(205,225,255,0.22)',
  },
  brightPill: { backgroundColor: 'rgba(18,80,200,0.8)' },
});
