import { useCallback } from 'react';
import { StatusBar, StyleSheet, TextInput, useWindowDimensions, View } from 'react-native';
import { FullWindowOverlay } from 'react-native-screens';
import { NavigationBarLook } from '../NavigationBarLook';
import { useFreshStart } from './freshStart';
import { stir } from './keepRunning';
import { useOverlay } from './overlay';
import type { FrameProps } from './types';

const isTyping = () => !!TextInput.State.currentlyFocusedInput();

/** Goes round the whole app. Most screens are dark, so the clock is white until one says otherwise. */
export function Frame({ isAtHome, canOpen, children }: FrameProps) {
  const overlay = useOverlay();
  const isAtRest = useCallback(() => isAtHome() && !isTyping(), [isAtHome]);
  useFreshStart({ width: useWindowDimensions().width, isAtRest, canOpen });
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
