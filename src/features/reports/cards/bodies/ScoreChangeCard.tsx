/*
 * Shows how a score has changed: an arrow and a title, a chart of the values, and a ring with the
 * grade of the latest one, above a foot with the subtitle. `ScoreChangeCard` prepares the list of
 * values once, and both the ring and the chart read it. The styles come from calling `sheet` with
 * an explicit scheme instead of through `useSheet`, which lets the two halves of the card use
 * different schemes.
 */
import { useMemo } from 'react';
import { Text, View } from 'react-native';
import { getSizes } from '@/core/screen/ScreenSizes';
import { TextUtils } from '@/core/text/TextUtils';
import { FittedText } from '@/platform/FittedText';
import { GradientChart } from '@/shared/chart';
import { getScoreGrade } from '@/shared/healthscore/scoreWords';
import { SlantView } from '@/shared/image';
import { Picture } from '@/shared/picture';
import { bold, defineSheet, fill, iconStyle, square, textStyle } from '@/shared/styling';
import { CARD_PADDING, cardTextStyles, FakeButton } from '../parts';
import { type CardOf, withoutMissing } from '../records';

/**
 * Keeps 150 of the window free for what stands beside and around the chart. A window of 360 gives
 * 210, and from 400 on the cap of 250 applies.
 */
const CHART_WIDTH = Math.min(250, getSizes().windowWidth - 150);
/**
 * Used by both the slanted edge and the foot, which have to match to look like one surface.
 */
const PALE = '#e8ecf0';
const STOPS = [
  { color: '#416c95', percentValue: 0.9 },
  { color: '#3d5663', percentValue: 0.1 },
];

/**
 * The lower part of the card is pale in both color schemes. The heading follows the app's color scheme, so that the card is
 * not too bright at night.
 */
export function ScoreChangeCard({
  item: { title, subtitle, data },
  light,
}: {
  item: CardOf<'hscore_diff'>;
  light: boolean;
}) {
  const styles = sheet(light);
  // Missing points are dropped, but a point without a value stays as 0 and so keeps its place in
  // the order. The memo returns the same array until `data` changes, and the chart's own memo
  // relies on that.
  const values = useMemo(() => withoutMissing(data?.points).map(({ value }) => value ?? 0), [data]);
  const delta = data?.delta ?? 0;
  // Takes the points to run from oldest to newest. Without points, the ring shows the grade for 0.
  const latest = values.at(-1) ?? 0;
  return (
    <>
      <View style={styles.heading}>
        <View style={styles.row}>
          <Picture
            name={delta > 0 ? 'arrows/arrow-up-big.png' : 'arrows/arrow-down.png'}
            style={delta > 0 ? styles.up : styles.down}
          />
          <View style={styles.grow}>
            <FittedText style={[styles.title, delta < 0 && styles.worse]}>{title}</FittedText>
          </View>
        </View>
        <View style={styles.row}>
          <View style={styles.grow}>{values.length > 3 && <ScoreChangeChart values={values} />}</View>
          <View style={styles.ring}>
            <Picture name="algo/sleep_bg.png" style={styles.track} />
            <Picture name={TextUtils.getSleepScoreImage(latest)} style={fill} />
            <Text allowFontScaling={false} style={styles.grade}>
              {getScoreGrade(latest, false)}
            </Text>
          </View>
        </View>
        <SlantView color={PALE} height={24} style={styles.slant} />
      </View>
      <View style={[styles.row, styles.foot]}>
        <Text style={[sheet(true).subtitle, styles.grow]}>{subtitle}</Text>
        <View>
          <FakeButton small text="View Analytics" />
        </View>
      </View>
    </>
  );
}

function ScoreChangeChart({ values }: { values: number[] }) {
  // x runs from 0 to just below 1, and y is 90% of the value. The filter leaves out zeros, so a
  // missing value does not pull the line down, and also the first point, whose x is 0. Of 70, 0,
  // 80 and 90, the points (0.5, 72) and (0.75, 81) remain.
  const data = useMemo(
    () => values.map((value, index) => ({ x: index / values.length, y: 0.9 * value })).filter(({ x, y }) => x && y),
    [values],
  );
  return (
    <GradientChart data={data} width={CHART_WIDTH} height={80} margin={8} strokeWidth={2.8} gradientData={STOPS} />
  );
}

/**
 * The foot is pale in both schemes, so the card takes the foot's text style from `sheet(true)`
 * whatever `light` says.
 */
const sheet = defineSheet((look) => {
  const { colors, pick } = look;
  const { title, subtitle } = cardTextStyles(look);
  const edge = CARD_PADDING + 4;
  return {
    title,
    subtitle,
    heading: { gap: 4, padding: edge, paddingBottom: 30, overflow: 'hidden', backgroundColor: pick('#101a28', '#fff') },
    row: { flexDirection: 'row', alignItems: 'center', gap: 10 },
    grow: { flex: 1 },
    up: iconStyle(18, colors.good),
    down: iconStyle(18, colors.bad),
    worse: { color: colors.bad },
    ring: { ...square(80), alignItems: 'center', justifyContent: 'center' },
    track: { ...fill, tintColor: colors.hairline },
    grade: textStyle(bold, 28, colors.text),
    slant: { position: 'absolute', left: 0, bottom: -1 },
    foot: { padding: edge, paddingTop: 8, paddingBottom: 14, backgroundColor: PALE },
  };
});
