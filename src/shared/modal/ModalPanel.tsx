import { type ReactNode, useContext, useEffect, useLayoutEffect, useRef, useState } from 'react';
import { Animated, Keyboard, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { usePreventReload } from '@/platform/frame/preventReload';
import { Haptics } from '@/platform/haptics';
import { inBrowser } from '@/platform/os';
import { useRestoreFocus } from '@/platform/useRestoreFocus';
import { useScreenReaderFocus } from '@/platform/useScreenReaderFocus';
import { useBackPress } from '@/shared/hooks/useBackPress';
import { useAllowSwipeBack } from '@/shared/hooks/usePreventLeave';
import { IsTabVisibleContext } from '@/shared/hooks/useRefetchWhenStale';
import { Touchable } from '@/shared/ui';

interface Props {
  isVisible?: boolean;
  /** Called when the panel should close. The screen then clears `isVisible`. */
  close?: () => void;
  style?: StyleProp<ViewStyle>;
  /** Only the panel's own content can close it. */
  preventFromEscaping?: boolean;
  useScaleAnimation?: boolean;
  children?: ReactNode;
}

/** Fades in over the screen that renders it, and holds a centred panel. */
export function ModalPanel({
  isVisible = false,
  close,
  style,
  preventFromEscaping,
  useScaleAnimation,
  children,
}: Props) {
  const [drawn, setDrawn] = useState(false);
  const [fader] = useState(() => new Animated.Value(0));
  const [scale] = useState(() =>
    useScaleAnimation
      ? { transform: [{ scale: fader.interpolate({ inputRange: [0, 1], outputRange: [1.08, 1] }) }] }
      : undefined,
  );
  const wasVisible = useRef(false);

  // Closes the keyboard, which would cover half of the panel on iOS and Android. `useEffect` would be too late: it could
  // close the keyboard of a field in the panel itself.
  useLayoutEffect(() => {
    if (isVisible && !inBrowser) Keyboard.dismiss();
  }, [isVisible]);

  useEffect(() => {
    if (isVisible === wasVisible.current) return;
    wasVisible.current = isVisible;
    Haptics.l1();
    if (isVisible) setDrawn(true);
    Animated.timing(fader, { toValue: isVisible ? 1 : 0, duration: 200, useNativeDriver: !inBrowser }).start(
      // If the panel is opened again, the fade-out doesn't finish, and the panel must stay.
      ({ finished }) => finished && !isVisible && setDrawn(false),
    );
  }, [isVisible, fader]);

  const escaping = preventFromEscaping ? undefined : close;
  // The latest listener is called first, so the panel handles the press before the screen and the navigator below it.
  useBackPress(drawn, () => escaping?.());
  useAllowSwipeBack(!drawn);

  const layer = useRestoreFocus(isVisible);
  const panel = useScreenReaderFocus(isVisible);

  // A panel that was left open in a hidden tab would otherwise prevent reloads for days.
  usePreventReload(useContext(IsTabVisibleContext) !== false && drawn);

  if (!isVisible && !drawn) return null;
  return (
    <Animated.View ref={layer} onAccessibilityEscape={() => escaping?.()} style={[styles.layer, { opacity: fader }]}>
      {escaping ? (
        <Touchable
          label="Close"
          onPress={escaping}
          // Otherwise VoiceOver would tap the middle of the overlay, where the panel is.
          onAccessibilityTap={escaping}
          style={styles.overlay}
          pressedOpacity={0.96}
        />
      ) : (
        <View style={styles.overlay} />
      )}
      <View style={styles.cover} pointerEvents={preventFromEscaping ? 'auto' : 'box-none'}>
        <View style={styles.wrapper}>
          <Animated.View ref={panel} style={[styles.panel, style, scale]} accessibilityViewIsModal role="dialog">
            {children}
          </Animated.View>
        </View>
      </View>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, zIndex: 100 },
  overlay: { ...StyleSheet.absoluteFill, backgroundColor: '#02070b', opacity: 0.96 },
  cover: {
    ...StyleSheet.absoluteFill,
    justifyContent: 'center',
    alignItems: 'stretch',
    ...(inBrowser && ({ overflowY: 'auto' } as object)),
  },
  // Lets the panel shrink. Panels are as high as suits the window at the start of the app, and a browser's window may have
  // become lower since.
  wrapper: { flexShrink: 1, alignItems: 'center' },
  panel: { flexShrink: 1, maxWidth: '100%' },
});
