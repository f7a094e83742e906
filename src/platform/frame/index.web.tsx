import { useCallback, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ignoreStoreWrites } from '../deviceStore.web';
import { isFramed, windowSize } from '../window.web';
import { useAutoReload } from './autoReload';
import { APP_CONTAINER_ID } from './id';
import { enableKeyboardNavigation } from './keyboard.web';
import { enableMouseDragging } from './mouseDragging.web';
import { postponeReload } from './preventReload';
import type { AppFrameProps } from './types';

/**
 * All tabs of a browser share one session. When the user signs in or out in another tab, this page hides its content and
 * reloads. The listener is added before the first render, because the app reads the token that early.
 */
window.addEventListener('storage', ({ key }) => {
  // When the user clears the browser's data, all keys are removed in one event, and its `key` is null.
  if (key !== null && key !== 'AUTH_TOKEN') return;
  ignoreStoreWrites();
  document.body.hidden = true;
  location.reload();
});

const { outerWidth } = globalThis;
/**
 * Whether the user has zoomed the page. Call this only if the width of the page has changed: zooming changes that width,
 * but not the width of the window.
 */
const isZoomed = () => window.outerWidth === outerWidth;
const isTyping = () => !!document.activeElement?.matches('input, textarea');

/** Delays automatic reloads after each press and key. Returns a function that stops this. */
function trackActivity(): () => void {
  const controller = new AbortController();
  for (const event of ['pointerdown', 'keydown'])
    window.addEventListener(event, postponeReload, { capture: true, signal: controller.signal });
  return () => controller.abort();
}

/** Wraps the whole app. In a window wider than a phone, the app is shown in a phone-sized frame. */
export function AppFrame({ isAtHome, canOpen, children }: AppFrameProps) {
  const [framed, setFramed] = useState(isFramed);
  const [{ width, height }, setSize] = useState(windowSize);

  useEffect(() => {
    const measure = () => {
      setFramed(isFramed());
      setSize(windowSize());
    };
    window.addEventListener('resize', measure);
    return () => window.removeEventListener('resize', measure);
  }, []);
  const isAtRest = useCallback(() => isAtHome() && !isTyping(), [isAtHome]);
  useAutoReload({ width, isZoomed, isAtRest, canOpen });
  useEffect(trackActivity, []);
  useEffect(enableKeyboardNavigation, []);
  useEffect(enableMouseDragging, []);

  // Both layouts share one tree, because resizing the window must not remount the app.
  return (
    <View style={[styles.background, framed && styles.backgroundFramed]}>
      <View id={APP_CONTAINER_ID} style={[styles.app, framed && [styles.phone, { width, height }]]}>
        {children}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  background: { flex: 1, height: '100%' },
  backgroundFramed: {
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#10171f',
    backgroundImage: 'radial-gradient(60% 70% at 50% 42%, #24313e 0%, #141c25 55%, #0c1218 100%)',
  } as object,
  // `transform` makes the frame the containing block of elements with `position: fixed`.
  app: { flex: 1, width: '100%', overflow: 'hidden', backgroundColor: '#000', transform: 'translateZ(0)' } as object,
  phone: {
    flexGrow: 0,
    flexShrink: 0,
    flexBasis: 'auto',
    borderRadius: 36,
    boxShadow:
      '0 0 0 1px rgba(205,225,255,0.16), 0 0 0 9px #05080c, 0 0 0 10px rgba(205,225,255,0.10), 0 40px 90px rgba(0,0,0,0.55)',
  } as object,
});
