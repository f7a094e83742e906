/*
 * Draws three layouts about time at the computer, around productivity charts that are web pages.
 * Native views supply what surrounds a chart: the hour axis, labels, app names and a bar for the
 * night's sleep. Positions are shared by constants rather than measured, so a chart's frame and
 * the views around it have to be changed together. Missing computer data is handled by each layout
 * in its own way, from an empty state to parts that are simply left out.
 */
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { TextUtils } from '@/core/text/TextUtils';
import { ProductivityHelpers } from '@/features/day/entries/productivity';
import { inkBlue, lazySheet } from '@/shared/styling';
import { chartUrl } from '../frame/addresses';
import { cardPhotoUri, photoPillColor } from '../frame/palette';
import type { Card, EmbeddedWebPages } from '../layoutGroup';
import { Backdrop, PhotoColorOverlay } from '../parts/backgrounds';
import { Footnote, Title, TitlePill } from '../parts/blocks';
import { BoldText, CardText, textColors } from '../parts/CardText';
import { absoluteFromBottom, absoluteFromTop, CARD_SIZE, MARGIN, pt } from '../parts/measures';
import { PRODUCTIVITY_CHART_BOUNDS, ProductivityLabels } from '../parts/ProductivityLabels';
import { AxisBar, axisRangeOfNight, HourAxis } from '../parts/timeline';
import { appWithTime, listApps } from '../texts/apps';
import { focusPercent, formatWeekdayAndDate, hoursText, inCapitals, NBSP } from '../texts/figures';
import { ComputerNotConnected, NoComputerActivity } from './emptyStates';

/**
 * The `on` values are the layout keys in `brainLayouts`. The page for `computer1` is listed only
 * if there is a total, since `ProductiveTime` otherwise draws no axis or labels for it. The other
 * two are listed regardless.
 */
export function computerWebPages(card: Card): EmbeddedWebPages {
  const url = (query: string) => chartUrl(card, 'productivity', card.date, query);
  return [
    Boolean(card.computer?.total) && {
      on: 'computer1',
      url: url('?style=solid&base=light'),
      frame: styles.solid,
      light: true,
    },
    { on: 'computer2', url: url('?style=line&base=dark'), frame: styles.wave },
    { on: 'computer_photo', url: url('?style=line&base=light'), frame: styles.photoWave },
  ];
}

/** Compares the productive time at the computer with the other time. */
export function ProductiveTime(card: Card) {
  const { computer, accounts } = card;
  // The order of the checks matters: a user with both accounts gets `NoComputerActivity`. With
  // neither account, only the attribution is left, and that is empty too unless the data has a
  // `latestTime`.
  if (!computer?.total) {
    if (accounts?.rescuetime) return <NoComputerActivity />;
    if (accounts?.facebook) return <ComputerNotConnected />;
    return <Attribution {...card} />;
  }
  return (
    <>
      <HourAxis kind="long" frame={styles.solidAxis} />
      <View style={styles.middleLine} />
      <ProductivityLabels computer={computer} productive="Productive" />
      <SleepBar card={card} color="#15793f" style={styles.solidSleep} />
      <Attribution {...card} />
    </>
  );
}

export function TopApps(card: Card) {
  // Without computer data, the title and the app names disappear, but the hour axis stays. Each
  // column shows three apps at most.
  const { computer, date } = card;
  return (
    <>
      {computer && (
        <Title
          over={formatWeekdayAndDate(date).toUpperCase()}
          title={`${hoursText(computer.total)}${NBSP}hours online`}
        />
      )}
      <HourAxis kind="numbers" frame={styles.waveAxis} hideFirst />
      <View style={styles.apps}>
        <View style={styles.column}>
          {computer?.productiveApps?.slice(0, 3).map(ProductivityHelpers.renderProductiveApp)}
        </View>
        <View style={styles.column}>
          {computer?.unproductiveApps?.slice(0, 3).map(ProductivityHelpers.renderUnproductiveApp)}
        </View>
      </View>
      <SleepBar card={card} color="#61ca66" style={styles.waveSleep} />
      <Attribution {...card} />
    </>
  );
}

/**
 * The overlay comes after the photo so that its colour lies on top.
 */
export const ComputerPhoto = (card: Card) => (
  <>
    <Backdrop uri={cardPhotoUri(card)} />
    <PhotoColorOverlay card={card} at="deep" tone={[4, 0, 50, 60, 5]} />
  </>
);

