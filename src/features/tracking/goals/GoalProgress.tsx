import { Text, View } from 'react-native';
import type { GoalType } from '@/core/goals/records';
import { getSizes } from '@/core/screen/ScreenSizes';
import { type DateTime, now } from '@/core/time';
import { GoalHelpers } from '@/shared/goals';
import { Picture } from '@/shared/picture';
import { defineSheet, iconStyle, useSheet } from '@/shared/styling';
import { TickingTime } from '@/shared/ticking';
import { clampShare } from './goalDays';

const WIDTH = getSizes().windowWidth - 68;
const ARROW = 12;
/**
 * For these goals, the user has to hold a level instead of reaching an amount. So even a goal that is reached early can
 * still be missed.
 */
const HELD: GoalType[] = ['focus', 'weight', 'bodyfat'];

interface Props {
  goalType: GoalType;
  startTime?: DateTime;
  endTime: DateTime;
  /** From 0 to 1. */
  share: number;
  sentence: string;
}

/**
 * Aligns a text to the right, so that it ends at `share` of the bar's width. If `share` is less than `least`, the text
 * would not fit there, and begins at the left end of the bar instead.
 */
const endingAt = (share: number, least: number) =>
  share < least ? null : ({ textAlign: 'right', marginRight: WIDTH * (1 - share) } as const);

export function GoalProgress({ goalType, startTime, endTime, share, sentence }: Props) {
  const styles = useSheet(sheet);
  const daysLeft = endTime.diff(now(), 'day', true);
  if (daysLeft >= 7)
    return (
      <View style={[styles.section, styles.centred]}>
        <Text style={styles.soon}>Starting soon!</Text>
        <Text style={styles.countdown}>
          Starting in <TickingTime until={startTime} />
        </Text>
      </View>
    );

  const elapsed = clampShare((7 - daysLeft) / 7);
  const reached = share >= 0.99;
  return (
    <View style={styles.section}>
      {!reached && elapsed > 0 && elapsed < 1 && (
        <>
          <TickingTime until={endTime} precision={5} suffix="left" style={[styles.countdown, endingAt(elapsed, 0.4)]} />
          <Picture name="arrows/arrow-down.png" style={[styles.arrow, { marginLeft: WIDTH * elapsed - ARROW / 2 }]} />
        </>
      )}
      <View role="progressbar" aria-label="Progress" aria-valuenow={Math.round(100 * share)} style={styles.track}>
        <View style={[styles.fill, GoalHelpers.goalBackground(goalType), { width: Math.max(8, WIDTH * share) }]} />
      </View>
      <Text style={[styles.sentence, GoalHelpers.goalColor(goalType), endingAt(share, 0.44)]}>{sentence}</Text>
      <Text style={[styles.countdown, endingAt(reached ? 1 : share, 0.44)]}>
        {reached
          ? `🎉 Goal ${HELD.includes(goalType) && elapsed < 0.6 ? 'on track' : 'Complete'}`
          : `${Math.round(100 * share)}% complete`}
      </Text>
    </View>
  );
}

const sheet = defineSheet(({ colors, text }) => ({
  section: { width: WIDTH, minHeight: 130, alignSelf: 'center', justifyContent: 'center' },
  centred: { alignItems: 'center', gap: 4 },
  soon: text.heading,
  countdown: { ...text.caption, color: colors.textMuted },
  arrow: iconStyle(ARROW, colors.textMuted),
  track: { height: 12, marginBottom: 8, borderRadius: 6, overflow: 'hidden', backgroundColor: colors.panelSoft },
  fill: { height: 12, borderRadius: 6 },
  sentence: text.label,
}));
