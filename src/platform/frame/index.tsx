import { type ReactNode, useCallback, useEffect, useState } from 'react';
import { StatusBar, StyleSheet, TextInput, useWindowDimensions, View } from 'react-native';
import { FullWindowOverlay } from 'react-native-screens';
import { NavigationBarLook } from '../NavigationBarLook';
import { useFreshStart } from './freshStart';
import { stir } from './keepRunning';
import type { FrameProps } from './types';

let setOverlay: ((content: ReactNode) => void) | undefined;

/** On an iPhone: draws over every screen and panel. Gives back the way to take it away. */
export function showOverApp(content: ReactNode): () => void {
  setOverlay?.(content);
  return () => setOverlay?.(undefined);
}

const isTyping = () => !!TextInput.State.currentlyFocusedInput();

/** Goes round the whole app. Most screens are dark, so the clock is white until one says otherwise. */
export function Frame({ isAtHome, canOpen, children }: FrameProps) {
  const [overlay, set] = useState<ReactNode>();
  const isAtRest = useCallback(() => isAtHome() && !isTyping(), [isAtHome]);
  useFreshStart({ width: useWindowDimensions().width, isAtRest, canOpen });
  useEffect(() => {
    setOverlay = set;
    return () => {
      setOverlay = undefined;
    };
  }, []);
  return (
    <View style={styles.app} onTouchStart={stir}>
      <StatusBar barStyle="light-content" />
      <NavigationBarLook />
      {children}
      {overlay ? <FullWindowOverlay>{overlay}</FullWindowOverlay> : null}
    </View>
  );
}

const styles = StyleSheet.create({ app: { flex: 1 } });
