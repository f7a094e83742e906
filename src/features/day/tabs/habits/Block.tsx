/*
 * Draws a rounded panel with an icon, a title and an optional "+" button above the children it is
 * given. Colors are chosen at each render and laid over a static sheet, while the sizes that
 * depend on the phone are fixed when the module loads.
 */
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { getSizes } from '@/core/screen/ScreenSizes';
import type { PictureName } from '@/pictures';
import { Picture } from '@/shared/picture';
import { colors, daylight, fonts } from '@/shared/theme';
import { Touchable } from '@/shared/ui';

interface Props {
  title: string;
  icon: PictureName;
  /**
   * Left out, it counts as false and gives the standard `colors`.
   */
  light?: boolean;
  /** A "+" at its right. */
  add?: { label: string; onPress: () => void };
  children: ReactNode;
}

export function Block({ title, icon, light, add, children }: Props) {
  const look = light ? daylight : colors;
  return (
    <View style={[styles.block, { backgroundColor: look.panelSoft, borderColor: look.hairline }]}>
      <View style={styles.head}>
        <Picture name={icon} tint={look.textSoft} style={styles.icon} />
        <Text style={[styles.title, { color: look.text }]}>{title}</Text>
        {add && (
          <Touchable label={add.label} onPress={add.onPress} style={[styles.add, { backgroundColor: look.panel }]}>
            <Text style={[styles.plus, { color: look.selected }]}>+</Text>
          </Touchable>
        )}
      </View>
      {children}
    </View>
  );
}

/**
 * Read once, so a later change of the screen size doesn't alter the sheet below.
 */
const { smallPhone } = getSizes();

/**
 * The button is as high as the header's minimum of 55, so a panel has the same header with and
 * without it.
 */
const styles = StyleSheet.create({
  block: {
    marginHorizontal: 12,
    paddingHorizontal: smallPhone ? 12 : 16,
    paddingTop: 10,
    paddingBottom: 16,
    borderRadius: 20,
    borderWidth: StyleSheet.hairlineWidth,
  },
  head: { flexDirection: 'row', alignItems: 'center', minHeight: 55, marginBottom: 6 },
  icon: { width: 28, height: 28 },
  title: { flex: 1, marginLeft: 10, fontFamily: fonts.medium, fontSize: smallPhone ? 20 : 23 },
  add: { width: 55, height: 55, alignItems: 'center', justifyContent: 'center', borderRadius: 27.5 },

  plus: { fontFamily: fonts.regular, fontSize: 32, lineHeight: 38 },
});
