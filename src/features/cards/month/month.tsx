/*
 * Defines the layouts of a month: their drawings, and the web pages with charts and maps that go
 * with them. Each drawing is a component that gets the whole card and takes its part of the data
 * from it. `pages` builds the addresses and frames from the same card, and a page is tied to its
 * drawing only by the layout key in `on`. Titles and labels are therefore drawn here, while their
 * charts may come from a page, and the positions of the two have to match.
 */
import { Text, View } from 'react-native';
import { TextUtils } from '@/core/text/TextUtils';
import { ProductivityHelpers } from '@/features/day/entries/productivity';
import { CardLayoutHelpers } from '@/shared/cards';
import { useNavigation } from '@/shared/navigation';
import { Picture } from '@/shared/picture';
import { lazySheet, paleBlue } from '@/shared/styling';
import { Touchable } from '@/shared/ui';
import { chartUrl, getWebViewUrl } from '../frame/addresses';
import type { Card, EmbeddedWebPage, LayoutGroup } from '../layoutGroup';
import { GradientOverlay, Scene } from '../parts/backgrounds';
import { Icon, Stat, Title } from '../parts/blocks';
import { CardText, textColors } from '../parts/CardText';
import { absoluteFromTop, CARD_SIZE, enlargedMapStyles, MARGIN, pt, row } from '../parts/measures';
import { placeMaps } from '../parts/placeMaps';
import { HourAxis } from '../parts/timeline';
import { Moods } from '../range/Moods';
import { dayOfNight, NightBars } from '../range/nights';
import { ReportCardStyles } from '../range/ReportCardStyles';
import { BestPhoto, Report } from '../range/report';
import { weightChart, weightWebPage } from '../range/weights';
import { formatCount, inCapitals, monthTitle, roundedDuration, totalDurationText } from '../texts/figures';
import { MonthCalendar } from './MonthCalendar';

/**
 * `Report` supplies the handler for a pressed day, which is why the calendar is passed as a
 * function and not as an element.
 */
const MonthReport = (card: Card) => (
  <Report card={card} title={monthTitle(card)}>
    {(handleDayPress) => (
      <MonthCalendar
        days={card.days ?? []}
        handleDayPress={handleDayPress}
        stepsMonth={card.stepsData}
        heartMonth={card.heartData}
        computerMonth={card.computerData}
        visitsMonth={card.visitsData}
      />
    )}
  </Report>
);

/**
 * If the weeks are missing, only the title is shown.
 */
function Weeks({ weeks = [] }: Card) {
  const { navigate } = useNavigation();
  return (
    <>
      <Title title="WEEKLY REPORTS" size={22} />
      <View style={styles.weeks}>
        {weeks.map(({ date, moment }, index) => {
          // Both ends count, so six days are added for a week of seven: one that starts on Mar 3
          // reads "Mar 3 to Mar 9".
          const end = moment.add(6, 'days');
          const open = () =>
            navigate('Details', { section: 'overview', period: 'week', date: moment, end, title: 'Weekly Report' });
          return (
            <Touchable key={date} label={`Week ${index + 1}`} onPress={open} style={styles.week}>
              <View style={styles.grow}>
                <CardText kind="heading">{`Week ${index + 1}`}</CardText>
                <CardText kind="note" size={12}>{`${moment.format('MMM D')} to ${end.format('MMM D')}`}</CardText>
              </View>
              <Icon name="arrows/arrow_right.png" size={18} color={paleBlue(0.6)} />
            </Touchable>
          );
        })}
      </View>
    </>
  );
}

/**
 * Sleep data may be missing as a whole; the title and the hour axis are still drawn then. The
 * averages need at least one tracked night. The condition is a ternary because `&&` would pass a
 * count of 0 on as a child, and React Native can't render a bare number outside a text. Saturdays
 * (`day()` is 6) get the weekend label.
 */
