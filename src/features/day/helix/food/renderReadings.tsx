/*
 * Turns single glucose and ketone readings into marks on the day's card. Both render functions
 * return null for an incomplete reading, choose a big or a small look by the number of readings,
 * and hand the result to `Mark`, which positions it. Big glucose marks and all ketone marks get
 * their height from `place`, while small glucose dots stay at the height of their value.
 */
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import type { BloodsugarReading, KetoneReading } from '@/core/tarrow/records';
import type { DayBloodsugar, DayKetones } from '@/core/tarrow/summaries';
import { TextUtils } from '@/core/text/TextUtils';
import { Picture } from '@/shared/picture';
import { ifSmall, lazySheet } from '@/shared/styling';
import { fonts } from '@/shared/theme';
import { GLUCOSE_CARD_SIZE, type GlucoseLayout, isNearRightEdge, ketoneToCardY, timeToCardX } from './glucoseScale';

interface MarkProps {
  left: number;
  top: number;
  cardWidth: number;
  isLatest?: boolean;
  children: ReactNode;
}

/** A mark, whose text is on the side that has space for it. */
function Mark({ left, top, cardWidth, isLatest, children }: MarkProps) {
  // Marks are moved up slightly, except near the top of the card, which would clip them.
  const high = top < GLUCOSE_CARD_SIZE.height * 0.2;
  // With a card height of 180, a `top` below 36 counts as high: the mark moves 2 points down and 4
  // to the left. Others move 1 to the left and 2 up, or 5 up for the latest.
  const x = left - (high ? 4 : 1);
  return (
    <View
      pointerEvents="none"
      style={[
        styles.mark,
        { top: top + (high ? 2 : isLatest ? -5 : -2) },
        isNearRightEdge(left, cardWidth)
          ? { right: GLUCOSE_CARD_SIZE.width - x, flexDirection: 'row-reverse' }
          : { left: Math.max(0, x) },
      ]}
    >
      {children}
    </View>
  );
}

interface DotProps {
  reading: BloodsugarReading;
  day: DayBloodsugar;
  color: string;
}

/** One reading among several: only the latest, the highest and the lowest show their value. */
function Dot({ reading: { id, glucose = 0 }, day: { latest, min, max }, color }: DotProps) {
  const isLatest = id === latest.id;
  // The latest reading already shows its value, so it is left out here; otherwise the number would
  // appear twice.
  const isMax = !isLatest && id === max.id;
  const isMin = !isLatest && id === min.id;
  return (
    <>
      {isLatest && <View style={[styles.latestLine, { backgroundColor: color }]} />}
      <View style={[styles.dot, { backgroundColor: color }]} />
      {isLatest && <Text style={styles.value}>{glucose}</Text>}
      {(isMax || isMin) && (
        <Text style={[styles.value, styles.extreme, isMax ? styles.above : styles.below]}>
          {Math.round(glucose)} mg/dL
        </Text>
      )}
    </>
  );
}

export function renderGlucoseItem(
  reading: BloodsugarReading,
  day: DayBloodsugar,
  { date, scale, cardWidth, place }: GlucoseLayout,
) {
  const { id, glucose, time } = reading;
  // With few readings, `glucoseScale` divides by `displayRange`, so a range of 0 would give no
  // usable height.
  if (!id || !glucose || !time || !day.displayRange) return null;
  const color = `hsla(${TextUtils.getGlucoseHue(glucose)}, 96%, 32%, 0.74)`;
  // Four readings are drawn big; from five on they become dots, and only some of these show a
  // value.
  const isBig = day.items.length < 5;
  const inside = isBig ? (
    <>
      <Picture name="icons/icon_glucose.png" tint={color} style={styles.icon} />
      <Text style={styles.bigValue}>
        {Math.round(glucose)}
        {id === day.latest.id && ' mg/dL'}
      </Text>
    </>
  ) : (
    <Dot reading={reading} day={day} color={color} />
  );
  const left = timeToCardX(time, date);
  // The function from `createPlaces` remembers the place of each call, so call `place` just once
  // per mark. Dots don't call it and reserve no room.
  const top = scale.top(glucose);
  return (
    <Mark
      key={id}
      left={left}
      top={isBig ? place(left, top) : top}
      cardWidth={cardWidth}
      isLatest={id === day.latest.id}
    >
      {inside}
    </Mark>
  );
}

const KETONE = 'hsla(120, 96%, 32%, 0.74)';

/**
 * Unlike glucose dots, each ketone mark shows its value. From six readings on, the icon is dropped
 * and a thin vertical line points out the latest.
 */
export function renderKetoneItem(
  reading: KetoneReading,
  { items, latest }: DayKetones,
  { date, cardWidth, place }: GlucoseLayout,
) {
  const { id, ketone, time } = reading;
  if (!id || !ketone) return null;
  const isBig = items.length < 6;
  const inside = (
    <>
      {isBig && <Picture name="icons/icon_hex.png" tint={KETONE} style={styles.icon} />}
      {!isBig && id === latest.id && <View style={[styles.latestLine, { backgroundColor: KETONE }]} />}
      <Text style={isBig ? styles.bigValue : styles.value}>{ketone} ket</Text>
    </>
  );
  // `ketoneToCardY` limits the height but not the text: 1.5 is drawn at 80, and 4.2 at 0 like a 3,
  // still labelled 4.2.
  const left = timeToCardX(time, date);
  return (
    <Mark key={id} left={left} top={place(left, ketoneToCardY(ketone))} cardWidth={cardWidth}>
      {inside}
    </Mark>
  );
}

const styles = lazySheet({
  mark: { position: 'absolute', flexDirection: 'row', alignItems: 'center', gap: 3 },
  icon: { width: 16, height: 16 },
  bigValue: { fontFamily: fonts.medium, fontSize: ifSmall(7.5, 8.5), color: '#ffffff' },
  dot: { width: 2, height: 6, borderRadius: 1 },
  latestLine: { width: StyleSheet.hairlineWidth, height: 14 },
  value: { fontFamily: fonts.medium, fontSize: ifSmall(6.5, 7.5), color: 'rgba(255,255,255,0.85)' },
  extreme: { position: 'absolute', left: -4, width: 60 },
  above: { bottom: 7 },
  below: { top: 7 },
});