export function ComputerOverPhoto(card: Card) {
  const { computer, date } = card;
  // The defaults let a day without data fail both comparisons below, so neither line of apps
  // appears. The limits are exclusive: a productivity of exactly 900 shows nothing. Unproductive
  // time has to pass a higher limit, 1500, before it is mentioned.
  const { productivity = 0, unproductive = 0 } = computer ?? {};
  return (
    <>
      {computer && (
        <TitlePill color={photoPillColor(card)}>
          {`${hoursText(computer.total)}${NBSP}HOURS ONLINE · ${inCapitals(date, 'MMM D')}`}
        </TitlePill>
      )}
      <HourAxis kind="numbers" frame={styles.photoAxis} hideFirst />
      <View style={styles.photoApps}>
        {productivity > 900 && (
          <CardText size={12} lines={2}>
            <BoldText color={textColors.green}>Most time in</BoldText> {listApps(computer?.productiveApps, appWithTime)}
          </CardText>
        )}
        {unproductive > 1500 && (
          <CardText size={12} quiet lines={1}>
            <BoldText color={textColors.red}>Also on</BoldText> {listApps(computer?.unproductiveApps)}
          </CardText>
        )}
      </View>
    </>
  );
}

function Attribution({ computer, title, date }: Card) {
  if (!computer?.latestTime) return null;
  // Today's card tells how old the synced data is, as the day is still going on. Cards with
  // another title name their date instead.
  const when =
    title === 'today'
      ? `SYNCED FROM RESCUETIME ${TextUtils.measureTimestamp(computer.latestTime)}`
      : date.format('dddd, MMMM D');
  return <Footnote>{`${when.toUpperCase()}${NBSP}· ${focusPercent(computer)}% FOCUSED`}</Footnote>;
}

/** The night, on the axis of the chart. */
function SleepBar({ card, color, style }: { card: Card; color: string; style: StyleProp<ViewStyle> }) {
  const { computer, sleep, date } = card;
  // Needs both computer time and a sleep duration, so the bar never appears on a day without a
  // computer total.
  const night = computer?.total && sleep?.duration ? axisRangeOfNight(sleep, date) : undefined;
  // In percent of the axis, and this decides how much text fits. A night from 2 to 35 has a length
  // of 33 and shows the word and the duration. A length of 11 shows only the word, 7 only the
  // emoji, and 3 only the coloured line. Below 1, nothing is drawn.
  const length = night ? night.end - night.start : 0;
  if (!night || length < 1) return null;
  // The caller's `style` comes last because it sets the height at which the bar sits. In the
  // duration, "HOURS" is matched in capitals, so the text must be in upper case before the
  // replacement.
  return (
    <AxisBar {...night} style={[styles.sleep, { borderBottomColor: color }, style]}>
      <CardText kind="strong" size={10} color={color}>
        {length > 10 ? 'SLEEP' : length > 5 && length < 10 && '💤'}
      </CardText>
      {length > 12 && (
        <CardText kind="note" size={9} lines={1}>
          {TextUtils.durationFormat(sleep?.duration).toUpperCase().replace('HOURS', 'HRS')}
        </CardText>
      )}
    </AxisBar>
  );
}

/**
 * The line halfway down the solid chart. `middleLine` is 1 high and starts 0.5 above it, so it is
 * centred there. `solidSleep` ends 1 below it, and its border of 3 therefore covers the line.
 */
const MIDDLE = PRODUCTIVITY_CHART_BOUNDS.top + PRODUCTIVITY_CHART_BOUNDS.height / 2;
/**
 * The lower end of the chart on `computer2`, as a distance from the card's top. The axis starts
 * here, the apps follow 24 points below, and the sleep bar ends 0.015 of the card's size above.
 */
const WAVE_END = 0.485 * CARD_SIZE;

/**
 * `bottom` counts from the card's lower edge, which is why distances from the top are subtracted
 * from `CARD_SIZE`. The photo layout has no constant for its chart's end: 0.52 + 0.24 must stay
 * equal to the 0.76 of `photoAxis`. `solidAxis` starts 14 points above its chart and is higher by
 * the same amount, so both end together.
 */
const styles = lazySheet({
  solid: absoluteFromTop(PRODUCTIVITY_CHART_BOUNDS.top, PRODUCTIVITY_CHART_BOUNDS.height),
  solidAxis: { top: PRODUCTIVITY_CHART_BOUNDS.top - pt(14), height: PRODUCTIVITY_CHART_BOUNDS.height + pt(14) },
  middleLine: { ...absoluteFromTop(MIDDLE - 0.5, 1), backgroundColor: inkBlue(0.3) },
  solidSleep: { bottom: CARD_SIZE - MIDDLE - 1 },

  wave: absoluteFromTop(0.2 * CARD_SIZE, WAVE_END - 0.2 * CARD_SIZE),
  waveAxis: { top: WAVE_END },
  waveSleep: { bottom: CARD_SIZE - WAVE_END + 0.015 * CARD_SIZE },
  apps: { ...absoluteFromTop(WAVE_END + pt(24), undefined, MARGIN), flexDirection: 'row', gap: pt(16) },
  column: { flex: 1 },

  photoWave: absoluteFromTop(0.52 * CARD_SIZE, 0.24 * CARD_SIZE),
  photoAxis: { top: 0.76 * CARD_SIZE },
  photoApps: { ...absoluteFromBottom(pt(16)), gap: pt(3) },

  sleep: { alignItems: 'center', paddingBottom: pt(4), borderBottomWidth: 3 },
});
