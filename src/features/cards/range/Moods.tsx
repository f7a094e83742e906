/*
 * Draws mood scores as coloured circles on a chart for a week or a month. Times and scores become
 * percentages of one frame, which the layer of heart-rate variability shares, so that both line
 * up. The area of each circle is worked out first and handed to that layer, and the circles are
 * then drawn on top of it.
 */
import { View } from 'react-native';
import { clamp } from '@/core/text/numeric';
import { TextUtils } from '@/core/text/TextUtils';
import type { DateTime } from '@/core/time';
import { circle, lazySheet } from '@/shared/styling';
import type { Card } from '../layoutGroup';
import { Title } from '../parts/blocks';
import { CardText } from '../parts/CardText';
import { HrvMarkers } from '../parts/HrvMarkers';
import { CARD_SIZE, percent, pickByReachedThreshold, pt } from '../parts/measures';
import { monthTitle } from '../texts/figures';

const LOWEST = { ring: '#c22b4e', fill: '#5a2038', text: '#ffb3c0' };
/**
 * Sorted from high to low, because the first threshold reached wins: 80 takes the second row, 79
 * the third. Scores under 40 reach none and get `LOWEST`.
 */
const BANDS = [
  [90, { ring: '#3cc780', fill: '#1d6350', text: '#c9ffe4' }],
  [80, { ring: '#84c73c', fill: '#3c6236', text: '#deffb5' }],
  [70, { ring: '#d7d130', fill: '#5c6234', text: '#fff8a8' }],
  [60, { ring: '#ef7023', fill: '#6c422e', text: '#ffd0ae' }],
  [40, { ring: '#f72c52', fill: '#702a42', text: '#ffb3c0' }],
] as const;

/**
 * The month's side insets of 20 points leave room for half a circle, 13.5 points, beyond the
 * chart's edges.
 */
const frames = {
  week: { top: 0.28 * CARD_SIZE, height: 0.56 * CARD_SIZE, left: 0, right: 0 },
  month: { top: 0.23 * CARD_SIZE, height: 0.76 * CARD_SIZE, left: pt(20), right: pt(20) },
};

/** Each mood at its time and as high as its score, over the heart-rate variability of the same days. */
export function Moods(card: Card) {
  const { date, end = date, period, title = '', moods = [], hrv = [] } = card;
  const frame = period === 'week' ? frames.week : frames.month;
  // Half a circle's size in percent of the frame. In a week that is 50 * 27 / 390, about 3.5,
  // across and about 6.2 down, so times are kept between 3.5 and 96.5.
  const [wide, high] = [(50 * SIZE) / (CARD_SIZE - frame.left - frame.right), (50 * SIZE) / frame.height];
  // The chart of a week is as wide as the card, which would cut off the circles of its first and last hours.
  const edge = period === 'week' ? wide : 0;
  const at = (time: DateTime) =>
    clamp(TextUtils.getTimePositionBetween(time, date, end.endOf('day')), edge, 100 - edge);
  const circles = moods.flatMap(({ time, total }) => {
    // The same test as in the rendering below, so that only circles that are drawn count as
    // covered. A score of 0 is kept.
    if (!time || total === undefined) return [];
    // Measured from the top, so a score of 80 lies at 20.
    const [x, y] = [at(time), 100 - total];
    return { left: x - wide, right: x + wide, top: y - high, bottom: y + high };
  });
  return (
    <>
      <Title
        icon="icons/icon_mood.png"
        title="Mood Scores"
        subtitle={period === 'week' ? title.toUpperCase() : monthTitle(card)}
      />
      <HrvMarkers chart="range" hrv={hrv} start={date} end={end.endOf('day')} frame={frame} covered={circles} />
      <View style={[styles.chart, frame]}>
        {moods.map(({ key, time, total }) => {
          if (!time || total === undefined) return null;
          // A score of 100 has three digits and needs the smaller type to fit its circle.
          const { ring, fill, text } = pickByReachedThreshold<typeof LOWEST>(total, BANDS) ?? LOWEST;
          const place = { left: percent(at(time)), top: percent(100 - total) };
          return (
            <View key={key} style={[styles.mood, place, { borderColor: ring, backgroundColor: fill }]}>
              <CardText kind="strong" size={total > 99 ? 9.5 : 12} color={text} flat lines={1}>
                {Math.round(total)}
              </CardText>
            </View>
          );
        })}
      </View>
    </>
  );
}

/**
 * Has to stay above `styles`, which uses it as soon as the module loads. `Moods` reads it only
 * when rendering.
 */
const SIZE = pt(27);

/**
 * The negative margin moves a circle by half its size, so that its middle, not its corner, is at
 * `place`.
 */
const styles = lazySheet({
  chart: { position: 'absolute' },
  mood: {
    ...circle(SIZE),
    position: 'absolute',
    margin: -SIZE / 2,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1.5,
  },
});