function Nights({ sleep, date }: Card) {
  const { nights = [], nightsTracked, averages } = sleep ?? {};
  return (
    <>
      <Title
        title={`SLEEP IN ${inCapitals(date, 'MMMM')}`}
        size={23}
        subtitle={totalDurationText(averages?.totalDuration)}
      />
      {nightsTracked ? (
        <View style={styles.averages}>
          <Stat
            label={'Daily average'.toUpperCase()}
            value={TextUtils.durationFormat(averages?.averageDuration)}
            labelColor="#5cc2ff"
          />
          <Stat label={'Nights Tracked'.toUpperCase()} value={`${nightsTracked}`} labelColor="#5cc2ff" />
        </View>
      ) : null}
      <View style={styles.nights}>
        {nights.map((night) => (
          <View key={night.date} style={styles.night}>
            <NightBars night={night} line={styles.nightLine} bar={styles.nightBar} />
            {dayOfNight(night)?.day() === 6 && (
              <CardText kind="label" size={6} style={styles.weekend}>
                WEEKEND
              </CardText>
            )}
          </View>
        ))}
      </View>
      <HourAxis kind="hours" frame={styles.nightAxis} hideFirst night />
    </>
  );
}

/**
 * The map of this layout is a web page, which lies behind the foreground. The gradients are
 * therefore drawn here and not in a background, where the map would cover them. The calendar gets
 * `stepsData` without a default, so that missing data appears as unknown days and not as days of 0
 * steps.
 */
function Steps({ days = [], date, stepsData, steps: { average, count } = {} }: Card) {
  const { getStepsTextColor, getStepsTintColor } = CardLayoutHelpers;
  return (
    <>
      <GradientOverlay at="top" opacity={0.9} />
      <GradientOverlay at="left" />
      <View style={[ReportCardStyles.smallerCalendar, ReportCardStyles.calendarBox]}>
        <CardText kind="strong" size={13}>{`STEPS IN ${inCapitals(date, 'MMMM')}`}</CardText>
        <MonthCalendar smaller purpose="steps" days={days} stepsMonth={stepsData} />
      </View>
      <View style={ReportCardStyles.dailyAverage}>
        <Picture
          name="icons/icon_steps.png"
          tint={getStepsTintColor(average)}
          style={ReportCardStyles.dailyAverageIcon}
        />
        <Text
          allowFontScaling={false}
          style={[ReportCardStyles.dailyAverageTitle, { color: getStepsTextColor(average) ?? '#fff' }]}
        >
          DAILY AVERAGE
        </Text>
        <Text
          allowFontScaling={false}
          style={ReportCardStyles.dailyAverageValue}
        >{`${formatCount(average)} steps`}</Text>
        <CardText size={12} quiet>{`${TextUtils.numberFormat(count) || 'Unknown'} total steps`}</CardText>
      </View>
    </>
  );
}

function Computer(card: Card) {
  const { computer, computerData = {} } = card;
  // A total of 0 is treated like missing data, and the foreground is left empty, without even a
  // title.
  if (!computer?.total) return null;
  return (
    <>
      <Title title={monthTitle(card)} subtitle={`${roundedDuration(computer.total).toUpperCase()} TRACKED`} />
      <View style={styles.graph}>{ProductivityHelpers.renderMonthGraph(computerData)}</View>
      <View style={styles.apps}>{ProductivityHelpers.renderMonthApps(computer.allApps?.slice(0, 9) ?? [])}</View>
    </>
  );
}

/**
 * The order is the order from top to bottom. `Cardio` draws the labels and `pages` adds the
 * charts, and both take the position from the index in this list.
 */
const TRENDS = [
  { page: 'rhr_trend', label: 'RESTING HEART RATE', color: textColors.red },
  { page: 'hrv_trend', label: 'HRV', color: textColors.red },
  { page: 'steps_trend', label: 'DAILY STEPS', color: textColors.green },
];
/**
 * On a card of 390, the labels start at about 80, 181 and 283. Each chart begins 14 below its
 * label and is about 84 high, so it ends some 3 points before the next label. The last one ends
 * near 381, which leaves no room for a fourth.
 */
const trendTop = (index: number) => (0.205 + 0.26 * index) * CARD_SIZE;

const Cardio = (card: Card) => (
  <>
    <Title title={monthTitle(card)} subtitle="HEART HEALTH" />
    {TRENDS.map(({ label, color }, index) => (
      <CardText
        key={label}
        kind="label"
        size={10}
        color={color}
        style={absoluteFromTop(trendTop(index), undefined, MARGIN)}
      >
        {label}
      </CardText>
    ))}
  </>
);

/**
 * `as const` keeps the keys as literal types, where a plain array would widen them to `string`.
 * The result has drawings and pages, and both have to be spread into `monthLayouts`.
 */
