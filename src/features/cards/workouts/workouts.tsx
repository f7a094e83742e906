/*
 * Draws the heart and route cards of a single workout and lists the web pages with their charts
 * and maps. `pages` covers all gym workouts, runs and rides on the card, while a drawing shows
 * just the one whose id equals the card's, so the ids tie the two together. `styles` is declared
 * last but read only inside functions, which run after the module has loaded.
 */
import { View } from 'react-native';
import type { Sport } from '@/core/tarrow/records';
import { TextUtils } from '@/core/text/TextUtils';
import { CardLayoutHelpers } from '@/shared/cards';
import { lazySheet } from '@/shared/styling';
import { getWebViewUrl, workoutHeartUrl } from '../frame/addresses';
import type { Card, EmbeddedWebPage, LayoutGroup } from '../layoutGroup';
import { Stat } from '../parts/blocks';
import { BoldText, CardText, textColors } from '../parts/CardText';
import { absoluteFromTop, CARD_SIZE, enlargedMapStyles, MARGIN, pt } from '../parts/measures';
import { distanceWithLongUnit } from '../texts/figures';
import { GymHeader, RunHeader } from './headers';
import { type DistanceSport, distanceSports } from './kinds';
import { heartChartPosition, notableMaxHeartRate, peakSentence, WorkoutPanel } from './WorkoutPanel';

/**
 * Gives undefined if the card has no id or the list lacks it. `WorkoutHeart` then draws only its
 * label, and `Route` draws nothing.
 */
const chosen = ({ id }: Card, list?: readonly Sport[]) => (id ? list?.find((workout) => workout.id === id) : undefined);

/** The heart during a gym workout or a run. */
function WorkoutHeart({ type, ...card }: Card & { type: 'gym' | 'run' }) {
  const workout = chosen(card, type === 'gym' ? card.gyms : card.runs);
  // A missing measurement counts as 0, which hides the figure below. A gym workout shows its peak
  // only above 60, so 60 is hidden and 61 is shown, while a run shows anything above 0.
  const peak = workout?.heartrates?.maxHeartrate?.bpm ?? 0;
  return (
    <>
      <CardText kind="label" size={10} style={styles.chartTitle}>
        <BoldText color={textColors.heart}>HEART</BoldText> BPM
      </CardText>
      {workout && (
        <>
          {type === 'gym' ? <GymHeader gym={workout} /> : <RunHeader run={workout} viewer={card.viewer} />}
          {CardLayoutHelpers.renderSpreadTimeTicks('arrows-down', workout.startTime, workout.endTime, styles.axis)}
          <WorkoutPanel card={card} workout={workout} type={type} from={type === 'gym' ? 'gymcard' : 'heartcard'}>
            <View style={styles.stats}>
              <Stat label="MAX HR" value={peak > (type === 'gym' ? 60 : 0) && `${peak}`} unit=" bpm" size={20} />
              <Stat label="STARTED AT" value={workout.startTime.format('LT')} size={20} />
            </View>
          </WorkoutPanel>
        </>
      )}
    </>
  );
}

function Route({ type, ...card }: Card & { type: DistanceSport }) {
  const { list, verb } = distanceSports[type];
  const workout = chosen(card, card[list]);
  if (!workout) return null;
  const peak = notableMaxHeartRate(workout);
  // A notable peak takes the second line of the panel, and the duration fills it otherwise. If
  // there is neither, the line stays empty.
  const heart = peak && (type === 'run' ? `Max heart rate ${peak} bpm` : peakSentence(peak));
  const duration = TextUtils.durationFormat(workout.duration);
  return (
    <WorkoutPanel card={card} workout={workout} type={type} from="map">
      <CardText
        kind="title"
        size={22}
        lines="fit"
      >{`You ${verb} ${distanceWithLongUnit(workout.meters, card.viewer)}`}</CardText>
      <CardText size={13} quiet>
        {heart || (duration && `In ${duration}`)}
      </CardText>
    </WorkoutPanel>
  );
}

/**
 * `item` holds the workout's id, because the list has a page for each workout and they would
 * otherwise share the same layout name.
 */
const heartWebPage = (on: 'heartgym' | 'heartrun', workout: Sport): EmbeddedWebPage => ({
  on,
  item: workout.id,
  url: workoutHeartUrl(workout),
  frame: styles.chart,
});

/**
 * A workout without a route can still get a heart chart, provided that the card has a maximum
 * heart rate. `tallStrip` comes second in the frame because the later style wins in a React Native
 * style array.
 */
function routeWebPage(card: Card, on: 'runmap' | 'bikemap', workout: Sport): EmbeddedWebPage | undefined {
  const item = workout.id;
  // Workouts from the phone's health platform have no routes.
  if (workout.service === 'healthkit')
    return card.heart?.max
      ? { on, item, url: workoutHeartUrl(workout), frame: [heartChartPosition, styles.tallStrip] }
      : undefined;
  // Here the satellite setting alone enlarges the map, whatever the distance.
  return {
    on,
    item,
    url: getWebViewUrl(card, on, workout),
    frame: card.satellite ? enlargedMapStyles.oversize : enlargedMapStyles.normal,
  };
}

/** Layouts that show one of the period's workouts, with a link to the workout's own card. */
export const workoutLayouts: LayoutGroup<'workouts'> = {
  drawings: {
    heartgym: { Foreground: (card) => <WorkoutHeart {...card} type="gym" /> },
    heartrun: { Foreground: (card) => <WorkoutHeart {...card} type="run" /> },
    runmap: { Foreground: (card) => <Route {...card} type="run" /> },
    bikemap: { Foreground: (card) => <Route {...card} type="bike" /> },
  },
  pages(card) {
    // Absent lists count as empty. Each run adds two entries, its heart chart and its route, while
    // a ride adds only a route, as rides have no heart layout here. Two gym workouts, three runs
    // and a ride make 2 + 6 + 1 = 9 entries, of which some routes may be undefined.
    const { gyms = [], runs = [], bikes = [] } = card;
    return [
      ...gyms.map((gym) => heartWebPage('heartgym', gym)),
      ...runs.flatMap((run) => [heartWebPage('heartrun', run), routeWebPage(card, 'runmap', run)]),
      ...bikes.map((ride) => routeWebPage(card, 'bikemap', ride)),
    ];
  },
};

/**
 * The axis and the chart use the same 4 and 8 at their sides. Change them together, or the time
 * ticks no longer line up with the chart.
 */
const styles = lazySheet({
  chart: absoluteFromTop(0.28 * CARD_SIZE, 0.58 * CARD_SIZE, 4, 8),
  tallStrip: { height: 0.62 * CARD_SIZE },
  chartTitle: { position: 'absolute', top: 0.245 * CARD_SIZE, left: MARGIN },
  axis: { top: 0.243 * CARD_SIZE, left: 4, right: 8 },
  stats: { flexDirection: 'row', gap: pt(26) },
});
