/*
 * Stacks the app's content, the styles of the system bars and an optional overlay in one view, and
 * supplies the automatic reload with the window's width, the rest state and touches.
 */
import { useCallback } from 'react';
import { StatusBar, StyleSheet, TextInput, useWindowDimensions, View } from 'react-native';
import { FullWindowOverlay } from 'react-native-screens';
import { NavigationBarStyle } from '../NavigationBarStyle';
import { useAutoReload } from './autoReload';
import { useOverlay } from './overlay';
import { postponeReload } from './preventReload';
import type { AppFrameProps } from './types';

const isTyping = () => !!TextInput.State.currentlyFocusedInput();

/** Wraps the whole app. Most screens are dark, so the status bar's text is white unless a screen changes it. */
export function AppFrame({ isAtHome, canOpen, children }: AppFrameProps) {
  const overlay = useOverlay();
  // The effect in `useAutoReload` depends on this function. Without `useCallback`, each render
  // would restart that effect and postpone the reload again.
  const isAtRest = useCallback(() => isAtHome() && !isTyping(), [isAtHome]);
  useAutoReload({ width: useWindowDimensions().width, isAtRest, canOpen });
  return (
    <View style={styles.app} onTouchStart={postponeReload}>
      <StatusBar barStyle="light-content" />
      <NavigationBarStyle />
      {children}
      {overlay ? <FullWindowOverlay>{overlay}</FullWindowOverlay> : null}
    </View>
  );
}

const styles = StyleSheet.create({ app: { flex: 1 } });
