/*
 * Draws a run or a workout as a dark card with a title, its start and end times, a grid of figures
 * and, if the record has an id, a chart in a web view. The figures are formatted from the same
 * props that the card receives, and those that do not suit the kind of sport are dropped. The card
 * then draws what is left, with a dash where a value came back empty.
 */
import { Text, View } from 'react-native';
import { ApiClient, path } from '@/core/api';
import type { Sport } from '@/core/tarrow/records';
import { TextUtils } from '@/core/text/TextUtils';
import type { User } from '@/core/user/records';
import { bold, defineSheet, textStyle } from '@/shared/styling';
import { colors } from '@/shared/theme';
import { Touchable } from '@/shared/ui';
import { AuthWebView } from '@/shared/webview';
import { durationInSeconds } from './describe';

/** In metres. A workout's distance is shown only if it is longer than this. The distance of a run is always shown. */
const LEAST_METRES = 100;

interface Props {
  kind: 'run' | 'workout';
  sport: Sport;
  /** The distance is in the owner's units, and the times in their time zone. */
  owner: User;
  /**
   * Hours taken off both times before they are shown: with 3, a start at 10:00 am reads 7:00 am.
   */
  timeDiff: number;
  onPress?: () => void;
}

function statsOf({ kind, sport, owner }: Props) {
  const { meters, calories } = sport;
  const run = kind === 'run';
  // A run's own duration wins if it is set and not zero. A workout's is ignored: its length is the
  // end minus the start, or 0 if either is missing.
  const seconds = (run && sport.duration) || durationInSeconds(sport);
  // A workout keeps two or three of the four figures. At exactly 100 metres its distance is still
  // hidden, and missing metres count as 0.
  return [
    {
      label: 'DISTANCE',
      value: TextUtils.formattedDistance(meters, false, owner, 1, true),
      color: colors.good,
      shown: run || (meters ?? 0) > LEAST_METRES,
    },
    { label: 'TOTAL TIME', value: TextUtils.durationFormat(seconds, true), color: colors.text, shown: true },
    { label: 'CALORIES', value: calories ? `${Math.round(calories)} cal` : '', color: colors.bad, shown: true },
    {
      label: 'AVERAGE PACE',
      value: TextUtils.formattedPace(meters, seconds, ':', owner, false),
      color: colors.selected,
      shown: run,
    },
  ].filter(({ shown }) => shown);
}

export function SportCard(props: Props) {
  const styles = sheet(false);
  const { kind, sport, timeDiff, onPress } = props;
  const title = kind === 'run' ? 'Running' : TextUtils.getWorkoutVerb(sport.workoutType);
  // A missing start or end stays undefined, and the filter below then drops it together with the
  // dash.
  const [start, end] = [sport.startTime, sport.endTime].map((time) => time?.subtract(timeDiff, 'hours'));
  const source = TextUtils.serviceName(sport.source || sport.service);
  return (
    <Touchable label={title} onPress={onPress} pressedOpacity={0.9} style={styles.card}>
      <View style={styles.padded}>
        <Text style={styles.title}>{title}</Text>
        <Text style={styles.times}>
          {[start?.format('dddd h:mm a'), end?.format('h:mm a')].filter(Boolean).join(' – ')}
        </Text>
      </View>
      <View style={[styles.padded, styles.stats]}>
        {statsOf(props).map(({ label, value, color }) => (
          <View key={label} style={styles.stat}>
            <Text style={[styles.value, { color }]}>{value || '–'}</Text>
            <Text style={styles.label}>{label}</Text>
          </View>
        ))}
      </View>
      {sport.id ? (
        <View style={styles.chart}>
          <AuthWebView
            startInLoadingState
            lasting
            url={`${ApiClient.getWebviewBase()}${path`heartsport_webview/${sport.id}/`}?base=dark`}
          />
        </View>
      ) : null}
      {source ? <Text style={[styles.padded, styles.source]}>From {source}</Text> : null}
    </Touchable>
  );
}

/**
 * Each figure takes half of the width, so a run's four make two rows.
 */
const sheet = defineSheet(({ text }) => ({
  card: { gap: 12, paddingVertical: 16, overflow: 'hidden', borderRadius: 20, backgroundColor: '#0b1d36' },
  padded: { paddingHorizontal: 16 },
  title: text.value,
  times: { ...text.overline, fontSize: 11 },
  stats: { flexDirection: 'row', flexWrap: 'wrap', rowGap: 10 },
  stat: { width: '50%' },
  value: textStyle(bold, 20),
  label: { ...text.overline, fontSize: 10, color: colors.textMuted },
  chart: { height: 96 },
  source: { ...text.caption, color: colors.textMuted },
}));
