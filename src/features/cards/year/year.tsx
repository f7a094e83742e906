/*
 * Draws the cards that sum up a year, and lists the web pages that go with some of them.
 * `yearLayouts` ties each layout key to a `Foreground` and sometimes a `Background`, and these get
 * the card's fields as props. One component often serves several keys, with an added `purpose` or
 * `type` to pick the figures. Totals may be missing from a card, so the components read them
 * through optional chaining or defaults. `pages` refers back to the same layout keys in `on`, so a
 * renamed key has to change in both places.
 */
import { View } from 'react-native';
import { TextUtils } from '@/core/text/TextUtils';
import type { PictureName } from '@/pictures';
import { Picture } from '@/shared/picture';
import { lazySheet } from '@/shared/styling';
import { Deferred } from '@/shared/ui';
import { donutCount } from '../event/foodCounts';
import { getWebViewUrl } from '../frame/addresses';
import type { Card, LayoutGroup } from '../layoutGroup';
import { GradientOverlay, HexagonBackground, Scene } from '../parts/backgrounds';
import { Stat, Title } from '../parts/blocks';
import { CardText, textColors } from '../parts/CardText';
import { absoluteFromBottom, absoluteFromTop, CARD_SIZE, enlargedMapStyles, MARGIN, pt } from '../parts/measures';
import { weightChart, weightWebPage } from '../range/weights';
import { annualReportLabel, formatCount, formatWeekdayAndDate, NBSP, roundedDistance } from '../texts/figures';
import { type DistanceSport, distanceSports } from '../workouts/kinds';
import { AllApps, ComputerYear, hoursOnline, ProductiveApps } from './computer';
import { AnnualOverview } from './overview';
import { PersonalRecords, personalRecordWebPages } from './records';
import { type CalendarPurpose, YearCalendar } from './YearCalendar';

/**
 * `satisfies` makes the compiler demand an entry for each `CalendarPurpose` and types the
 * `headline` parameters, so a new purpose without an icon and headline does not build. The totals
 * are read with `?.`, which leaves it to the formatters to handle undefined.
 */
const calendars = {
  steps: { icon: 'icons/icon_steps.png', headline: ({ steps }) => `${formatCount(steps?.count)} steps total` },
  runs: {
    icon: 'icons/icon_run.png',
    headline: ({ runDetails, viewer }) => `You ran ${roundedDistance(runDetails?.distance, viewer)}!`,
  },
  bikes: {
    icon: 'icons/icon_bike.png',
    headline: ({ bikeDetails, viewer }) => `You rode ${roundedDistance(bikeDetails?.distance, viewer)}`,
  },
  gyms: { icon: 'icons/icon_gym.png', headline: ({ gyms }) => `${formatCount(gyms?.length)} gym workouts` },
  computer: { icon: 'icons/icon_computer.png', headline: (card) => `${hoursOnline(card)} hours online` },
} satisfies Record<CalendarPurpose, { icon: PictureName; headline: (card: Card) => string }>;

/**
 * `purpose` is split off to look up the icon and headline, then handed on to `YearCalendar` beside
 * the card. The title stays outside `Deferred`, so it does not depend on when the calendar is
 * drawn.
 */
function Calendar({ purpose, ...card }: Card & { purpose: CalendarPurpose }) {
  // `headline` is called as a plain function, not rendered as a component, so it must not use
  // hooks.
  const { icon, headline } = calendars[purpose];
  return (
    <>
      <Title icon={icon} over={annualReportLabel(card)} accent={textColors.green} title={headline(card)} />
      <Deferred>
        <YearCalendar {...card} purpose={purpose} start={card.date} />
      </Deferred>
    </>
  );
}

const DonutBackground = () => <Scene name="backgrounds/donuts.jpg" opacity={0.88} />;

/**
 * Turns a sport's calories into donuts. The sport's `totals` entry names the card field to read,
 * which lets runs and rides share this code.
 */
function Donuts({ type, ...card }: Card & { type: DistanceSport }) {
  // Without totals for the sport, both figures fall back to 0 and the card still renders.
  const { calories = 0, count = 0 } = card[distanceSports[type].totals] ?? {};
  // Computed once, because the big number and the sentence below it must agree.
  const pieces = donutCount(calories);
  const year = card.date.format('YYYY');
  // The non-breaking spaces control where the sentence may wrap. For running, "running 12 times in
  // 2023" stays together as one piece; for cycling, the line may also break before "in 2023".
  const how = type === 'run' ? `running${NBSP}${count}${NBSP}times${NBSP}in` : `cycling${NBSP}${count}${NBSP}times in`;
  return (
    <>
      <CardText kind="hero" size={116} color="#fff" centered style={styles.donutCount}>
        {pieces}
      </CardText>
      <Picture name="backgrounds/slant_dark.png" tint="#fff" style={styles.slant} />
      <View style={styles.donutWords}>
        <CardText
          size={14}
          quiet
          centered
        >{`You burned about ${formatCount(calories)} calories, ${how}${NBSP}${year}.`}</CardText>
        <CardText kind="title" size={21} centered lines="fit">{`That’s equal to about ${pieces} donuts!`}</CardText>
      </View>
    </>
  );
}

