import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import type { BloodsugarReading, KetoneReading } from '@/core/tarrow/records';
import type { DayBloodsugar, DayKetones } from '@/core/tarrow/summaries';
import { TextUtils } from '@/core/text/TextUtils';
import type { PictureName } from '@/pictures';
import { Picture } from '@/shared/picture';
import { ifSmall } from '@/shared/styling';
import { fonts } from '@/shared/theme';
import { CARD, cardPoint, isLate, ketoneTop, type Plan } from './glucoseScale';

/** The text of a mark lies on the side where there is room. */
function renderMark(id: string, left: number, top: number, cardWidth: number, inside: ReactNode, isLatest = false) {
  // Up at the card's edge a mark moves down instead.
  const high = top < CARD.height * 0.2;
  const x = left - (high ? 4 : 1);
  return (
    <View
      key={id}
      pointerEvents="none"
      style={[
        styles.mark,
        { top: top + (high ? 2 : isLatest ? -5 : -2) },
        isLate(left, cardWidth) ? { right: CARD.width - x, flexDirection: 'row-reverse' } : { left: Math.max(0, x) },
      ]}
    >
      {inside}
    </View>
  );
}

const renderIcon = (name: PictureName, color: string) => <Picture name={name} tint={color} style={styles.icon} />;

function renderSmallMark({ id, glucose = 0 }: BloodsugarReading, { latest, min, max }: DayBloodsugar, color: string) {
  const isLatest = id === latest.id;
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
  { date, scale, cardWidth, place }: Plan,
) {
  const { id, glucose, time } = reading;
  if (!id || !glucose || !time || !day.displayRange) return null;
  const color = `hsla(${TextUtils.getGlucoseHue(glucose)}, 96%, 32%, 0.74)`;
  const isBig = day.items.length < 5;
  const inside = isBig ? (
    <>
      {renderIcon('icons/icon_glucose.png', color)}
      <Text style={styles.bigValue}>
        {Math.round(glucose)}
        {id === day.latest.id && ' mg/dL'}
      </Text>
    </>
  ) : (
    renderSmallMark(reading, day, color)
  );
  const left = cardPoint(time, date);
  const top = scale.top(glucose);
  return renderMark(id, left, isBig ? place(left, top) : top, cardWidth, inside, id === day.latest.id);
}

const KETONE = 'hsla(120, 96%, 32%, 0.74)';

export function renderKetoneItem(
  reading: KetoneReading,
  { items, latest }: DayKetones,
  { date, cardWidth, place }: Plan,
) {
  const { id, ketone, time } = reading;
  if (!id || !ketone) return null;
  const isBig = items.length < 6;
  const inside = (
    <>
      {isBig && renderIcon('icons/icon_hex.png', KETONE)}
      {!isBig && id === latest.id && <View style={[styles.latestLine, { backgroundColor: KETONE }]} />}
      <Text style={isBig ? styles.bigValue : styles.value}>{ketone} ket</Text>
    </>
  );
  const left = cardPoint(time, date);
  return renderMark(id, left, place(left, ketoneTop(ketone)), cardWidth, inside);
}

const styles = StyleSheet.create({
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
