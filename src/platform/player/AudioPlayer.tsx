import Pause from 'lucide-react-native/icons/pause';
import Play from 'lucide-react-native/icons/play';
import { useEffect, useEffectEvent, useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { controlColors } from '../controlColors';
import { Slider } from '../slider';
import type { PlayerProps } from './types';
import { useSound } from './useSound';

const { accent, field, text } = controlColors();

const clock = (seconds: number) => `${Math.floor(seconds / 60)}:${String(Math.floor(seconds % 60)).padStart(2, '0')}`;

/** "2 minutes 5 seconds": screen readers would read "2:05" as a time of day. */
function inWords(seconds: number): string {
  const count = (number: number, unit: string) => `${number} ${unit}${number === 1 ? '' : 's'}`;
  const [minutes, rest] = [Math.floor(seconds / 60), seconds % 60];
  if (!minutes) return count(rest, 'second');
  return rest ? `${count(minutes, 'minute')} ${count(rest, 'second')}` : count(minutes, 'minute');
}

/** A bar of controls for a dark background. The sound goes on when the app is in the background. */
export function AudioPlayer({ uri, label, autoPlay = true, onProgress, onEnd, onError, style }: PlayerProps) {
  const { position, duration, playing, failed, play, pause, seek } = useSound({ uri, label, autoPlay, onEnd });
  const [dragged, drag] = useState<number>();

  const report = useEffectEvent((seconds: number) => onProgress?.({ position: seconds, duration }));
  useEffect(() => {
    if (position > 0) report(position);
  }, [position]);

  const fail = useEffectEvent(() => onError?.());
  useEffect(() => {
    if (failed) fail();
  }, [failed]);

  const handleRelease = (seconds: number) => {
    seek(seconds);
    drag(undefined);
  };
  const shown = dragged ?? position;
  const Icon = playing ? Pause : Play;
  return (
    <View style={[styles.bar, style]} role="group" accessibilityLabel={label}>
      <Pressable
        role="button"
        accessibilityLabel={playing ? 'Pause' : 'Play'}
        onPress={playing ? pause : play}
        style={({ pressed }) => [styles.button, pressed && styles.pressed]}
      >
        <Icon size={20} color="#04121b" fill="#04121b" />
      </Pressable>
      {failed ? (
        <Text style={styles.failure}>The recording could not be loaded.</Text>
      ) : (
        <>
          <Text style={styles.time}>{clock(shown)}</Text>
          <Slider
            label="Position"
            value={shown}
            min={0}
            max={Math.max(1, Math.floor(duration))}
            step={1}
            inWords={inWords}
            onChange={drag}
            onRelease={handleRelease}
            style={styles.track}
          />
          <Text style={styles.time}>{clock(duration)}</Text>
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    padding: 8,
    paddingRight: 14,
    borderRadius: 32,
    backgroundColor: field,
  },
  button: {
    width: 48,
    height: 48,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 24,
    backgroundColor: accent,
  },
  pressed: { opacity: 0.7 },
  track: { flex: 1 },
  time: {
    minWidth: 36,
    fontFamily: 'DINPro-Medium',
    fontSize: 14,
    fontVariant: ['tabular-nums'],
    color: text,
    textAlign: 'center',
  },
  failure: { flex: 1, fontFamily: 'DINPro-Regular', fontSize: 15, color: text },
});
