/*
 * Draws a day's step chunks as bars on a thin horizontal line, in a strip a little over half the
 * window wide. The bars themselves come from `ActivityHelpers`, which is handed the width, the
 * greatest height and three styles.
 */
import { View } from 'react-native';
import { getSizes } from '@/core/screen/ScreenSizes';
import type { StepChunk } from '@/core/steps/records';
import type { DateTime } from '@/core/time';
import { ActivityHelpers } from '@/shared/activities';
import { defineSheet, ifSmall } from '@/shared/styling';

interface Props {
  chunks?: readonly StepChunk[];
  date: DateTime;
  light?: boolean;
}

const { windowWidth } = getSizes();
/**
 * Both the strip's style and the bar renderer use this width; if they differed, the bars would no
 * longer match the line's length.
 */
const WIDTH = 0.55 * windowWidth;
const STRIP = 28;
/**
 * Must stay within `STRIP`, or the bars would stick out above and below: 24 in a strip of 28
 * leaves 2 on each side.
 */
const HIGHEST = ifSmall(20, 24);

/** When the day's steps were walked, and how briskly. */
export function StepChart({ chunks, date, light }: Props) {
  const styles = sheet(light);
  return (
    <View style={styles.strip}>
      <View style={styles.line} />
      <View style={styles.bars}>
        {ActivityHelpers.renderStepChunksForDay(
          chunks,
          date,
          WIDTH,
          styles.bar,
          HIGHEST,
          'center',
          styles.low,
          styles.high,
        )}
      </View>
    </View>
  );
}

const sheet = defineSheet(({ colors, pick }) => ({
  strip: { width: WIDTH, height: STRIP, marginTop: 4, justifyContent: 'center' },
  line: { position: 'absolute', left: 0, right: 0, top: STRIP / 2, height: 1, backgroundColor: colors.hairline },
  bars: { height: HIGHEST },
  bar: { borderRadius: 2, backgroundColor: 'rgba(135,200,215,0.95)' },
  low: { backgroundColor: 'rgba(70,150,155,0.95)' },
  high: { backgroundColor: pick('#fff', '#0e5a78'), opacity: 0.95 },
}));
