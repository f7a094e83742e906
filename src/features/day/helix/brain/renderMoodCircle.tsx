/*
 * Draws one survey result as a small circle with the rounded score inside. The time sets the
 * horizontal place through `pointAt`, while the score sets both the height and the hue. The circle
 * ignores touches, so they reach whatever lies beneath it.
 */
import { Text, View } from 'react-native';
import type { MoodScore } from '@/core/mood/records';
import type { DateTime } from '@/core/time';
import { defineSheet } from '@/shared/styling';
import { fonts } from '@/shared/theme';
import { pointAt } from '../axis';
import { moodHue } from './moodHue';

interface Look {
  date: DateTime;
  light?: boolean;
  zoomed: boolean;
}

/**
 * Must stay sorted from high to low, since `find` takes the first step that the total reaches: 85
 * fails at 90 and gets 15%. Totals below 40 fall back to 45%. The unrounded total is compared, so
 * 59.6 reads 60 but stays at 40%.
 */
const HEIGHTS = [
  { from: 90, top: '10%' },
  { from: 80, top: '15%' },
  { from: 70, top: '25%' },
  { from: 60, top: '30%' },
  { from: 40, top: '40%' },
] as const;

/** The result of a mood survey at the time of the answer: the better the mood, the higher the circle. */
export function renderMoodCircle({ key, time, total = 0 }: MoodScore, { date, light, zoomed }: Look) {
  const styles = sheet(light);
  const hue = moodHue(total);
  const size = zoomed ? 24 : 18;
  return (
    <View
      key={key}
      pointerEvents="none"
      style={[
        styles.circle,
        styles.fill,
        {
          top: HEIGHTS.find(({ from }) => total >= from)?.top ?? '45%',
          left: pointAt(time, date) - (zoomed ? 22 : 18),
          width: size,
          height: size,
          borderWidth: zoomed ? 1.5 : 0.75,
          borderColor: `hsla(${hue}, 96%, 55%, 0.65)`,
        },
      ]}
    >
      <Text
        allowFontScaling={false}
        numberOfLines={1}
        style={[styles.total, { color: `hsla(${hue}, 96%, 45%, 0.8)`, fontSize: total > 99 ? 7.5 : zoomed ? 10.5 : 9 }]}
      >
        {Math.round(total)}
      </Text>
    </View>
  );
}

const sheet = defineSheet(({ pick }) => ({
  circle: { position: 'absolute', borderRadius: 12, alignItems: 'center', justifyContent: 'center' },
  fill: {
    backgroundColor: pick('rgba(10,25,40,0.4)', '#ffffff'),
    boxShadow: pick(undefined, '0 1px 3px rgba(0,0,0,0.2)'),
  },
  total: { fontFamily: fonts.bold },
}));