function Steps(card: Card) {
  // `topDay` can be missing or have a count of 0. The "TOP DAY" figure is then left out, and its
  // date is not read.
  const { count, average, topDay } = card.steps ?? {};
  return (
    <>
      <GradientOverlay at="top" opacity={0.85} />
      <GradientOverlay at="left" />
      <Title
        icon="icons/icon_steps.png"
        over={annualReportLabel(card)}
        accent={textColors.good}
        title={`You had ${formatCount(count)} steps!`}
      />
      <View style={styles.stepDays}>
        <Stat label="AVERAGE DAY" value={TextUtils.stepCountFormat(average)} unit=" steps" size={36} />
        {topDay?.count ? (
          <Stat label="TOP DAY" value={TextUtils.stepCountFormat(topDay.count)} unit=" steps" size={36}>
            <CardText kind="label" size={10} color={textColors.good}>
              {formatWeekdayAndDate(topDay.date).toUpperCase()}
            </CardText>
          </Stat>
        ) : null}
      </View>
    </>
  );
}

function World({ cities = [], passportCities = [] }: Card) {
  // The cut to 16 comes before entries without a city are dropped, and later ones do not fill the
  // gaps: 20 entries with 3 blanks among the first 16 give 13 names.
  const names = passportCities.slice(0, 16).flatMap(({ city }) => city || []);
  // Two lists decide here: `cities` must hold more than one entry, while the names come from
  // `passportCities`. Eight names are still drawn at size 19, nine at 14. The non-breaking space
  // ties each dot to the city before it, so a wrapped line does not start with a dot.
  return (
    <>
      <GradientOverlay at="bottom" />
      {cities.length > 1 && names.length > 0 && (
        <CardText kind="heading" size={names.length > 8 ? 14 : 19} style={styles.cities}>
          {`Went to ${names.join(`${NBSP}· `)}`}
        </CardText>
      )}
    </>
  );
}

export const yearLayouts: LayoutGroup<'year'> = {
  drawings: {
    year: { Foreground: AnnualOverview },
    awards_runs: { Foreground: (card) => <PersonalRecords {...card} type="run" /> },
    awards_bikes: { Foreground: (card) => <PersonalRecords {...card} type="bike" /> },
    donuts_runs: { Background: DonutBackground, Foreground: (card) => <Donuts {...card} type="run" /> },
    donuts_bikes: { Background: DonutBackground, Foreground: (card) => <Donuts {...card} type="bike" /> },
    steps_year: { Foreground: Steps },
    world_year: { Foreground: World },

    steps_calendar: { Background: HexagonBackground, Foreground: (card) => <Calendar {...card} purpose="steps" /> },
    running_calendar: { Background: HexagonBackground, Foreground: (card) => <Calendar {...card} purpose="runs" /> },
    cycling_calendar: { Background: HexagonBackground, Foreground: (card) => <Calendar {...card} purpose="bikes" /> },
    gyms_calendar: { Background: HexagonBackground, Foreground: (card) => <Calendar {...card} purpose="gyms" /> },
    computer_calendar: {
      Background: HexagonBackground,
      Foreground: (card) => <Calendar {...card} purpose="computer" />,
    },

    computer_year: { Foreground: ComputerYear },
    computer_year_apps: { Foreground: AllApps },
    computer_year_apps_productive: { Foreground: ProductiveApps },

    weight_year: weightChart,
    bodyfat_year: weightChart,
    weight_bodyfat_year: weightChart,
  },
  pages(card) {
    // A missing list of visits counts the same as an empty one.
    const wentOut = Boolean(card.visits?.length);
    // Conditional entries stay in the array as `false`, so the receiver has to skip them.
    // `weight_bodyfat_year` is asked for twice, and the second time `frame` comes after the
    // spread, so it wins over any frame in the spread object.
    return [
      wentOut && { on: 'world_year', url: getWebViewUrl(card, 'world_year'), frame: enlargedMapStyles.normal },
      wentOut && { on: 'steps_year', url: getWebViewUrl(card, 'steps_year'), frame: enlargedMapStyles.shiftedRight },
      weightWebPage(card, ['weight_year', 'weight_bodyfat_year']),
      weightWebPage(card, 'bodyfat_year', '?bodyfat=on'),
      { ...weightWebPage(card, 'weight_bodyfat_year', '?bodyfat=on&leftside=on'), frame: styles.lowerChart },
      ...personalRecordWebPages(card),
    ];
  },
};

/**
 * Height of the white panel under the donut count. The slanted edge is placed at `BAND - 1`, so
 * the two overlap by one unit and no seam shows between them.
 */
const BAND = 0.25 * CARD_SIZE;

/**
 * The tint of the slanted picture and the background of `donutWords` are both white and have to
 * change together, or the edge stands out from the panel.
 */
const styles = lazySheet({
  donutCount: {
    ...absoluteFromTop(0.19 * CARD_SIZE),
    textShadowColor: 'rgba(70,10,40,0.55)',
    textShadowOffset: { width: 0, height: 4 },
    textShadowRadius: 18,
  },
  slant: { ...absoluteFromBottom(BAND - 1, 0), height: 0.07 * CARD_SIZE },
  donutWords: {
    ...absoluteFromBottom(0, 0),
    height: BAND,
    gap: pt(4),
    paddingHorizontal: MARGIN,
    paddingTop: pt(6),
    backgroundColor: '#fff',
  },
  stepDays: { ...absoluteFromBottom(), gap: pt(18) },
  cities: absoluteFromBottom(pt(24)),
  lowerChart: absoluteFromTop(0.52 * CARD_SIZE, 0.48 * CARD_SIZE - pt(34)),
});
