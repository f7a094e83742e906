import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { Picture } from '@/shared/picture';
import { Touchable } from '@/shared/ui';
import type { DesignSection } from '../types';
import { rowColors, rowStyles as styles } from './look';
import type { SimpleRow } from './rows';

interface Props {
  row: SimpleRow;
  /** Of the value. */
  fontSize: number;
  light?: boolean;
  handleDayPress?: (section: DesignSection) => void;
  children?: ReactNode;
}

export function StatRow({ row, fontSize, light, handleDayPress, children }: Props) {
  const { title, icon, dimmed, section, value, units, valueLines, details } = row;
  const look = light ? rowColors.light : rowColors.dark;
  const content = (
    <>
      <View style={[styles.kind, dimmed && styles.dimmed]}>
        <Picture name={icon} tint={look.title} style={styles.icon} />
        <Text allowFontScaling={false} style={[styles.title, { color: look.title }]}>
          {title}
        </Text>
      </View>
      <View style={styles.content}>
        {value && (
          <Text numberOfLines={valueLines} style={[styles.value, { fontSize, color: look.value }]}>
            {value}
            {units && <Text style={[styles.units, { color: look.detail }]}>{units}</Text>}
          </Text>
        )}
        {details.map((detail) => (
          <Text key={detail} style={[styles.detail, { color: look.detail }]}>
            {detail}
          </Text>
        ))}
        {children}
      </View>
    </>
  );
  const box = [styles.row, { borderBottomColor: look.line }];
  if (!section || !handleDayPress) return <View style={box}>{content}</View>;
  return (
    <Touchable
      label={`${title}, ${value}${units ?? ''}`}
      onPress={() => handleDayPress(section)}
      style={box}
      underlay={look.pressed}
    >
      {content}
    </Touchable>
  );
}
