import { type ReactNode, useContext } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import type { Night, SleepItem } from '@/core/sleep/records';
import type { StepChunk } from '@/core/steps/records';
import type { TimeSpan } from '@/core/text/durations';
import { TextUtils } from '@/core/text/TextUtils';
import type { DateTime } from '@/core/time';
import { ActivityHelpers } from '@/shared/activities';
import { CardLayoutHelpers } from '@/shared/cards';
import { inkBlue, lazySheet } from '@/shared/styling';
import type { CardProps } from '../CardProps';
import { LightBackgroundContext } from './CardText';
import { absoluteFromTop, pt } from './measures';

type Box = StyleProp<ViewStyle>;

/** A part of an axis, in percent of its length. */
export interface AxisRange {
  start: number;
  end: number;
}

/** Returns the position of a time span on the axis of a day. Times before that day are negative. */
export function axisRangeOf(spell: TimeSpan | null | undefined, day: DateTime): AxisRange | undefined {
  if (!spell?.startTime || !spell.endTime) return undefined;
  const at = (time: DateTime) => TextUtils.getTimePercentOfDay(time, day);
  return { start: at(spell.startTime), end: at(spell.endTime) };
}

/**
 * Like `axisRangeOf`, but a night that began the evening before starts at 0. It is left out if almost nothing of it is on
 * this day.
 */
export function axisRangeOfNight(night: TimeSpan | null | undefined, day: DateTime): AxisRange | undefined {
  const stretch = axisRangeOf(night, day);
  if (!stretch || stretch.start >= 0) return stretch;
  return stretch.end < 5 ? undefined : { ...stretch, start: 0 };
}

/**
 * Returns the parts of a night that were slept. The time in bed overlaps them, so it only counts if nothing else is known.
 */
export function sleepPeriodsOf(night: Pick<Night, 'items'> | null | undefined): SleepItem[] {
  const items = night?.items ?? [];
  const asleep = items.filter(({ sleepType }) => sleepType !== 'InBed');
  return asleep.length ? asleep : items;
}

/** A bar on an axis that is as wide as the bar's parent. */
export const AxisBar = ({ start, end, style, children }: AxisRange & { style: Box; children?: ReactNode }) => (
  <View style={[styles.bar, { left: `${start}%`, width: `${end - start}%` }, style]}>{children}</View>
);

interface AxisProps {
  kind: 'arrows' | 'arrows-up' | 'line-up' | 'long' | 'numbers' | 'hours';
  /** The position of the axis. Its left and right edges must be those of the chart. */
  frame: Box;
  hideFirst?: boolean;
  /** The axis is for a night, and runs from noon to noon. */
  night?: boolean;
  /** The axis is on a coloured card. */
  bright?: boolean;
}

/** The hours of a day along a chart. */
export function HourAxis({ kind, frame, hideFirst, night, bright }: AxisProps) {
  const onLight = useContext(LightBackgroundContext);
  const text = [styles.hour, bright && styles.brightHour, onLight && styles.darkHour];
  return CardLayoutHelpers.renderTimeTicks(kind, !onLight && !bright, frame, hideFirst, text, night);
}

export const chunksOfDay = ({ stepChunks }: CardProps): StepChunk[] => (Array.isArray(stepChunks) ? stepChunks : []);

interface StepCountGraphProps {
  card: CardProps;
  width: number;
  height: number;
  style: Box;
  looks?: { bar: Box; low?: Box; high?: Box };
}

/** The day's steps as bars on both sides of a line, from midnight to midnight. */
export function StepCountGraph({ card, width, height, style, looks = { bar: styles.steps } }: StepCountGraphProps) {
  const { bar, low, high } = looks;
  return (
    <View style={[styles.graph, { width, height }, style]}>
      <View style={[absoluteFromTop(height / 2, 1), styles.middleLine]} />
      {ActivityHelpers.renderStepChunksForDay(chunksOfDay(card), card.date, width, bar, height, 'center', low, high)}
    </View>
  );
}

const styles = lazySheet({
  bar: { position: 'absolute' },
  hour: { fontSize: pt(10), lineHeight: pt(13) },
  brightHour: { color: 'rgba(255,255,255,0.85)' },
  darkHour: { color: inkBlue(0.7) },
  graph: { position: 'absolute' },
  middleLine: { backgroundColor: 'rgba(255,255,255,0.18)' },
  steps: { borderRadius: 2, backgroundColor: 'rgba(255,255,255,0.85)' },
});
