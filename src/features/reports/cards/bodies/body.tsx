/*
 * Draws the bodies of two feed cards, one for a night's sleep and one for a workout. Both work
 * from records with many optional fields and leave out the rows, figures or pictures they have no
 * data for. `FeedSleepScore` sets a ring with the total beside a column of `SleepSection` rows,
 * while `FeedWorkoutAttachment` stacks a heading, a row of `StatPod` figures and a web view. They
 * share one sheet, so a change to a common style such as `caption` shows on both cards.
 */
import { Text, View } from 'react-native';
import { ApiClient, path } from '@/core/api';
import { getSizes } from '@/core/screen/ScreenSizes';
import { TextUtils } from '@/core/text/TextUtils';
import type { Viewer } from '@/core/user/records';
import { FittedText } from '@/platform/FittedText';
import { RemoteImage } from '@/platform/RemoteImage';
import { getTextScoreColor } from '@/shared/healthscore/scoreColors';
import { Picture } from '@/shared/picture';
import {
  bold,
  defineSheet,
  fill,
  iconStyle,
  ifSmall,
  medium,
  regular,
  square,
  textStyle,
  useSheet,
} from '@/shared/styling';
import { AuthWebView } from '@/shared/webview';
import { CardBody, cardTextStyles, PercentBar } from '../parts';
import type { SleepScore, Workout } from '../records';

/**
 * Only the timing row is certain to appear. The heart, brain and peak rows need a value other than
 * zero, and interruptions are listed only when the sleep record has no `overlaps`. The verdict
 * under the ring prefers `label`, in larger type if it is shorter than 40 characters. Without a
 * label it states the time slept, in the smaller type.
 */
export function FeedSleepScore({ duration, score }: { duration: number; score: SleepScore }) {
  const styles = useSheet(sheet);
  const { label, rhrScore, hrvScore, hrvMaxValue, interruptions } = score;
  // A missing total is shown as 0%. The total also colours the interruptions row, which has no
  // score of its own.
  const total = score.total ?? 0;
  const slept = TextUtils.durationFormat(duration);
  return (
    <CardBody style={styles.sleep}>
      <View style={styles.graphic}>
        <View style={styles.ring}>
          <Picture name="algo/sleep_bg.png" style={fill} />
          <Picture name={TextUtils.getSleepScoreImage(total)} style={fill} />
          <Text allowFontScaling={false} style={[styles.total, { color: getTextScoreColor(total) }]}>
            {total}%
          </Text>
          <Text allowFontScaling={false} style={styles.caption}>
            RESTED
          </Text>
          <Picture name="icons/icon_sleep.png" style={styles.moon} />
        </View>
        <Text style={[styles.verdict, label && label.length < 40 ? styles.verdictLarge : null]}>
          {label || `Slept ${slept}`}
        </Text>
      </View>
      <View style={styles.sections}>
        <SleepSection caption="TIMING" score={score.durationScore} value={slept} />
        {rhrScore ? <SleepSection caption="HEART " score={rhrScore} value={`${score.rhrValue ?? ''} bpm`} /> : null}
        {hrvScore ? <SleepSection caption="BRAIN" score={hrvScore} value={`${hrvScore}% restored`} /> : null}
        {hrvMaxValue ? (
          <SleepSection caption="PEAK HRV" score={score.hrvMaxScore} value={`${hrvMaxValue} ms max`} />
        ) : null}
        {interruptions && !score.sleep?.overlaps ? (
          <SleepSection caption="INTERRUPTIONS" score={total} value={`${interruptions}x`} barless />
        ) : null}
      </View>
    </CardBody>
  );
}

function SleepSection({
  caption,
  score,
  value,
  barless,
}: {
  caption: string;
  score?: number;
  value: string;
  /**
   * For a row whose score is not its own percentage: the score then colours the caption, and no
   * bar is drawn.
   */
  barless?: boolean;
}) {
  const styles = useSheet(sheet);
  // The colour is picked from the score as it came, which may be undefined, whereas the bar below
  // takes a missing score as 0.
  const color = getTextScoreColor(score);
  return (
    <View style={styles.section}>
      <View style={styles.sectionTexts}>
        <Text style={[styles.caption, { color }]}>{caption}</Text>
        <Text style={styles.sectionValue}>{value}</Text>
      </View>
      {!barless && <PercentBar percent={score ?? 0} color={color} />}
    </View>
  );
}

/**
 * The order of the checks matters. Runs and rides are named by their distance whatever the
 * service, so `type` is tested first. Of the rest, workouts with the service `x` go by their name,
 * and others get a verb and a duration, in the pattern "… for …".
 */
function workoutTitle(workout: Workout, distance: string): string {
  const { type, service, workoutType } = workout;
  if (type === 'run') return `Ran ${distance}`;
  if (type === 'bike') return `Cycling ${distance}`;
  if (service === 'x') return TextUtils.getWorkoutName(workoutType);
  return `${TextUtils.getWorkoutVerb(workoutType)} for ${TextUtils.durationFormat(TextUtils.getDuration(workout))}`;
}