const maps = placeMaps([
  ...(['map1_month', 'map1_month_global', 'map1_month_tighten'] as const),
  ...(['map2_month', 'map2_month_global', 'map2_month_tighten'] as const),
  ...(['map3_month', 'map3_month_global', 'map3_month_tighten'] as const),
]);

/**
 * `weight_month` and `bodyfat_month` share one drawing; what tells them apart is their web page,
 * which gets `?bodyfat=on` for body fat.
 */
export const monthLayouts: LayoutGroup<'month'> = {
  drawings: {
    month: { Background: BestPhoto, Foreground: MonthReport },
    weeks_month: { Foreground: Weeks },
    sleep_month: { Foreground: Nights },
    steps_month: { Foreground: Steps },
    computer_month: { Foreground: Computer },
    cardio: { Foreground: Cardio },
    mood_month: { Foreground: Moods },
    heart_month: {
      // These inline components are created once, when the module loads. Created during a render,
      // they would be new types each time, and React would mount them again.
      Background: () => <Scene name="backgrounds/heart.png" />,
      Foreground: (card) => <Title title={monthTitle(card)} />,
    },
    weight_month: weightChart,
    bodyfat_month: weightChart,
    ...maps.drawings,
  },
  // Runs for the card whichever layout is visible, so each page has to cope with missing data.
  // `Boolean` turns a visit count of 0 into false, since `EmbeddedWebPages` allows false and
  // undefined but not 0. The trend pages share the layout `cardio` and need a `name` to be told
  // apart.
  pages: (card) => [
    ...maps.pages(card),
    Boolean(card.visits?.length) && {
      on: 'steps_month',
      url: getWebViewUrl(card, 'steps_month'),
      frame: enlargedMapStyles.shiftedRight,
    },
    weightWebPage(card, 'weight_month'),
    weightWebPage(card, 'bodyfat_month', '?bodyfat=on'),
    card.heart && {
      on: 'heart_month',
      url: chartUrl(card, 'heartday', card.date, `${card.days?.length ?? 1}/?base=dark`),
      frame: styles.heart,
    },
    ...TRENDS.map(
      ({ page }, index): EmbeddedWebPage => ({
        on: 'cardio',
        name: page,
        url: getWebViewUrl(card, page),
        frame: absoluteFromTop(trendTop(index) + pt(14), 0.215 * CARD_SIZE, pt(12)),
      }),
    ),
  ],
};

/**
 * Some frames depend on each other. The graph starts at 0.19 and is 0.44 high, so the apps follow
 * at 0.63; the nights end at 0.92, just above their axis at 0.935. The rows of weeks and nights
 * share a fixed height through `flex`, so their number can vary without overflow: 31 nights on a
 * card of 390 get about 7 each.
 */
const styles = lazySheet({
  grow: { flex: 1 },
  weeks: { ...absoluteFromTop(pt(76), CARD_SIZE - pt(76) - MARGIN, MARGIN), gap: pt(7) },
  week: { ...row, flex: 1, paddingHorizontal: pt(16), borderRadius: pt(12), backgroundColor: paleBlue(0.12) },

  averages: { ...absoluteFromTop(0.2 * CARD_SIZE, undefined, MARGIN), flexDirection: 'row', gap: pt(40) },
  nights: absoluteFromTop(0.34 * CARD_SIZE, 0.58 * CARD_SIZE),
  night: { flex: 1, maxHeight: 12, justifyContent: 'center' },
  nightLine: { height: 1, backgroundColor: 'rgba(0,10,20,0.22)' },
  nightBar: { top: pt(-2), height: pt(5), borderRadius: pt(2.5), backgroundColor: textColors.sleep },
  weekend: { position: 'absolute', top: '55%', left: MARGIN },
  nightAxis: { top: 0.935 * CARD_SIZE },

  graph: { ...absoluteFromTop(0.19 * CARD_SIZE, 0.44 * CARD_SIZE, MARGIN), flexDirection: 'row' },
  apps: { ...absoluteFromTop(0.63 * CARD_SIZE, undefined, 14), flexDirection: 'row', flexWrap: 'wrap' },
  heart: absoluteFromTop(0.19 * CARD_SIZE, 0.77 * CARD_SIZE, MARGIN),
});
