import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { MoodScore } from '@/core/mood/records';
import type { SleepItem, SleepPrediction } from '@/core/sleep/records';
import type { ComputerDay } from '@/core/tarrow/summaries';
import type { DateTime } from '@/core/time';
import { settings } from '@/settings';
import { lazySheet } from '@/shared/styling';
import { AuthWebView, chartAddress, DEMO_DAY, formatDayForUrl } from '@/shared/webview';
import { renderMoodCircle } from './renderMoodCircle';
import { isInBed, renderSleepGraphic } from './renderSleepGraphic';

interface Props {
  computer?: ComputerDay | null;
  sleepForGraph?: readonly SleepItem[];
  sleepAi?: SleepPrediction;
  moods?: readonly MoodScore[];
  date: DateTime;
  title: string;
  username?: string;
  light?: boolean;
  multiplier?: number;
  demo?: boolean;
  handleSleepEdit?: (sleep: SleepItem | SleepPrediction) => void;
}

/**
 * In seconds. If the computer was used for less time than this, the line in its chart would hardly be visible, so the chart
 * is left out.
 */
const LEAST = 300;
const LONG_DAY = 25_200;

/** The time at the computer, the night before it, and the moods of the day. */
export const BrainGraph = memo(function BrainGraph(props: Props) {
  const { computer, sleepForGraph = [], sleepAi, moods = [], title, light, multiplier = 1, demo } = props;
  const total = computer?.total ?? 0;
  const zoomed = multiplier > 1.2;
  const date = demo && title !== 'today' ? DEMO_DAY : props.date;
  const url =
    total > LEAST
      ? chartAddress(
          demo ? settings.demo.username : props.username,
          'productivity_webview',
          formatDayForUrl(demo ? DEMO_DAY : date),
          { style: 'line', sparkline: true, total, base: light ? 'light' : 'dark' },
        )
      : undefined;
  const look = { date, light, zoomed };
  const renderSleep = (sleep: SleepItem, isDetected = false) =>
    renderSleepGraphic(sleep, {
      ...look,
      isDetected,
      hidesText: sleepForGraph.length > 6,
      onPress: props.handleSleepEdit,
    });
  // Renders the time in bed first, so that it is behind the sleep. Sorting by time won't do: after a correction by the
  // user, the sleep may begin before the time in bed.
  const pieces = [...sleepForGraph].sort((a, b) => Number(isInBed(b)) - Number(isInBed(a)));
  // The list also contains the previous night, which may be completely outside this day.
  const night = pieces.flatMap((sleep) => renderSleep(sleep) ?? []);
  const noticed = !night.length && sleepAi ? renderSleep(sleepAi, true) : null;
  if (!url && !night.length && !noticed && !moods.length) return null;
  return (
    <View style={[styles.row, total > LONG_DAY && styles.tall]}>
      {url && (
        <View style={StyleSheet.absoluteFill}>
          <AuthWebView url={url} demo={demo} />
        </View>
      )}
      {night}
      {noticed}
      {moods.map((mood) => renderMoodCircle(mood, look))}
    </View>
  );
});

const styles = lazySheet({
  row: { height: 42, marginTop: 4, marginBottom: 6 },
  tall: { height: 64, marginBottom: 1 },
});
