/*
 * Draws the hexagon with the total score in its middle and a title above and below it. The
 * caller's score object decides between three results: nothing without an object, a spinner
 * without a total, and otherwise the rounded number.
 */
import type { ReactElement } from 'react';
import { Text, View } from 'react-native';
import { Picture } from '@/shared/picture';
import { Spinner } from '@/shared/ui';
import { HealthScoreStyles as styles } from './HealthScoreStyles';
import { getHealthScoreColor } from './scoreColors';

export interface BubbleScore {
  /**
   * Null, undefined and 0 all count as not there yet, so they show the spinner.
   */
  totalScore?: number | null;
  /** The score is only an estimate. */
  lite?: boolean;
}

export function renderHealthScoreBubble(score: BubbleScore | null | undefined, smaller?: boolean): ReactElement | null {
  if (!score) return null;
  const { totalScore, lite } = score;
  // This is an array inside the style arrays below, which React Native flattens in order, so the
  // lite colours and sizes override the normal ones.
  const title = [styles.healthScoreHexTitle, lite && styles.healthScoreHexTitleLite];
  // Used just for estimates. It compares the score before rounding: 65 gives HEALTHSPAN, while
  // 65.5 gives LIFESPAN and is drawn as 66.
  const lifespan = (totalScore ?? 0) > 65 ? 'LIFESPAN' : 'HEALTHSPAN';
  return (
    <View style={[styles.healthScoreBubble, smaller && styles.healthScoreBubbleSmaller]}>
      <Picture
        name={lite ? 'insights/hex_dots.png' : 'insights/hex.png'}
        style={[styles.healthScoreBubbleHex, smaller && styles.healthScoreBubbleHexSmaller]}
        tint={getHealthScoreColor(totalScore)}
      />
      <Text style={[title, styles.healthScoreHexTitleTop]}>{lite ? 'ESTIMATED' : 'HEALTH'}</Text>
      <Text style={[title, styles.healthScoreHexTitleBottom]}>{lite ? lifespan : 'SCORE'}</Text>
      {totalScore ? (
        <Text
          allowFontScaling={false}
          style={[styles.healthScoreBubbleNumber, smaller && styles.healthScoreBubbleNumberSmaller]}
        >
          {Math.round(totalScore)}
        </Text>
      ) : (
        <Spinner size="large" color="rgba(255,255,255,0.2)" />
      )}
    </View>
  );
}
