/*
 * Draws the parts of a health score as a wrapping row of small labelled bars. The parts are first
 * turned into a fixed list of labels, values and colours, and the renderer then maps that list to
 * views without knowing what each bar means.
 */
import type { ReactElement } from 'react';
import { Text, View } from 'react-native';
import { HealthScoreStyles as styles } from './HealthScoreStyles';
import { getHealthBarColor, getNegativeHealthBarColor } from './scoreColors';

/** The parts of the health score, each from 0 to 100. */
export interface ScoreParts {
  sleep?: number;
  activity?: number;
  /** How well the days keep to one time zone. In responses it is called `placesCircadian`. */
  places_circadian?: number;
  immune?: number;
  activityWorkouts?: number;
  meditation?: number;
  mood?: number;
}

interface Bar {
  label: string;
  /**
   * A missing value is drawn as 0, but keeps its label and its place in the row.
   */
  value?: number;
  color: string;
}

const graded = (label: string, value?: number): Bar => ({ label, value, color: getHealthBarColor(value) });

/**
 * Jet lag and immunity share one place. A rhythm above 0 and below 90 shows jet lag; a missing
 * rhythm, 0, or 90 and more shows immunity. The labels stay unique, as the renderer uses them as
 * keys.
 */
function getBars(parts: ScoreParts): Bar[] {
  const { places_circadian: rhythm } = parts;
  // Turns the rhythm round, so that a longer bar means more jet lag: a rhythm of 40 gives a bar of
  // 60%, with the hue 100 - 1.7 * 60 = -2, which is red.
  const lag = 100 - (rhythm ?? 0);
  return [
    graded('SLEEP', parts.sleep),
    graded('FITNESS', parts.activity),
    rhythm && rhythm < 90
      ? { label: 'JETLAG', value: Math.max(5, lag), color: getNegativeHealthBarColor(lag) }
      : graded('IMMUNITY', parts.immune),
    graded('WORKOUTS', parts.activityWorkouts),
    { label: 'MEDITATION', value: parts.meditation, color: '#3cefa9' },
    graded('MOOD', parts.mood),
  ];
}

export function renderHealthScoreBars(parts: ScoreParts, light?: boolean): ReactElement {
  return (
    <View style={styles.hsBars}>
      {getBars(parts).map(({ label, value = 0, color }) => (
        <View key={label} style={styles.hsBarItem}>
          <Text allowFontScaling={false} style={[styles.hsBarText, light && styles.hsBarTextLight]}>
            {label}
          </Text>
          <View style={[styles.hsBarShell, light && styles.hsBarShellLight]}>
            <View style={[styles.hsBarFill, { width: `${value}%`, backgroundColor: color }]} />
          </View>
        </View>
      ))}
    </View>
  );
}
