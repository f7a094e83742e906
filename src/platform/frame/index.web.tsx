import { useCallback, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { leaveStore } from '../deviceStore.web';
import { isFramed, windowSize } from '../window.web';
import { useAutoReload } from './autoReload';
import { FRAME_ID } from './id';
import { handleKeyboard } from './keyboard.web';
import { enableMouseDragging } from './mouseDragging.web';
import { noteActivity } from './preventReload';
import type { FrameProps } from './types';

/**
 * A browser has one sign-in for all its tabs. Where it begins or ends in another tab, this page loads anew, and shows
 * nothing of the person until then. It listens from the start, since the token is read before anything is drawn.
 */
window.addEventListener('storage', ({ key }) => {
  // Somebody may clear the browser's data. That removes all keys at once, and none is named.
  if (key !== null && key !== 'AUTH_TOKEN') return;
  leaveStore();
  document.body.hidden = true;
  location.reload();
});

const { outerWidth } = globalThis;
/** Zooming gives the page another width, and leaves the window's as it is. */
const isZoomed = () => window.outerWidth === outerWidth;
const isTyping = () => !!document.activeElement?.matches('input, textarea');

/** Gives back the way to stop. */
function followTouches(): () => void {
  const watching = new AbortController();
  for (const event of ['pointerdown', 'keydown'])
    window.addEventListener(event, noteActivity, { capture: true, signal: watching.signal });
  return () => watching.abort();
}

/** Goes round the whole app. On a window wider than a phone it is a phone standing on a quiet ground. */
export function Frame({ isAtHome, canOpen, children }: FrameProps) {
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
  useEffect(followTouches, []);
  useEffect(handleKeyboard, []);
  useEffect(enableMouseDragging, []);

  // One tree for both looks: a window that is dragged wider must not start the app anew.
  return (
    <View style={[styles.ground, framed && styles.groundFramed]}>
      <View id={FRAME_ID} style={[styles.app, framed && [styles.phone, { width, height }]]}>
        {children}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  ground: { flex: 1, height: '100%' },
  groundFramed: {
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#10171f',
    backgroundImage: 'radial-gradient(60% 70% at 50% 42%, #24313e 0%, #141c25 55%, #0c1218 100%)',
  } as object,
  // `transform` makes the frame the one that fixed-position layers are measured by.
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
