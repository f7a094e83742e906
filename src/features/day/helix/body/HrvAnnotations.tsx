/*
 * Draws heart rate variabilities as thin coloured marks, positioned absolutely, across by time and
 * upward by value. The number of samples decides their form: up to 18, each mark carries its
 * number, and beyond that the marks shrink to ticks.
 */
import { memo } from 'react';
import { Text, View } from 'react-native';
import type { HrvSample } from '@/core/tarrow/records';
import type { DateTime } from '@/core/time';
import { defineSheet, ifSmall } from '@/shared/styling';
import { fonts } from '@/shared/theme';
import { pointAt } from '../axis';
import { legibleTextSheet } from '../legible';

interface Props {
  hrv: readonly HrvSample[];
  maxHrv: Partial<HrvSample>;
  date: DateTime;
  light?: boolean;
}

/** With more samples than this, their labels would overlap. */
const MOST_VALUES = 18;

/** From red for a low variability to green for a high one. */
const hueOf = (hrv: number): number => Math.min(140, ((hrv * 100) / 220) * 1.88 - 5);

/** Heart rate variabilities at their times: the higher the value, the higher its position. */
export const HrvAnnotations = memo(function HrvAnnotations({ hrv: samples, maxHrv, date, light }: Props) {
  const styles = sheet(light);
  const { ground } = legibleTextSheet(light);
  // Counted before the filter at the end, so samples without an id or a value count too.
  const crowded = samples.length > MOST_VALUES;

  // The height stops rising at about 99 ms: 61.5 gives 18 + 19.9 = 37.9%, while 130 would give
  // 60.1% and is held at 50%.
  const renderHeartHRVAnnotation = ({ id, hrv, time }: HrvSample) => {
    const color = `hsla(${hueOf(hrv)}, 96%, 32%, 0.74)`;
    // Compares values, not ids, so samples that tie for the maximum are each labelled.
    const isMax = crowded && hrv === maxHrv.hrv;
    return (
      <View
        key={id}
        pointerEvents="none"
        style={[
          styles.mark,
          crowded && styles.tick,
          { left: pointAt(time, date) - 3, bottom: `${Math.min(50, 18 + (35 * hrv) / 108)}%`, borderLeftColor: color },
        ]}
      >
        {isMax && <Text style={[styles.max, styles.name]}>HRV</Text>}
        {isMax && <Text style={styles.max}>{hrv} ms</Text>}
        {!crowded && <Text style={[styles.value, ground]}>{hrv}</Text>}
      </View>
    );
  };

  return samples.filter(({ id, hrv }) => id && hrv).map(renderHeartHRVAnnotation);
});

const fontSize = ifSmall(6, 7.5);

/**
 * `name` comes after `max` in the style list, so its `bottom` wins and puts "HRV" above the
 * number.
 */
const sheet = defineSheet(({ pick }) => ({
  mark: { position: 'absolute', paddingLeft: 2, borderLeftWidth: 1 },
  tick: { height: 6 },
  value: { fontFamily: fonts.medium, fontSize, color: pick('rgba(205,225,255,0.75)', '#4a6274') },
  max: {
    position: 'absolute',
    bottom: 6,
    left: 2,
    width: 40,
    fontFamily: fonts.medium,
    fontSize,
    color: pick('#cde1ff', '#4a6274'),
  },
  name: { bottom: 15, color: '#b93881' },
}));
