/*
 * Puts a small, quiet caption above whatever children it is given, with an even gap between them.
 * It keeps no state and leaves the width to its parent.
 */
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { colors, fonts } from '@/shared/theme';

/** A component, with its name above it. */
export function Specimen({ name, children }: { name: string; children: ReactNode }) {
  return (
    <View style={styles.specimen}>
      <Text style={styles.name}>{name}</Text>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  specimen: { gap: 8 },
  name: { fontFamily: fonts.regular, fontSize: 12, color: colors.textQuiet },
});
