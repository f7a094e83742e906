/*
 * Shows one night as a panel that can be pressed, with a score card inside it when the night has
 * been scored. The night passes its duration and score down to the card, which turns each
 * available part of the score into a small row with a title, a bar and a value. Parts that are
 * missing are left out, so a night with little data still gives a complete panel.
 */
import { memo } from 'react';
import { Text, View } from 'react-native';
import type { Night as NightRecord, NightScore } from '@/core/sleep/records';
import { TextUtils } from '@/core/text/TextUtils';
import { HealthScoreHelpers } from '@/shared/healthscore';
import { Picture } from '@/shared/picture';
import { defineSheet, fill, iconStyle, ifSmall, paleBlue, square, textSize, useSheet } from '@/shared/styling';
import { Touchable } from '@/shared/ui';
import { Panel } from '../parts/Panel';
import type { DayPress } from '../usePressHandlers';
import { eveningOf } from './sleepBars';

/**
 * A press reports the night's `date`, or its `key` if it has no date. The card appears when
 * `score` has at least one field, because an empty object would otherwise draw a ring at 0%.
 */
export const Night = memo(function Night({ night, handleDayPress }: { night: NightRecord; handleDayPress: DayPress }) {
  const { date, key, startTime, duration, score } = night;
  // Reads "Sleep on Friday night" when the evening is known, and "Sleep on this night" when it
  // isn't.
  const title = `Sleep on ${eveningOf(night)?.format('dddd') ?? 'this'} night`;
  const subtitle = startTime ? `Starting ${startTime.format('MMMM D, h:mm a')}` : undefined;
  return (
    <Touchable
      label={`${title}. ${subtitle ?? ''}`}
      pressedOpacity={0.9}
      onPress={() => handleDayPress(date ?? key ?? '')}
    >
      <Panel title={title} subtitle={subtitle}>
        {score && Object.keys(score).length > 0 ? <SleepScoreCard duration={duration} score={score} /> : null}
      </Panel>
    </Touchable>
  );
});

/**
 * Any single field of `score` may be missing. A missing total counts as 0, and the optional rows
 * also disappear when their deciding number is 0.
 */
function SleepScoreCard({ duration, score }: { duration?: number; score: NightScore }) {
  const styles = useSheet(sheet);
  // `interruptions` has no score of its own. Its row borrows the total for the colour of the title
  // and leaves out the bar, and it is hidden if `sleep` has `overlaps`.
  const { durationScore, rhrScore, rhrValue, hrvScore, hrvMaxScore, hrvMaxValue, interruptions, sleep } = score;
  const total = score.total ?? 0;
  const slept = TextUtils.durationFormat(duration);
  // An empty label is replaced too, because of `||`. Labels under 40 characters get the larger
  // text of `shortLabel`.
  const label = score.label || `Slept ${slept}`;
  return (
    <View style={styles.card}>
      <View style={styles.graphic}>
        <View style={styles.ring}>
          <Picture name="algo/sleep_bg.png" style={styles.layer} />
          <Picture name={TextUtils.getSleepScoreImage(total)} style={styles.layer} />
          <Text style={[styles.total, { color: HealthScoreHelpers.getTextScoreColor(total) }]}>{`${total}%`}</Text>
          <Text style={styles.rested}>RESTED</Text>
          <Picture name="sleep/icon.png" style={styles.moon} />
        </View>
        <Text style={[styles.label, label.length < 40 && styles.shortLabel]}>{label}</Text>
      </View>
      <View style={styles.factors}>
        <Factor title="TIMING" score={durationScore} value={slept} />
        {rhrScore ? <Factor title="HEART " score={rhrScore} value={rhrValue ? `${rhrValue} bpm` : ''} /> : null}
        {hrvScore ? <Factor title="BRAIN" score={hrvScore} value={`${hrvScore}% restored`} /> : null}
        {hrvMaxValue ? <Factor title="PEAK HRV" score={hrvMaxScore} value={`${hrvMaxValue} ms max`} /> : null}
        {interruptions && !sleep?.overlaps ? (
          <Factor title="INTERRUPTIONS" score={total} value={`${interruptions}x`} withoutBar />
        ) : null}
      </View>
    </View>
  );
}

function Factor({
  title,
  score,
  value,
  withoutBar,
}: {
  title: string;
  /**
   * Without a score the bar has no width. The bar stops at 100%, so 120 fills it exactly, but the
   * colour is chosen from the score as given.
   */
  score?: number;
  value: string;
  withoutBar?: boolean;
}) {
  const styles = useSheet(sheet);
  const color = HealthScoreHelpers.getTextScoreColor(score);
  return (
    <View>
      <Text style={[styles.factor, { color }]}>{title}</Text>
      {!withoutBar && (
        <View style={styles.track}>
          <View style={[styles.bar, { width: `${Math.min(100, score ?? 0)}%`, backgroundColor: color }]} />
        </View>
      )}
      <Text style={styles.value}>{value}</Text>
    </View>
  );
}

/**
 * Chosen once, when the module loads. The ring and both of its picture layers use this size, so
 * that the pictures cover each other exactly.
 */
const RING = ifSmall(132, 160);

/**
 * In `layer`, `square` comes after `fill` so that its size wins over any that `fill` sets. The
 * `bar` has no width or colour here, since both depend on the score.
 */
const sheet = defineSheet(({ colors, text }) => ({
  card: { flexDirection: 'row', alignItems: 'center', gap: 16, marginTop: 12 },
  graphic: { width: '54%', alignItems: 'center' },
  ring: { ...square(RING), alignItems: 'center', justifyContent: 'center' },
  layer: { ...fill, ...square(RING), resizeMode: 'contain' },
  total: { ...text.numeral, ...ifSmall(textSize(25, 30), textSize(32, 34)) },
  rested: { ...text.overline, fontSize: ifSmall(10.5, 12) },
  moon: { ...iconStyle(ifSmall(16, 20), colors.textSoft), position: 'absolute', bottom: ifSmall(21, 25) },
  label: {
    ...text.caption,
    ...ifSmall(textSize(11, 14), textSize(13, 16)),
    color: colors.textMuted,
    textAlign: 'center',
    marginTop: 6,
  },
  shortLabel: ifSmall(textSize(14, 16), textSize(17, 20)),
  factors: { flex: 1, gap: 8 },
  factor: { ...text.overline, ...ifSmall(textSize(11, 12), textSize(13, 14)) },
  track: { height: 3, borderRadius: 1.5, marginVertical: 3, backgroundColor: paleBlue(0.12) },
  bar: { height: 3, borderRadius: 1.5 },
  value: { ...text.caption, color: colors.textMuted },
}));
