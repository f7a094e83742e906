/*
 * Draws a day's steps in two ways: `StepCount` as a large figure with a graph, and `StepsOverlay`
 * as a strip along the lower edge of a map or photo. `stepWebPages` supplies the maps and the
 * heart rate chart that lie behind the overlay. The overlay and the pages are laid out separately,
 * so they share `STRIP`, `STEPS_BOTTOM` and `heartBottom` to keep the labels next to the right
 * chart. Whether `chunksOfDay` returns anything decides between a graph and a plain figure.
 */
import { View } from 'react-native';
import { TextUtils } from '@/core/text/TextUtils';
import { lazySheet } from '@/shared/styling';
import { chartUrl, getWebViewUrl } from '../frame/addresses';
import { cardPhotoUri, photoPillColor, photoTextColor } from '../frame/palette';
import type { Card, EmbeddedWebPage, EmbeddedWebPages } from '../layoutGroup';
import { Backdrop, GradientOverlay, PhotoColorOverlay } from '../parts/backgrounds';
import { Icon, TitlePill, ValueWithUnit } from '../parts/blocks';
import { CardText, textColors } from '../parts/CardText';
import { absoluteFromBottom, absoluteFromTop, CARD_SIZE, enlargedMapStyles, MARGIN, pt } from '../parts/measures';
import { chunksOfDay, HourAxis, StepCountGraph } from '../parts/timeline';
import { formatCount, formatWeekdayAndDate, inCapitals } from '../texts/figures';
import { NothingMeasured } from './emptyStates';

/** The count, in the colour that grades it. */
export function StepCount(card: Card) {
  const { steps, title = '', date, accounts } = card;
  // A count of 0 is handled like a missing one.
  if (!steps?.count) return <NothingMeasured item="steps" accounts={accounts} title={title} />;
  const hasChunks = chunksOfDay(card).length > 0;
  // The time of the last update is of use while the day is still running. Other days, and today
  // without such a time, show the date.
  const when =
    title === 'today' && steps.latestTime
      ? `Last Updated ${steps.latestTime.format('LT')}`
      : formatWeekdayAndDate(date);
  // Without chunks there is no graph to make room for, and `countAlone` moves the figure down from
  // 0.085 to 0.26 of the card. The graph is 4 narrower than the card and starts at 2, which leaves
  // 2 free on either side. The lines at the bottom use their text as key and are skipped if empty,
  // as when the service is unknown.
  return (
    <>
      <View style={[styles.count, !hasChunks && styles.countAlone]}>
        <Icon name="icons/icon_steps.png" size={50} />
        <ValueWithUnit value={formatCount(steps.count)} size={76} />
        <CardText kind="label" size={13} quiet={false}>{`STEPS ${title.toUpperCase()}`}</CardText>
      </View>
      {hasChunks && (
        <StepCountGraph card={card} width={CARD_SIZE - 4} height={Math.min(100, pt(100))} style={styles.dayGraph} />
      )}
      {hasChunks && <HourAxis kind="arrows-up" frame={styles.dayAxis} bright />}
      <View style={styles.source}>
        {[steps.service && `Measured with ${TextUtils.titleCase(steps.service)}`, when].map((line) =>
          line ? (
            <CardText key={line} kind="label" size={9.5} color="rgba(255,255,255,0.9)">
              {line.toUpperCase()}
            </CardText>
          ) : null,
        )}
      </View>
    </>
  );
}

export const StepsPhoto = (card: Card) => (
  <>
    <Backdrop uri={cardPhotoUri(card)} opacity={0.88} />
    <PhotoColorOverlay card={card} at="bottom" tone={[7, 0, 33, 75, 5]} />
    <PhotoColorOverlay card={card} at="left" tone={[5, 0, 33, 75, 5]} />
    <PhotoColorOverlay card={card} at="watermark" tone={[7, 0, 0, 65, 15]} />
  </>
);

/**
 * The step graph, the heart rate chart and the hour axis all take their left edge and width from
 * here, so that an hour is at the same place in each. They run from 0.25 to 0.9 of the card's
 * width.
 */
const STRIP = { left: 0.25 * CARD_SIZE, width: 0.65 * CARD_SIZE, height: 52 };
const STEPS_BOTTOM = pt(36);
/**
 * The heart rate sits on top of the step graph, 52 higher than `STEPS_BOTTOM`. If there are no
 * chunks, it moves down into the graph's place.
 */
const heartBottom = (card: Card) => STEPS_BOTTOM + (chunksOfDay(card).length ? STRIP.height : 0);

/**
 * Pages that don't apply stay in the list as false. With steps but no places, `steps2` is false
 * while the global and the tightened map remain. The heart rate needs no steps, but it does need a
 * minimum.
 */
