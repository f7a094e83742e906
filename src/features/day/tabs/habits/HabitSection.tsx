/*
 * Frames a part of the habits tab: a header with icon, title and optional "+" button, and the
 * children below it. Both colors and sizes come from one sheet that is picked by `light`, so the
 * markup needs no inline colors.
 */
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import type { PictureName } from '@/pictures';
import { Picture } from '@/shared/picture';
import { defineSheet, iconStyle, ifSmall } from '@/shared/styling';
import { fonts } from '@/shared/theme';
import { Touchable } from '@/shared/ui';

interface Props {
  title: string;
  icon: PictureName;
  /**
   * Has to match the `light` of the children, which choose their colors themselves.
   */
  light?: boolean;
  /** A "+" button on the right. */
  add?: { label: string; onPress: () => void };
  /**
   * The panel puts no gap between them, so they bring their own margins.
   */
  children: ReactNode;
}

export function HabitSection({ title, icon, light, add, children }: Props) {
  const styles = sheet(light);
  return (
    <View style={styles.block}>
      <View style={styles.head}>
        <Picture name={icon} style={styles.icon} />
        <Text style={styles.title}>{title}</Text>
        {add && (
          <Touchable label={add.label} onPress={add.onPress} style={styles.add}>
            <Picture name="controls/add.png" style={styles.plus} />
          </Touchable>
        )}
      </View>
      {children}
    </View>
  );
}

/**
 * Half of 55 as the radius makes the button a circle, and its size equals the header's minimum
 * height, which therefore stays the same without a button.
 */
const sheet = defineSheet(({ colors }) => ({
  block: {
    marginHorizontal: 12,
    paddingHorizontal: ifSmall(12, 16),
    paddingTop: 10,
    paddingBottom: 16,
    borderRadius: 20,
    borderWidth: StyleSheet.hairlineWidth,
    backgroundColor: colors.panelSoft,
    borderColor: colors.hairline,
  },
  head: { flexDirection: 'row', alignItems: 'center', minHeight: 55, marginBottom: 6 },
  icon: { width: 28, height: 28, tintColor: colors.textSoft },
  title: { flex: 1, marginLeft: 10, fontFamily: fonts.medium, fontSize: ifSmall(20, 23), color: colors.text },
  add: {
    width: 55,
    height: 55,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 27.5,
    backgroundColor: colors.panel,
  },

  plus: iconStyle(24, colors.selected),
}));
