/*
 * Draws the parts of a feed card that react to taps: an image that answers a double tap with a
 * fading heart, and a like button with a count. Neither keeps the liked state; the button gets it
 * as a prop, and both pass the tap on through a callback. The double tap check has memory, so the
 * image calls it exactly once per press, before anything else.
 */
import { useCallback, useRef, useState } from 'react';
import { Animated, Easing, Text } from 'react-native';
import { inBrowser } from '@/platform/os';
import { RemoteImage } from '@/platform/RemoteImage';
import { Picture } from '@/shared/picture';
import { defineSheet, fill, square, useSheet, useTheme } from '@/shared/styling';
import { Touchable } from '@/shared/ui';

/** Returns a function to call at each tap. That function returns whether the previous tap was less than `within` ms ago. */
export function useDoubleTap(within: number): () => boolean {
  // Minus infinity makes the first gap infinite, so a first tap does not count as a double tap.
  const lastPress = useRef(Number.NEGATIVE_INFINITY);
  return useCallback(() => {
    const gap = Date.now() - lastPress.current;
    // Each tap becomes the previous one for the next, even after a double tap. With `within` at
    // 300, taps at 0, 200 and 400 ms return false, true and true.
    lastPress.current = Date.now();
    return gap < within;
  }, [within]);
}

interface ImageProps {
  uri?: string;
  side: number;
  label: string;
  dimmed?: boolean;
  isDoubleTap: () => boolean;
  onDoubleTap: () => void;
}

/** A card's image. A double tap shows a heart over it, which grows and fades. */
export function CardImage({ uri, side, label, dimmed, isDoubleTap, onDoubleTap }: ImageProps) {
  const styles = useSheet(sheet);
  // The lazy initial state creates the animated value once and keeps it across renders.
  const [heart] = useState(() => new Animated.Value(0));
  const handlePotentialDoubletap = () => {
    if (!isDoubleTap()) return;
    // Setting the value stops a running animation, so another double tap restarts the heart from
    // the beginning.
    heart.setValue(0);
    const easing = Easing.out(Easing.exp);
    Animated.timing(heart, { toValue: 1, duration: 2800, delay: 24, easing, useNativeDriver: !inBrowser }).start();
    onDoubleTap();
  };
  // Opacity is 0 at both ends, so the heart is invisible at rest and after the animation. The
  // easing covers 0.6 of the way in about 370 of the 2800 ms, so the heart appears fast and fades
  // slowly.
  const opacity = heart.interpolate({ inputRange: [0, 0.6, 1], outputRange: [0, 1, 0], extrapolate: 'clamp' });
  const scale = heart.interpolate({ inputRange: [0, 1], outputRange: [0.8, 1] });
  return (
    <Touchable label={label} pressedOpacity={1} onPress={handlePotentialDoubletap} style={styles.frame}>
      <RemoteImage source={{ uri }} style={[square(side), dimmed && styles.dimmed]} />
      <Animated.View pointerEvents="none" style={[styles.over, { opacity, transform: [{ scale }] }]}>
        <Picture name="social/hk_heart.png" style={square(100)} />
      </Animated.View>
    </Touchable>
  );
}

interface LikeProps {
  /** The number of likes, without the viewer's own. */
  likes?: number;
  liked?: boolean;
  /** The colour of the empty heart. */
  tint?: string;
  onPress: () => void;
}

export function LikeButton({ likes, liked, tint, onPress }: LikeProps) {
  const { colors } = useTheme();
  const styles = useSheet(sheet);
  // Adds the viewer's own like: 3 likes and `liked` give 4. A missing or negative number counts as
  // 0, and a total of 0 hides the text.
  const count = Math.max(0, likes ?? 0) + (liked ? 1 : 0);
  const color = liked ? colors.bad : (tint ?? colors.textMuted);
  return (
    <Touchable label={liked ? 'Unlike' : 'Like'} onPress={onPress} style={styles.action}>
      <Picture name={liked ? 'social/heart.png' : 'social/heart_empty.png'} tint={color} style={styles.icon} />
      {count > 0 && <Text style={[styles.count, { color }]}>{count}</Text>}
    </Touchable>
  );
}

/** The styles of `LikeButton`, for the comment button beside it. */
export const useActionStyles = () => useSheet(sheet);

const sheet = defineSheet(({ colors, text }) => ({
  frame: { alignSelf: 'center', backgroundColor: colors.backgroundRaised },
  dimmed: { opacity: 0.2 },
  over: { ...fill, alignItems: 'center', justifyContent: 'center' },
  action: { flexDirection: 'row', alignItems: 'center', gap: 6, minWidth: 44, minHeight: 48 },
  icon: square(24),
  count: { ...text.label, fontSize: 15, color: colors.textMuted },
}));