export function stepWebPages(card: Card): EmbeddedWebPages {
  const { steps, places, heart, date } = card;
  // The layout's key serves twice, to select the page's address and to say on which layout the
  // page appears.
  const map = (on: 'steps2' | 'steps2_global' | 'steps2_tighten'): EmbeddedWebPage => ({
    on,
    url: getWebViewUrl(card, on),
    frame: enlargedMapStyles.normal,
  });
  const walked = Boolean(steps?.count);
  return [
    walked && Boolean(places?.length) && map('steps2'),
    walked && map('steps2_global'),
    walked && map('steps2_tighten'),
    Boolean(heart?.min) && {
      on: ['steps_photo', 'steps2', 'steps2_global'],
      url: chartUrl(card, 'heartday', date, '?base=light&lines=off'),
      frame: [styles.heartStrip, { bottom: heartBottom(card) - pt(12) }],
      under: card.layout !== 'steps_photo' && <GradientOverlay at="deep" />,
    },
  ];
}

/** The day's steps and heart along the lower edge of a map or a photo. */
export function StepsOverlay(card: Card) {
  const { layout, date, steps, heart } = card;
  // The tightened map leaves out the date pill, the plain count and the heart icon, and
  // `stepWebPages` gives it no heart rate chart.
  const tight = layout === 'steps2_tighten';
  const hasChunks = chunksOfDay(card).length > 0;
  const heartRow = { bottom: heartBottom(card) };
  const count = steps?.count;
  // The count takes one of two forms. With chunks it stands beside the graph; without them it
  // becomes a larger text of its own, except on the tightened map. The hour axis is drawn once,
  // for whichever of heart rate and steps is there.
  return (
    <>
      {/* The gradient has to be behind the heart rate chart, but this component is in front of the chart. If there is a
          chart, `stepWebPages` therefore renders the gradient. */}
      {layout !== 'steps_photo' && (tight || !heart?.min) && <GradientOverlay at="deep" />}
      {!tight && (
        <TitlePill
          color={photoPillColor(card)}
        >{`${inCapitals(date, 'dddd')} · ${inCapitals(date, 'MMM D')}`}</TitlePill>
      )}
      {!tight && !hasChunks && count ? (
        <CardText kind="title" size={34} color={photoTextColor(card, [3, 25, 5], '#333')} style={styles.plainCount}>
          {`${formatCount(count)} steps`}
        </CardText>
      ) : null}
      {heart?.min && heart.max && (
        <View style={[styles.label, heartRow]}>
          <CardText
            kind="strong"
            size={12}
            lines="fit"
          >{`${TextUtils.rangeFormat(heart.min.bpm, heart.max.bpm)} bpm`}</CardText>
        </View>
      )}
      {heart?.min && !tight && (
        <View style={[styles.icon, heartRow]}>
          <Icon name="icons/icon_heart.png" size={18} color={textColors.heart} />
        </View>
      )}
      {(heart?.min || hasChunks) && <HourAxis kind="arrows-up" frame={styles.stripAxis} />}
      {hasChunks && count ? (
        <>
          <View style={styles.label}>
            <CardText kind="title" size={23} lines="fit">
              {formatCount(count)}
            </CardText>
            <CardText kind="note">steps</CardText>
          </View>
          <StepCountGraph card={card} width={STRIP.width} height={STRIP.height} style={styles.stepStrip} />
          <View style={styles.icon}>
            <Icon name="icons/icon_steps.png" size={18} />
          </View>
        </>
      ) : null}
    </>
  );
}

/**
 * Labels and icons have the height of the strip and centre their content, which aligns them with
 * the graph between them. For the heart rate, `heartRow` comes later in the style array and
 * replaces this `bottom`.
 */
const beside = { position: 'absolute', bottom: STEPS_BOTTOM, height: STRIP.height, justifyContent: 'center' } as const;

/**
 * The label begins `pt(4)` left of the margin and is `STRIP.left - MARGIN` wide, so it ends
 * `pt(4)` before the strip. `plainCount` keeps clear of a heart rate row that has moved down to
 * `STEPS_BOTTOM`.
 */
const styles = lazySheet({
  count: { ...absoluteFromTop(0.085 * CARD_SIZE), alignItems: 'center' },
  countAlone: { top: 0.26 * CARD_SIZE },
  dayGraph: { left: 2, bottom: 0.22 * CARD_SIZE },
  dayAxis: { top: 0.785 * CARD_SIZE },
  source: { ...absoluteFromBottom(pt(14)), alignItems: 'center', gap: pt(2) },

  plainCount: absoluteFromBottom(STEPS_BOTTOM + STRIP.height + pt(8)),
  label: { ...beside, left: MARGIN - pt(4), width: STRIP.left - MARGIN },
  icon: { ...beside, right: pt(12) },
  heartStrip: { position: 'absolute', left: STRIP.left, width: STRIP.width, height: pt(104) },
  stepStrip: { left: STRIP.left, bottom: STEPS_BOTTOM },
  stripAxis: { top: CARD_SIZE - pt(34), left: STRIP.left, right: CARD_SIZE - STRIP.left - STRIP.width },
});
