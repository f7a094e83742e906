/*
 * Draws the row for the day's heart rate: a web chart with native marks laid over it for
 * variability, meditations, a high peak and the latest rate. Times become percents of the day and
 * then points, so the marks fit only if the row spans the window's full width. Without an address
 * the chart is missing, but the marks are still drawn.
 */
import { memo } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import type { HeartrateSample, HrvSample, MindfulnessEntry } from '@/core/tarrow/records';
import type { DayHeartrates, DayMindfulness } from '@/core/tarrow/summaries';
import { TextUtils } from '@/core/text/TextUtils';
import type { DateTime } from '@/core/time';
import { settings } from '@/settings';
import { defineSheet } from '@/shared/styling';
import { fonts } from '@/shared/theme';
import { Touchable } from '@/shared/ui';
import { AuthWebView, chartAddress, DEMO_DAY, formatDayForUrl } from '@/shared/webview';
import { getSpanPercentOfDay, percentToPoints, pointAt } from '../axis';
import { legibleTextSheet } from '../legible';
import type { DaySection } from '../types';
import { HrvAnnotations } from './HrvAnnotations';

interface Props {
  heart: DayHeartrates;
  mindfulness?: Partial<DayMindfulness>;
  hrv?: readonly HrvSample[];
  maxHrv: Partial<HrvSample>;
  username?: string;
  /** Makes the row taller, for a day with high heart rates. */
  tall: boolean;
  title: string;
  date: DateTime;
  /** How much of the day has gone by, in whole percent. */
  percent: number;
  light?: boolean;
  demo?: boolean;
  handleDayPress?: (section: DaySection) => void;
}

/**
 * Beats per minute. Above it the day's maximum gets a peak mark; below it the latest rate may be
 * written out. At exactly 150 neither happens.
 */
const HIGH = 150;

/** The day's heart rate, with its variability and the meditations marked on it. */
export const HeartStack = memo(function HeartStack(props: Props) {
  const { heart, mindfulness, hrv, title, percent, tall, light, demo, handleDayPress } = props;
  const styles = sheet(light);
  const { latest, max } = heart;
  // Applies to the chart's address alone; the marks are placed by `props.date`, in the demo too.
  const date = demo && title !== 'today' ? DEMO_DAY : props.date;
  const username = demo ? settings.demo.username : props.username;
  // The latest sample's id is part of the address, which therefore changes when a newer sample
  // arrives.
  const url = chartAddress(username, 'heartday_webview', formatDayForUrl(date), {
    base: light ? 'light' : 'dark',
    last: latest?.id,
  });

  const renderMindfulnessHeartAnnotation = (entry: MindfulnessEntry) => {
    // From 12:00 to 13:12 is 50 to 55 percent, which in a window of 750 points gives a left of 372
    // and a width of 40.5. An entry without an end still gets 3 points. The M needs more than 8
    // percent, nearly two hours.
    const { left, width } = getSpanPercentOfDay(entry, props.date);
    return (
      <Touchable
        key={entry.id}
        readOnly={!handleDayPress}
        onPress={() => handleDayPress?.('mindfulness')}
        label={`Meditation at ${TextUtils.displayTime(entry.startTime)}`}
        hitSlop={8}
        style={[styles.meditation, { left: percentToPoints(left) - 3, width: percentToPoints(width) + 3 }]}
      >
        {width > 8 && <Text style={styles.meditationText}>M</Text>}
      </Touchable>
    );
  };

  // The latest rate is right-aligned in a box 35 points wide that starts 38 before its time, so it
  // ends 3 points short of it. It appears only for 'today' and after 30 percent of the day.
  return (
    <View style={[styles.row, tall && styles.tall]}>
      {url && (
        <View style={StyleSheet.absoluteFill}>
          <AuthWebView url={url} demo={demo} />
        </View>
      )}
      {hrv && <HrvAnnotations hrv={hrv} maxHrv={props.maxHrv} date={props.date} light={light} />}
      {mindfulness?.items?.map(renderMindfulnessHeartAnnotation)}
      {max && max.bpm > HIGH && <Peak sample={max} date={props.date} light={light} />}
      {title === 'today' && percent > 30 && latest && latest.bpm < HIGH && (
        <Text style={[styles.latest, { left: pointAt(latest.time, props.date) - 38 }]}>{latest.bpm} bpm</Text>
      )}
    </View>
  );
});

function Peak({ sample: { bpm, time }, date, light }: { sample: HeartrateSample; date: DateTime; light?: boolean }) {
  const styles = sheet(light);
  // Moved 3 points left to make up for the left padding. A peak below 170 starts 14 percent down,
  // 10.5 points in a tall row.
  return (
    <View pointerEvents="none" style={[styles.peak, { left: pointAt(time, date) - 3 }, bpm < 170 && styles.lowerPeak]}>
      <Text style={[styles.peakTime, legibleTextSheet(light).ground]}>
        {TextUtils.displayTime(time)} <Text style={styles.peakRate}>{bpm} bpm</Text>
      </Text>
    </View>
  );
}

/**
 * The negative margins let the row overlap its neighbours: of 64 points it takes up 40 in the
 * layout, and 67 of 75 when tall.
 */
const sheet = defineSheet(({ pick }) => ({
  row: { height: 64, marginTop: -16, marginBottom: -8 },
  tall: { height: 75, marginTop: 0 },
  meditation: {
    position: 'absolute',
    bottom: 13,
    height: 10,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 5,
    borderWidth: 1.25,
    borderColor: '#852497',
  },
  meditationText: { fontFamily: fonts.bold, fontSize: 6, lineHeight: 7, color: '#c45ad8' },
  peak: {
    position: 'absolute',
    top: 0,
    paddingLeft: 3,
    borderLeftWidth: StyleSheet.hairlineWidth,
    borderLeftColor: 'rgba(251,154,40,0.6)',
  },
  lowerPeak: { top: '14%' },
  peakTime: { fontFamily: fonts.regular, fontSize: 8, color: pick('rgba(205,225,255,0.6)', '#6b8494') },
  peakRate: { fontFamily: fonts.medium, fontSize: 9, color: '#fb9a28' },
  latest: {
    position: 'absolute',
    top: '75%',
    width: 35,
    textAlign: 'right',
    fontFamily: fonts.medium,
    fontSize: 7.5,
    color: '#63a1ad',
  },
}));
