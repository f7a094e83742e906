/*
 * Lays out one row of the day: icon and title on the left; value, details and any children on the
 * right. The same content goes into a plain view or into a touchable, depending on whether the row
 * names a section and the caller passed a handler.
 */
import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { Picture } from '@/shared/picture';
import { themeOf } from '@/shared/theme';
import { Touchable } from '@/shared/ui';
import type { DesignSection } from '../types';
import type { SimpleRow } from './rows';
import { rowSheet } from './styles';

interface Props {
  /**
   * Detail lines double as React keys, so the lines within one row must differ from each other.
   */
  row: SimpleRow;
  /** The type size of the row's value. */
  fontSize: number;
  light?: boolean;
  /**
   * Left undefined to make the row inert, as `DaySimple` does for guests.
   */
  handleDayPress?: (section: DesignSection) => void;
  children?: ReactNode;
}

export function StatRow({ row, fontSize, light, handleDayPress, children }: Props) {
  const { title, icon, dimmed, section, value, units, valueLines, details } = row;
  const styles = rowSheet(light);
  // Units are nested in the value's text, so they wrap with it and disappear when there is no
  // value.
  const content = (
    <>
      <View style={styles.kind}>
        <Picture name={icon} style={[styles.icon, dimmed && styles.dimmed]} />
        <Text allowFontScaling={false} style={styles.title}>
          {title}
        </Text>
      </View>
      <View style={styles.content}>
        {value && (
          <Text numberOfLines={valueLines} style={[styles.value, { fontSize }]}>
            {value}
            {units && <Text style={styles.units}>{units}</Text>}
          </Text>
        )}
        {details.map((detail) => (
          <Text key={detail} style={styles.detail}>
            {detail}
          </Text>
        ))}
        {children}
      </View>
    </>
  );
  // Rows with buttons of their own, such as the mood row, name no section and so end up here,
  // which keeps their buttons out of an outer touchable.
  if (!section || !handleDayPress) return <View style={styles.row}>{content}</View>;
  // The label joins title, value and units, as in "HEART, 62 bpm"; the tests find the row by it.
  return (
    <Touchable
      label={`${title}, ${value ?? ''}${units ?? ''}`}
      onPress={() => handleDayPress(section)}
      style={styles.row}
      underlay={themeOf(light).colors.pressed}
    >
      {content}
    </Touchable>
  );
}
