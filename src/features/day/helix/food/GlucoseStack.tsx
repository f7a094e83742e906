/*
 * Draws the glucose readings on a card that covers the elapsed part of the day. Their number picks
 * the form: a few become marks together with the ketones, more of them add level lines and a
 * label, and above ten a chart replaces the marks. One plan object carries the scale, the card's
 * width and the place finder to the render functions, so they share the same measures.
 */
import { memo } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import type { DateTime } from '@/core/time';
import { Picture } from '@/shared/picture';
import { lazySheet } from '@/shared/styling';
import { fonts } from '@/shared/theme';
import { Touchable } from '@/shared/ui';
import type { DaySection } from '../types';
import {
  type Bloodsugar,
  GLUCOSE_CARD_SIZE,
  glucoseScale,
  isNearRightEdge,
  type Ketones,
  MARK_SIZE,
  MAX_READINGS_WITHOUT_LEVEL_LINES,
} from './glucoseScale';
import { renderGlucoseChart } from './renderGlucoseChart';
import { renderGlucoseItem, renderKetoneItem } from './renderReadings';

/**
 * The horizontal span and the top of a mark that already has its place.
 */
interface Place {
  from: number;
  to: number;
  top: number;
}

/**
 * Returns a function that finds a height for one mark after the other, so that their texts don't overlap. If a mark's place
 * is taken, the mark is moved up or down. It is never moved sideways, which would show a wrong time.
 */
function createPlaces(cardWidth: number): (left: number, top: number) => number {
  // Grows with each call, so earlier marks keep their place and later ones give way. Each render
  // needs a new list, or the marks would avoid their own former places.
  const taken: Place[] = [];
  return (left, top) => {
    // Near the right edge, the span reaches from the mark's position to the left instead of to the
    // right.
    const [from, to] = isNearRightEdge(left, cardWidth)
      ? [left - MARK_SIZE.width, left]
      : [left, left + MARK_SIZE.width];
    // A height is free if the mark stays inside the card and every earlier mark is either beside
    // it or at least one mark height away. Touching edges are allowed.
    const isFree = (height: number) =>
      height >= 0 &&
      height <= GLUCOSE_CARD_SIZE.height - MARK_SIZE.height &&
      taken.every((other) => other.to <= from || to <= other.from || Math.abs(other.top - height) >= MARK_SIZE.height);
    // Tries the wanted height first, then one step up, one step down, and so on up to three steps,
    // so that a mark moves as little as possible. If all seven heights fail, it keeps the wanted
    // one and overlaps.
    const heights = [0, -1, 1, -2, 2, -3, 3].map((steps) => top + steps * MARK_SIZE.height);
    const free = heights.find(isFree) ?? top;
    taken.push({ from, to, top: free });
    return free;
  };
}

interface Props {
  bloodsugar?: Bloodsugar;
  ketones?: Ketones;
  workoutsCount?: number;
  date: DateTime;
  /** How much of the day has gone by, in whole percent. */
  percent: number;
  handleDayPress?: (section: DaySection) => void;
}

const MOST_MARKS = 10;

const LEVELS = [
  { value: 100, color: 'rgba(61,220,132,0.3)' },
  { value: 120, color: 'rgba(255,159,67,0.3)' },
  { value: 140, color: 'rgba(255,90,95,0.35)' },
];

/** The day's blood glucose: as marks if there are few readings, otherwise as a line. */
export const GlucoseStack = memo(function GlucoseStack(props: Props) {
  const { bloodsugar, ketones, workoutsCount, date, percent, handleDayPress } = props;
  if (!isFilled(bloodsugar)) return null;
  const { items } = bloodsugar;
  const many = items.length > MAX_READINGS_WITHOUT_LEVEL_LINES;
  const scale = glucoseScale(bloodsugar);
  // At 50 percent the card has half of the full width. The area inside keeps the full width and is
  // clipped, so the levels and readings aren't squeezed while the day goes on.
  const cardWidth = (percent / 100) * GLUCOSE_CARD_SIZE.width;
  const plan = { date, scale, cardWidth, place: createPlaces(cardWidth) };
  return (
    <View style={[styles.card, { width: cardWidth }, !workoutsCount && styles.overlapping]}>
      <Picture name="gradients/gradient_radial_top.png" fit="stretch" tint="#5a63c8" style={styles.glow} />
      <View style={styles.area}>
        {many &&
          LEVELS.map(({ value, color }) => (
            <View key={value} style={[styles.level, { top: scale.top(value), backgroundColor: color }]} />
          ))}
        {items.length > MOST_MARKS
          ? renderGlucoseChart(bloodsugar, plan)
          : items.map((reading) => renderGlucoseItem(reading, bloodsugar, plan))}
        {!many && isFilled(ketones) && ketones.items.map((reading) => renderKetoneItem(reading, ketones, plan))}
      </View>
      {many && (
        <Touchable
          readOnly={!handleDayPress}
          onPress={() => handleDayPress?.('glucose')}
          label="Glucose"
          style={styles.label}
          underlay="#1d283f"
        >
          <Picture name="icons/icon_glucose.png" tint="#7f8cff" style={styles.icon} />
          <Text style={styles.title}>GLUCOSE</Text>
        </Touchable>
      )}
    </View>
  );
});

/** The data of a day without readings is an empty object. */
function isFilled<Day extends { items: readonly unknown[] }>(day: Partial<Day> | undefined): day is Day {
  // Also covers undefined and an empty list. The guard looks at `items` alone, yet tells the
  // compiler that the other fields exist too.
  return !!day?.items?.length;
}

const styles = lazySheet({
  overlapping: { marginBottom: -4 },
  card: {
    height: GLUCOSE_CARD_SIZE.height,
    marginLeft: GLUCOSE_CARD_SIZE.side,
    borderRadius: 12,
    overflow: 'hidden',
    backgroundColor: '#24243d',
  },
  glow: { position: 'absolute', top: 0, bottom: 0, left: 0, right: 0, opacity: 0.25 },
  area: { position: 'absolute', top: 0, left: 0, width: GLUCOSE_CARD_SIZE.width, height: GLUCOSE_CARD_SIZE.height },
  level: { position: 'absolute', left: 0, right: 0, height: StyleSheet.hairlineWidth },
  label: {
    position: 'absolute',
    top: 8,
    left: 8,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 5,
    padding: 4,
    borderRadius: 6,
  },

  icon: { width: 16, height: 16 },
  title: { fontFamily: fonts.medium, fontSize: 10, letterSpacing: 2, color: '#aab4ff' },
});
