import { type ReactNode, useEffect, useState } from 'react';
import { Animated, Easing, StyleSheet } from 'react-native';
import { useInsets } from '@/platform/insets';
import { inBrowser } from '@/platform/os';
import { Picture } from '@/shared/picture';

const TRAVEL = 180;

interface Props {
  shown: boolean;
  light?: boolean;
  /** The duration of sliding in and out, in milliseconds. */
  showMs?: number;
  hideMs?: number;
  children: ReactNode;
}

/** Controls that slide down over the top edge of a list. While they are hidden, they can't be pressed or read out. */
export function TopOverlay({ shown, light, showMs = 640, hideMs = 700, children }: Props) {
  const paddingTop = Math.max(20, useInsets().top) + 4;
  const [buttonPosition] = useState(() => new Animated.Value(0));
  // Unmounted once it has slid out, so that it can't get the keyboard focus either.
  const [away, setAway] = useState(!shown);
  if (shown && away) setAway(false);

  useEffect(() => {
    if (away) return;
    const slide = Animated.timing(buttonPosition, {
      toValue: shown ? 1 : 0,
      duration: shown ? showMs : hideMs,
      easing: Easing.out(Easing.exp),
      useNativeDriver: !inBrowser,
    });
    slide.start(({ finished }) => finished && !shown && setAway(true));
    return () => slide.stop();
  }, [away, shown, showMs, hideMs, buttonPosition]);

  if (away) return null;
  const between = (hidden: number, inPlace: number) =>
    buttonPosition.interpolate({ inputRange: [0, 1], outputRange: [hidden, inPlace], extrapolate: 'clamp' });
  return (
    <Animated.View
      aria-hidden={!shown}
      pointerEvents={shown ? 'box-none' : 'none'}
      style={[
        styles.overlay,
        { paddingTop, opacity: between(0.2, 1), transform: [{ translateY: between(-TRAVEL, 0) }] },
      ]}
    >
      <Picture name="gradients/gradient_top.png" tint="#000" style={[styles.shade, light && styles.shadeLight]} />
      {children}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  overlay: { position: 'absolute', top: 0, left: 4, right: 4 },
  shade: { position: 'absolute', top: 0, left: -6, right: -6, height: TRAVEL, opacity: 0.88 },
  shadeLight: { height: 120, opacity: 0.95 },
});
