import { memo } from 'react';
import { type StyleProp, StyleSheet, Text, type TextStyle } from 'react-native';
import { TextUtils } from '@/core/text/TextUtils';
import type { DateTime } from '@/core/time';
import { ageInYears, type ViewerAgeFields, YEAR_MS } from './age';
import { FASTEST_TICK, useClock } from './useClock';

const LENGTHS = { hour: 3_600_000, day: 86_400_000, year: YEAR_MS };

interface Counter {
  /**
   * Whether the text keeps updating. Pass whether the tab is visible; the clock pauses by itself while another screen
   * covers this one.
   */
  running?: boolean;
  /** Words that follow after a blank: "remaining", "left", "years old". */
  suffix?: string;
  style?: StyleProp<TextStyle>;
}

interface Props extends Counter {
  /** Counts up from this time … */
  since?: DateTime | null;
  /** … or down to this one, where it stops at zero. */
  until?: DateTime | null;
  unit?: keyof typeof LENGTHS;
  /** The number of decimals. */
  precision?: number;
}

/**
 * Shows a duration that keeps updating, such as "2.41666667 days remaining". Inside another text, it inherits that text's
 * style.
 */
export const TickingTime = memo(function TickingTime(props: Props) {
  const { since, until, unit = 'day', precision = 8, running = true, suffix, style } = props;
  const time = (until ?? since)?.valueOf();
  const known = time !== undefined && !Number.isNaN(time);
  const arrived = Boolean(until && until.valueOf() <= Date.now());
  const lastDigit = LENGTHS[unit] / 10 ** precision;
  const present = useClock(running && known && !arrived, Math.min(60_000, Math.max(FASTEST_TICK, lastDigit)));
  if (!known) return null;
  const amount = (Math.max(0, until ? time - present : present - time) / LENGTHS[unit]).toFixed(precision);
  return <Digits text={`${amount} ${amount === '1' ? unit : `${unit}s`}`} suffix={suffix} style={style} />;
});

/** Shows the user's age with twelve decimals, without a unit. Renders nothing if the age is unknown. */
export function TickingAge({
  viewer,
  running = true,
  suffix,
  style,
}: Counter & { viewer: ViewerAgeFields | null | undefined }) {
  const known = !Number.isNaN(ageInYears(viewer));
  const present = useClock(running && known);
  return known ? <Digits text={ageInYears(viewer, present).toFixed(12)} suffix={suffix} style={style} /> : null;
}

interface AgoProps {
  time: DateTime | null | undefined;
  /** Formats the time, instead of the default wording. */
  text?: (time: DateTime | null | undefined) => string;
}

/**
 * Shows a relative time such as "12 min ago". It updates by itself, because the card around it may stay open for hours and
 * not re-render. Use it inside another text.
 */
export function TimeAgo({ time, text = TextUtils.measureTimestamp }: AgoProps) {
  useClock(Boolean(time), 10_000);
  return text(time);
}

function Digits({ text, suffix, style }: Omit<Counter, 'running'> & { text: string }) {
  return <Text style={[styles.digits, style]}>{suffix ? `${text} ${suffix}` : text}</Text>;
}

const styles = StyleSheet.create({
  // Digits of equal width, so that the line doesn't shift at every update.
  digits: { fontVariant: ['tabular-nums'] },
});
