/*
 * Shows where a member stands with the data review: a form to request one, a button announcing a
 * new one, or the current review with its tip. The attributes decide whether there is a review,
 * and `unread` decides whether it is announced first. The request form works out from the health
 * score what is still missing, and either sends the request or explains in an alert why it
 * doesn't. Both views of a finished review open it through the same callback.
 */
import { StyleSheet, Text, View } from 'react-native';
import type { HealthScoreRecord } from '@/core/insights/records';
import { TextUtils } from '@/core/text/TextUtils';
import { alert } from '@/platform/alert';
import { Picture } from '@/shared/picture';
import {
  bold,
  centred,
  circle,
  iconStyle,
  ifSmall,
  medium,
  paleBlue,
  regular,
  ThemeProvider,
  textStyle,
} from '@/shared/styling';
import { colors, themeOf } from '@/shared/theme';
import { Button, Touchable } from '@/shared/ui';
import { Badge } from '../Badge';
import type { Attributes } from '../tab/coachTabState';
import { MARGIN, PADDING, Panel } from './boxes';
import { CoachPhoto } from './coaches';
import { type CurrentDataReview, currentDataReview, type DataReviewRequest, isDataReviewRequested } from './dataReview';

interface Props {
  attributes: Attributes;
  score?: HealthScoreRecord;
  unread: boolean;
  request: DataReviewRequest;
  onOpen: () => void;
}

/** Always dark. */
export function DataReviewCard({ attributes, score, unread, request, onOpen }: Props) {
  // The order of the cases matters. Unread counts only if there is a review, so a stray unread
  // flag still leads to the request form.
  const review = currentDataReview(attributes);
  if (review && unread) return <ReadyButton onPress={onOpen} />;
  // `sent` covers a request made from this card, the attributes one that is already recorded
  // there. Either is enough to show the form as waiting.
  return (
    <ThemeProvider light={false}>
      <Panel style={styles.card}>
        {review ? (
          <ReviewForm review={review} onOpen={onOpen} />
        ) : (
          <RequestForm score={score} requested={request.sent || isDataReviewRequested(attributes)} request={request} />
        )}
      </Panel>
    </ThemeProvider>
  );
}

function RequestForm({ score, requested, request }: Pick<Props, 'score' | 'request'> & { requested: boolean }) {
  // A missing total and a total of 0 both mean that the score is off.
  const scoreOn = Boolean(score?.totalScore);
  // Missing breakdowns count as 0, so a member without a score sees open checks instead of an
  // error.
  const sleep = score?.scoreBreakdown?.sleepTracked ?? 0;
  const food = score?.scoreBreakdown?.foodTracked ?? 0;
  // All three checks must hold, and exactly 50 is not enough. The same limits decide the check
  // marks below, so change them together.
  const ready = scoreOn && sleep > 50 && food > 50;

  // The button is not disabled while something is missing; a press says what to do. An earlier
  // request is checked first, so nobody is asked for more tracking, or sends twice, while waiting
  // for a review.
  function submit() {
    if (requested)
      alert(
        'You have already submitted your data',
        'Please wait for your review to be completed. This can take a few days depending on coach availability',
      );
    else if (ready) request.send();
    else
      alert(
        'Fill out your tracking and goals',
        'For a complete data review, you should have at least a month of accurate food history. Check your trends view to make sure everything there is being tracked that you are able to.\n\nEspecially useful are history of weight, sleep, heart rate and anything else you are interested in optimizing.',
      );
  }

  // The bars are stretched, but stay well short of full: sleep at 40 gives 1.4 * 40 = 56%. Just
  // before a check is done, at 50, sleep reaches 70% and food 65%. Above that the bar gives way to
  // the check mark. With the score off there is no progress to show, so no bar is drawn.
  return (
    <>
      <View style={[styles.circle, styles.requestCircle]}>
        <Text style={styles.circleTitle}>{'Get your data\u00a0review'}</Text>
        <Text style={styles.letter}>💌</Text>
      </View>
      <View style={styles.info}>
        <Text role="heading" style={styles.title}>
          Set up your data for a complete review
        </Text>
        <Check label="Turn on your Health Score" done={scoreOn} />
        <Check label="Track sleep & heart rate" done={sleep > 50} progress={scoreOn ? 1.4 * sleep : undefined} />
        <Check label="Track your meals for 2 weeks" done={food > 50} progress={scoreOn ? 1.3 * food : undefined} />
        <Button
          small
          kind="secondary"
          label={requested ? 'Waiting for review' : 'Submit for review'}
          busy={request.busy}
          onPress={submit}
          style={[styles.submit, requested ? styles.submitted : ready && styles.ready]}
          textStyle={ready ? styles.readyText : styles.unreadyText}
        />
      </View>
    </>
  );
}

/**
 * Read out as a single checkbox, though it can't be pressed: its state follows from the tracked
 * data. A progress of 0 still draws an empty track, and only undefined leaves it out.
 */