/**
 * The web view needs the workout's `id` for its address. Without one the whole block is left out,
 * including its fixed height of 110, so no gap remains.
 */
export function FeedWorkoutAttachment({ viewer, workout }: { viewer: Viewer; workout: Workout }) {
  const styles = useSheet(sheet);
  // `duration` feeds only the TOTAL TIME pod. The title gets its time from
  // `TextUtils.getDuration`, which is given the whole workout, so a change to one does not reach
  // the other.
  const { id, type, service, meters, duration, calories, startTime, endTime } = workout;
  // Empty when `meters` is missing or 0. The title of a run or ride uses this text at any length,
  // but the DISTANCE pod appears only above 100 meters: 80 meters show in the title alone.
  const distance = meters ? TextUtils.formattedDistance(meters, true, viewer, 1, true) : '';
  // Decides two things: only these workouts look up a thumbnail, and their titles are set in
  // smaller type.
  const ownProgramme = type === 'workout' && service === 'x';
  const thumbnail = ownProgramme && TextUtils.getWorkoutThumbnail(workout.workoutType);
  // Missing times are removed before the join, so that no dash is left without a time on one side.
  // Both times give a line like "MONDAY 6:30 AM – 7:15 AM", and a start alone gives "MONDAY 6:30
  // AM".
  const times = [startTime?.format('dddd h:mm a'), endTime?.format('h:mm a')].filter(Boolean);
  return (
    <CardBody>
      <View style={styles.heading}>
        {thumbnail ? <RemoteImage source={{ uri: thumbnail }} style={styles.thumbnail} /> : null}
        <View style={styles.titles}>
          <Text style={[styles.title, ownProgramme && styles.titleSmall]}>{workoutTitle(workout, distance)}</Text>
          <Text style={styles.caption}>{times.join(' – ').toUpperCase()}</Text>
        </View>
      </View>
      <View style={styles.pods}>
        {(meters ?? 0) > 100 && <StatPod caption="DISTANCE" value={distance} color="#0fa7ff" />}
        {duration ? (
          <StatPod caption="TOTAL TIME" value={TextUtils.durationFormat(duration, true)} color="#2fd86c" />
        ) : null}
        {calories && calories > 5 ? (
          <StatPod caption="CALORIES" value={`${Math.round(calories)} cal`} color="#e5334d" />
        ) : null}
      </View>
      {id ? (
        <View style={styles.heartRate}>
          <AuthWebView
            url={`${ApiClient.getWebviewBase()}${path`heartsport_webview/${id}/`}?base=dark`}
            startInLoadingState
            lasting
          />
        </View>
      ) : null}
      {service ? <Text style={styles.source}>With {TextUtils.serviceName(service)}</Text> : null}
    </CardBody>
  );
}

/**
 * Pods divide the row equally through `flex: 1`, so the width of one depends on how many others
 * have data: three get a third each, less the gaps.
 */
function StatPod({ caption, value, color }: { caption: string; value: string; color: string }) {
  const styles = useSheet(sheet);
  return (
    <View style={styles.pod}>
      <FittedText style={styles.caption}>{caption}</FittedText>
      <FittedText style={[styles.podValue, { color }]}>{value}</FittedText>
    </View>
  );
}

const sheet = defineSheet((look) => {
  const { title, subtitle, caption, soft } = cardTextStyles(look);
  // Sets both the ring and the column around it, so the verdict wraps at the width of the ring
  // instead of taking room from the sections.
  const ring = ifSmall(108, 132);
  return {
    caption,
    sleep: { flexDirection: 'row', alignItems: 'center', gap: ifSmall(12, 18) },
    graphic: { width: ring, alignItems: 'center', gap: 8 },
    ring: { ...square(ring), alignItems: 'center', justifyContent: 'center', paddingTop: 10 },
    total: textStyle(bold, ifSmall(28, 34), undefined, ifSmall(30, 36)),
    moon: { ...iconStyle(14, soft), marginTop: 4 },
    verdict: { ...textStyle(medium, 12), textAlign: 'center' },
    verdictLarge: textStyle(medium, ifSmall(13, 15)),
    sections: { flex: 1, gap: 11 },
    section: { gap: 3 },
    sectionTexts: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', justifyContent: 'space-between' },
    sectionValue: textStyle(medium, ifSmall(12, 14)),

    heading: { flexDirection: 'row', alignItems: 'center', gap: 12 },
    thumbnail: { ...square(52), borderRadius: 12 },
    titles: { flex: 1, gap: 3 },
    title,
    titleSmall: { fontSize: ifSmall(15, 17) },
    pods: { flexDirection: 'row', gap: 6 },
    pod: {
      flex: 1,
      paddingHorizontal: 10,
      paddingVertical: 8,
      borderRadius: 12,
      backgroundColor: look.pick('#070b12', '#fff'),
    },
    podValue: textStyle(regular, getSizes().bigPhone ? 22 : 20),
    heartRate: { height: 110 },
    source: { ...subtitle, fontSize: 12, marginTop: -6, textAlign: 'right' },
  };
});
