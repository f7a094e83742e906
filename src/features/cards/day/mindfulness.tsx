/*
 * Draws the mindfulness card of one day in layers: a darkened picture, an embedded web page with a
 * heart rate chart, and the texts. `meditationWebPage` builds the chart's address around the
 * longest session, while `Meditation` draws the texts, the heart rate heading and the clock times
 * that belong over it. Both ask `hasHeart`, and both take their position from `CHART`, so a change
 * to either constant or condition affects the page and its labels together.
 */
import { View } from 'react-native';
import { TextUtils } from '@/core/text/TextUtils';
import type { DateTime } from '@/core/time';
import { lazySheet } from '@/shared/styling';
import { chartUrl } from '../frame/addresses';
import type { Card, EmbeddedWebPage } from '../layoutGroup';
import { GradientOverlay, Scene } from '../parts/backgrounds';
import { Icon } from '../parts/blocks';
import { BoldText, CardText, textColors } from '../parts/CardText';
import { HeartTicks } from '../parts/HeartTicks';
import { absoluteFromBottom, absoluteFromTop, CARD_SIZE, MARGIN, pt, row } from '../parts/measures';
import { formatWeekdayAndDate } from '../texts/figures';

/**
 * The day of the year picks the picture, so a date keeps its picture on every render: day 33
 * leaves 1 when divided by 4 and shows `beach2`. The 4 in `MeditationScene` has to follow the
 * length of this list.
 */
const scenes = ['mountains', 'beach2', 'people', 'beach1'] as const;

export const MeditationScene = ({ date }: Card) => (
  <>
    <Scene name={`mindfulness/${scenes[date.dayOfYear() % 4] ?? 'mountains'}.jpg`} />
    <View style={styles.dusk} />
    <GradientOverlay at="deep" />
  </>
);

/**
 * Two readings are not enough for a chart, three are. A missing session or count is treated as 0.
 */
const hasHeart = ({ mindfulness }: Card) => (mindfulness?.longest?.heartrates?.count ?? 0) > 2;

/** The heart rate before, during and after the longest session. The session itself fills the middle fifth of the chart. */
export function meditationWebPage(card: Card): EmbeddedWebPage | undefined {
  const { startTime, endTime, duration = 0 } = card.mindfulness?.longest ?? {};
  if (!hasHeart(card) || !duration || !startTime || !endTime) return undefined;
  // The duration is in seconds and the times are in milliseconds, so this is twice the session's
  // length. For a session of 600 seconds it is 1,200,000 ms, or 20 minutes on each side. The chart
  // then covers 50 minutes, with the session between 40% and 60% of its width.
  const around = 2000 * duration;
  const window = `start=${startTime.valueOf() - around}&end=${endTime.valueOf() + around}`;
  const url = chartUrl(card, 'heartday', card.date, `?base=light&type=sleep&lines=off&${window}`);
  return { on: 'mindfulness', url, frame: styles.chart, under: <View style={styles.session} /> };
}

export function Meditation(card: Card) {
  const { mindfulness, title, date } = card;
  if (!mindfulness?.duration) return null;
  const { duration, items = [], longest = {} } = mindfulness;
  const { startTime, endTime, heartrates } = longest;
  // Either limit may be missing. 58 and 74 are written as "(58–74 bpm)", two equal values as "(58
  // bpm)", and without a low value the brackets are left out.
  const [low, high] = [heartrates?.minHeartrate?.bpm, heartrates?.maxHeartrate?.bpm];
  // Clock times appear for sessions above 500 seconds: under the chart as start and end, or as one
  // "Started at" line if there is no heart rate.
  const isLong = (longest.duration ?? 0) > 500;
  return (
    <>
      <View style={styles.info}>
        <Icon name="mindfulness/icon.png" size={52} />
        <CardText kind="title" size={30} lines="fit">
          {TextUtils.durationFormat(duration).replace(' minutes', ' mindful minutes')}
        </CardText>
        {longest.source ? <CardText size={15}>{`${items.length} sessions`}</CardText> : null}
        <CardText size={15}>
          {title === 'today' || title === 'yesterday' ? TextUtils.titleCase(title) : formatWeekdayAndDate(date)}
        </CardText>
      </View>
      {hasHeart(card) && (
        <>
          <HeartTicks scale="resting" style={CHART} />
          <View style={styles.heartTitle}>
            <Icon name="icons/icon_heart.png" size={14} color={textColors.heart} />
            <CardText kind="label" size={10} quiet={false}>
              <BoldText>HEART</BoldText>
              {` DURING MEDITATION${low ? ` (${low}${high && high !== low ? `–${high}` : ''} bpm)` : ''}`}
            </CardText>
          </View>
          {isLong && <Moment time={startTime} at={0.4} />}
          {isLong && <Moment time={endTime} at={0.6} />}
        </>
      )}
      {isLong && startTime && !hasHeart(card) && (
        <CardText centered style={styles.started}>{`Started at ${startTime.format('LT')}`}</CardText>
      )}
    </>
  );
}

/**
 * The box is 0.2 of the card wide, so taking off 0.1 centres it on `at`. The boxes for 0.4 and 0.6
 * cover 0.3 to 0.5 and 0.5 to 0.7, and therefore touch without overlapping.
 */
const Moment = ({ time, at }: { time?: DateTime; at: number }) => (
  <View style={[styles.moment, { left: (at - 0.1) * CARD_SIZE }]}>
    <Icon name="arrows/arrow-up.png" size={8} />
    <CardText size={11}>{time?.format('LT')}</CardText>
  </View>
);

/** The chart overlaps the texts above it. Its upper half is free, because a resting heart rate stays in the lower half. */
const CHART = { top: 0.41 * CARD_SIZE, height: 0.57 * CARD_SIZE };

/**
 * `CHART` has to be declared before this object, which reads it while the module loads. The
 * components above may use both, because they run later.
 */
const styles = lazySheet({
  dusk: { ...absoluteFromTop(0, CARD_SIZE), backgroundColor: 'rgba(4,17,28,0.28)' },
  info: { ...absoluteFromTop(0.13 * CARD_SIZE, undefined, MARGIN), alignItems: 'center', gap: pt(3) },
  chart: absoluteFromTop(CHART.top, CHART.height),
  session: {
    ...absoluteFromTop(0.62 * CARD_SIZE, 0.275 * CARD_SIZE, 0.4 * CARD_SIZE),
    borderRadius: pt(6),
    backgroundColor: 'rgba(255,255,255,0.1)',
  },
  heartTitle: { ...absoluteFromTop(0.545 * CARD_SIZE), ...row, justifyContent: 'center', gap: pt(5) },
  moment: { position: 'absolute', bottom: pt(14), width: 0.2 * CARD_SIZE, alignItems: 'center' },
  started: absoluteFromBottom(),
});
