/*
 * Shows the bundled pictures in a wrapping grid with their names. The names arrive once
 * loadAllPictures resolves, so the grid is empty at first. In the light theme, tintFor decides per
 * picture whether to colour it.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { findDrawing, loadAllPictures, type PictureName } from '@/pictures';
import { Picture } from '@/shared/picture';
import { colors, fonts, lightColors } from '@/shared/theme';
import type { SectionProps } from '.';

export default function Pictures({ light }: SectionProps) {
  const [names, setNames] = useState<PictureName[]>([]);
  useEffect(() => {
    loadAllPictures().then(setNames);
  }, []);
  // Under the light theme, a drawing whose colour starts with '#fff' gets the text colour, which
  // takes in '#ffffff' as well as '#fff8e0'. Names beginning with 'layouts' or 'logo' are exempt,
  // and in the dark theme no tint is passed.
  const look = light ? lightColors : colors;
  return (
    <View style={styles.grid}>
      {names.map((name) => (
        <View key={name} style={styles.cell}>
          <Picture name={name} style={styles.picture} fit="contain" tint={light ? tintFor(name) : undefined} />
          <Text numberOfLines={2} style={[styles.name, { color: look.textQuiet }]}>
            {name}
          </Text>
        </View>
      ))}
    </View>
  );
}

/** White pictures are meant to be tinted, unless they have a background of their own. */
const tintFor = (name: PictureName) =>
  findDrawing(name)?.color.startsWith('#fff') && !/^(layouts|logo)/.test(name) ? lightColors.text : undefined;

/**
 * Cells are wider than the pictures, 66 against 48, which gives the names more room on their two
 * lines.
 */
const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  cell: { width: 66, alignItems: 'center' },
  picture: { width: 48, height: 48 },
  name: { fontFamily: fonts.regular, fontSize: 8, textAlign: 'center' },
});
