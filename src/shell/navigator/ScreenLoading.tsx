import { useEffect, useState } from 'react';
import { ActivityIndicator, Pressable, StyleSheet, Text, View } from 'react-native';
import { colors, daylight, fonts } from '@/shared/theme';

/** Modules come within a blink: only a slow one shows that it is on its way. */
const PATIENCE = 400;

interface Props {
  failed: boolean;
  light?: boolean;
  onRetry: () => void;
  onBack?: () => void;
}

/** Stands in for a screen whose module is still on its way, which only browsers know. */
export function ScreenLoading({ failed, light, onRetry, onBack }: Props) {
  const [slow, setSlow] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setSlow(true), PATIENCE);
    return () => clearTimeout(timer);
  }, []);

  const { ground, text, textSoft } = light ? daylight : colors;
  const room = [styles.room, { backgroundColor: ground }];
  if (!failed) return <View style={room}>{slow && <ActivityIndicator color={textSoft} />}</View>;
  return (
    <View style={room}>
      <Text style={[styles.title, { color: text }]}>This screen could not be loaded</Text>
      <Text style={[styles.text, { color: textSoft }]}>Check your connection and try again.</Text>
      <Pressable role="button" accessibilityLabel="Try again" onPress={onRetry} style={styles.button}>
        <Text style={styles.buttonText}>Try again</Text>
      </Pressable>
      {onBack && (
        <Pressable role="button" accessibilityLabel="Go back" onPress={onBack} style={styles.back}>
          <Text style={[styles.text, { color: textSoft }]}>Go back</Text>
        </Pressable>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  room: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 32 },
  title: { fontFamily: fonts.medium, fontSize: 20, textAlign: 'center' },
  text: { marginTop: 8, fontFamily: fonts.regular, fontSize: 16, textAlign: 'center' },
  button: {
    marginTop: 28,
    paddingVertical: 14,
    paddingHorizontal: 36,
    borderRadius: 26,
    backgroundColor: colors.selected,
  },
  buttonText: { fontFamily: fonts.medium, fontSize: 17, color: '#04121b' },
  back: { padding: 14 },
});