function Check({ label, done, progress }: { label: string; done: boolean; progress?: number }) {
  return (
    <View accessible role="checkbox" aria-checked={done} aria-label={label} style={styles.check}>
      <View style={[styles.mark, done && styles.markDone]}>
        {done && <Picture name="check.png" style={iconStyle(12, colors.onSelected)} />}
      </View>
      <View style={styles.grow}>
        <Text style={[styles.checkLabel, done && styles.labelDone]}>{label}</Text>
        {!done && progress !== undefined && (
          <View style={styles.track}>
            <View testID="progress" style={[styles.progress, { width: `${Math.round(progress)}%` }]} />
          </View>
        )}
      </View>
    </View>
  );
}

/**
 * Stands in for the whole card, outside the dark panel, and so brings its own margin and
 * background. The badge shows a fixed 1, since it announces a single review.
 */
function ReadyButton({ onPress }: { onPress: () => void }) {
  return (
    <Touchable label="Your Data Review" pressedOpacity={0.8} onPress={onPress} style={styles.news}>
      <Picture name="coach/mail.png" style={iconStyle(36)} />
      <View style={styles.grow}>
        <Text style={styles.newsTitle}>Your Data Review</Text>
        <Text style={styles.newsText}>Your new review is ready!</Text>
      </View>
      <Picture name="arrows/arrow_white.png" style={iconStyle(22)} />
      <Badge count={1} size={28} style={styles.corner} />
    </Touchable>
  );
}

/**
 * Tips of more than 100 characters get a smaller font, and one of exactly 100 keeps the larger.
 * After ten lines the text is cut off in either size.
 */
function ReviewForm({ review, onOpen }: { review: CurrentDataReview; onOpen: () => void }) {
  const { coachId, written, tip, daysLeft } = review;
  return (
    <>
      <Touchable label="Data Review" onPress={onOpen} style={[styles.circle, styles.reviewCircle]}>
        <CoachPhoto coachId={coachId} size={ifSmall(36, 44)} />
        <Text style={styles.circleTitle}>Data Review</Text>
        <Text style={styles.byline}>
          {`Written for you by ${TextUtils.getCoachName(coachId, true)} ${TextUtils.measureTimestamp(written)}`}
        </Text>
        <Text style={styles.envelope}>{'✉\ufe0f'}</Text>
      </Touchable>
      <View style={styles.info}>
        <Text role="heading" style={styles.today}>
          Today’s Insight
        </Text>
        <Text numberOfLines={10} style={tip.length > 100 ? styles.longTip : styles.tip}>
          {tip}
        </Text>
        <Text style={styles.next}>{`Your next data review will be available in ${daysLeft} days`}</Text>
      </View>
    </>
  );
}

/**
 * Built once at load, outside any ThemeProvider, so the dark theme is named explicitly for
 * `today`. The suffix 26 on the ready background is a hexadecimal opacity of about 15%, which
 * works only while that colour is written as six hex digits. The submit button has a transparent
 * border from the start, so that turning green or being submitted changes its colour but not its
 * size.
 */
const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center', gap: ifSmall(12, 16), padding: PADDING },
  grow: { flex: 1 },
  info: { flex: 1, gap: 9 },
  circle: { ...centred, gap: 3, borderWidth: 1, borderColor: paleBlue(0.3), backgroundColor: colors.selectedSoft },
  requestCircle: { ...circle(ifSmall(96, 118)), paddingHorizontal: 8 },
  reviewCircle: { ...circle(ifSmall(130, 150)), paddingHorizontal: 16, paddingBottom: 8 },
  circleTitle: { ...textStyle(bold, ifSmall(14, 16)), textAlign: 'center' },
  letter: { fontSize: ifSmall(18, 24) },
  title: textStyle(medium, ifSmall(15, 17)),

  check: { flexDirection: 'row', gap: 8 },
  mark: { ...circle(18), ...centred, borderWidth: 1, borderColor: colors.textQuiet },
  markDone: { borderColor: colors.good, backgroundColor: colors.good },
  checkLabel: textStyle(regular, 13, colors.textMuted, 18),
  labelDone: { color: colors.text },
  track: { height: 4, marginTop: 4, borderRadius: 2, backgroundColor: colors.panel },
  progress: { height: 4, borderRadius: 2, backgroundColor: colors.selected },
  submit: { minHeight: 40, marginTop: 4, borderWidth: 1, borderColor: 'transparent' },
  ready: { borderColor: colors.good, backgroundColor: `${colors.good}26` },
  submitted: { borderColor: colors.hairline, backgroundColor: 'transparent' },
  readyText: { color: colors.good },
  unreadyText: { color: colors.textMuted },

  news: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    marginHorizontal: MARGIN,
    marginTop: 20,
    padding: 20,
    borderRadius: 20,
    backgroundColor: '#1470b8',
  },
  newsTitle: textStyle(bold, 21),
  newsText: textStyle(regular, 15),
  corner: { top: -8, right: -4 },

  byline: { ...textStyle(regular, ifSmall(11, 12), colors.textSoft), textAlign: 'center' },
  envelope: { position: 'absolute', right: 2, top: 2, fontSize: 24, color: colors.text },
  today: themeOf(false).text.overline,
  tip: textStyle(medium, ifSmall(16, 18)),
  longTip: textStyle(medium, ifSmall(13, 14)),
  next: textStyle(regular, 12, colors.textMuted, 16),
});
