/*
 * Lays out the figures of a workout in two columns under a title, with a credit for the data at
 * the bottom. `columnsOf` decides which figures make sense for the kind of workout and returns
 * them as plain lines of label, value and colour. `StatsSheet` then turns each line into a `Stat`
 * and picks a text size that suits the value's length.
 */
import { View } from 'react-native';
import { TextUtils } from '@/core/text/TextUtils';
import { lazySheet, paleBlue } from '@/shared/styling';
import type { Card } from '../layoutGroup';
import { Stat, Title } from '../parts/blocks';
import { CardText, textColors } from '../parts/CardText';
import { absoluteFromBottom, absoluteFromTop, MARGIN, pt, row } from '../parts/measures';
import { distanceWithLongUnit, formatCount, inCapitals } from '../texts/figures';
import { isSwim, statsSheetTitle, workoutWords } from '../texts/workoutTitles';
import { distanceSports } from '../workouts/kinds';
import { StravaMark } from './ServiceMark';

/**
 * Green is for distance and type, red for calories and heart rate, blue for time and speed, purple for weather and
 * elevation.
 */
const [GREEN, RED, BLUE, PURPLE] = [textColors.good, '#ff5c73', '#3cc2ff', '#c98bff'];

/**
 * A value of false or undefined marks a figure that doesn't apply, which lets the conditions stand
 * inside the list.
 */
type Line = readonly [label: string, value: string | false | undefined, color: string];

function columnsOf(card: Card): Line[][] {
  const { item = {}, sportType, calories, weather, viewer } = card;
  const { meters = 0, duration, climb = 0 } = item;
  const swim = isSwim(item);
  // Distances up to 100 metres don't count as moving, so the distance and the average pace or
  // speed are dropped.
  const moved = meters > 100;
  const timed = moved && Boolean(duration);
  // A maximum of 300 or more is left out below, as is a missing one.
  const peak = item.heartrates?.maxHeartrate?.bpm;
  const ride = sportType === 'bike';
  const climbed = `${TextUtils.formattedElevation(climb, viewer)} ${TextUtils.elevationType(viewer)}`;
  // Labels have to differ within a column and the first labels between columns, because they are
  // used as React keys. A run of 5000 m with a duration shows its average pace and no type; a
  // workout of 80 m shows its type instead. Swims have their own distance format and pace line.
  // Elevation gives way to weather, and needs a climb above 50.
  return [
    [
      [
        'DISTANCE',
        moved && (swim ? TextUtils.formattedYards(meters, false, viewer) : distanceWithLongUnit(meters, viewer)),
        GREEN,
      ],
      ['CALORIES BURNED', `${formatCount(calories)} cal`, RED],
      ['MAX HR', peak && peak < 300 ? `${peak} bpm` : undefined, RED],
    ],
    [
      ['TOTAL TIME', workoutWords(card).time, BLUE],
      [
        ride ? 'AVERAGE SPEED' : 'AVERAGE PACE',
        timed && !swim && distanceSports[ride ? 'bike' : 'run'].tempo(meters, duration, viewer),
        BLUE,
      ],
      ['PACE', swim && TextUtils.formattedSwimPace(meters, duration, false, viewer), BLUE],
      ['TYPE', !timed && statsSheetTitle(card).type, GREEN],
      [weather?.summary?.toUpperCase() ?? '', TextUtils.temperatureFormat(weather, viewer), PURPLE],
      ['ELEVATION GAIN', !weather && climb > 50 && climbed, PURPLE],
    ],
  ];
}

/** All figures of a workout on one sheet. */
export function StatsSheet(card: Card) {
  const { item } = card;
  if (!item) return null;
  const { service, visit, startTime } = item;
  // The second service is credited if it supplied the visit but not the workout itself.
  const alsoMoves = service !== 'moves' && visit?.service === 'moves';
  // Values of up to 11 characters, or 10 for the type, keep size 29 and longer ones get 22.
  return (
    <>
      <Title
        title={statsSheetTitle(card).title}
        size={28}
        subtitle={startTime && inCapitals(startTime, 'dddd, MMM D - LT')}
      />
      <View style={styles.columns}>
        {columnsOf(card).map((lines) => (
          <View key={lines[0]?.[0]} style={styles.column}>
            {lines.map(([label, value, color]) => (
              <Stat
                key={label}
                label={label}
                value={value}
                color={color}
                size={value && value.length > (label === 'TYPE' ? 10 : 11) ? 22 : 29}
                style={styles.stat}
              />
            ))}
          </View>
        ))}
      </View>
      <View style={styles.footer}>
        <CardText kind="note" size={10.5} style={styles.credit}>
          {`Made by Quorvel with data by ${TextUtils.serviceName(service)}${alsoMoves ? ' & Moves' : ''}.`}
        </CardText>
        {service === 'strava' && <StravaMark color={paleBlue(0.7)} />}
      </View>
    </>
  );
}

/**
 * Three figures of `pt(85)` fill the column height of `pt(255)` exactly. `flexShrink` lets them
 * become lower if a column holds more.
 */
const styles = lazySheet({
  columns: { ...absoluteFromTop(pt(90), pt(255), MARGIN), flexDirection: 'row', gap: pt(16) },
  column: { flex: 1 },
  stat: { height: pt(85), flexShrink: 1, paddingTop: pt(12), borderTopWidth: 1, borderTopColor: paleBlue(0.14) },
  footer: { ...absoluteFromBottom(pt(16)), ...row },
  credit: { flex: 1 },
});
