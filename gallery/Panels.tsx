/*
 * Shows the platform alert with one, two and three choices, a modal panel, a fallback image and a
 * slanted edge. The alerts are opened directly by presses and need no state. The panel is
 * controlled instead: a press sets open, and its close callback clears it.
 */
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { alert } from '@/platform/alert';
import { FallbackImage, SlantView } from '@/shared/image';
import { ModalPanel } from '@/shared/modal';
import { colors, fonts } from '@/shared/theme';
import { Touchable } from '@/shared/ui';
import type { SectionProps } from '.';
import { Specimen } from './Specimen';

export default function Panels({ light }: SectionProps) {
  const [open, setOpen] = useState(false);
  // The buttons carry no handlers, so neither choice removes anything here.
  const ask = () =>
    alert('Remove this meal?', 'It leaves your day and your food history.', [
      { text: 'Cancel', style: 'cancel' },
      { text: 'Remove', style: 'destructive' },
    ]);
  // The undefined holds the place of the message, because the buttons are the third argument.
  const choose = () =>
    alert('Where is the photo?', undefined, [
      { text: 'Take one now' },
      { text: 'Photo library' },
      { text: 'Cancel', style: 'cancel' },
    ]);
  // The panel is mounted throughout and told by isVisible whether to show. It stands outside the
  // specimens, as it belongs to the screen and not to one of them.
  return (
    <View style={styles.list}>
      <Specimen name="alert">
        <Press text="Tell" onPress={() => alert('Saved', 'Your weight is in your day.')} />
        <Press text="Ask" onPress={ask} />
        <Press text="Choose" onPress={choose} />
      </Specimen>
      <Specimen name="ModalPanel">
        <Press text="Open" onPress={() => setOpen(true)} />
      </Specimen>
      <Specimen name="FallbackImage">
        <FallbackImage source={{ uri: '' }} style={styles.face} />
      </Specimen>
      <Specimen name="SlantView">
        <View style={styles.header}>
          <SlantView light={light} height={48} style={styles.edge} />
        </View>
      </Specimen>
      <ModalPanel isVisible={open} close={() => setOpen(false)} style={styles.panel} useScaleAnimation>
        <Text style={styles.text}>A panel over the screen. Tap beside it.</Text>
      </ModalPanel>
    </View>
  );
}

/**
 * The text is used twice, as the label of the Touchable and as the visible caption, so the two
 * cannot drift apart.
 */
function Press({ text, onPress }: { text: string; onPress: () => void }) {
  return (
    <Touchable label={text} onPress={onPress} style={styles.button}>
      <Text style={styles.text}>{text}</Text>
    </Touchable>
  );
}

/**
 * The edge is pinned to the bottom of the header. With heights of 140 and 48, the slant covers the
 * lowest 48 and leaves 92 of the header's colour above it.
 */
const styles = StyleSheet.create({
  list: { gap: 20, minHeight: 600 },
  button: { padding: 12, borderRadius: 10, backgroundColor: colors.panel },
  text: { fontFamily: fonts.medium, fontSize: 16, color: colors.text, textAlign: 'center' },
  face: { width: 64, height: 64, borderRadius: 32 },
  header: { height: 140, backgroundColor: '#1c4a6b' },
  edge: { position: 'absolute', bottom: 0, left: 0 },
  panel: { width: 280, padding: 24, borderRadius: 16, backgroundColor: '#14283a' },
});
