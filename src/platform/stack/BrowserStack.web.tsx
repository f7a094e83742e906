import { type DefaultRouterOptions, StackRouter, useNavigationBuilder } from '@react-navigation/native';
import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

interface Props extends DefaultRouterOptions {
  children: ReactNode;
  screenOptions?: NativeStackNavigationOptions;
}

/**
 * A browser has no native screens: they lie over each other, and the covered ones keep their state. The
 * library's own stand-in brings headers, animations and lists along, which half the app's code would be.
 */
export function BrowserStack({ children, initialRouteName, screenOptions }: Props) {
  const { state, descriptors, render } = useNavigationBuilder(StackRouter, {
    children,
    initialRouteName,
    screenOptions,
  });
  return render(
    state.routes.map(({ key }, index) => {
      const covered = index !== state.index;
      const descriptor = descriptors[key];
      const { contentStyle } = (descriptor?.options ?? {}) as NativeStackNavigationOptions;
      return (
        <View key={key} aria-hidden={covered} style={[styles.screen, contentStyle, covered && styles.covered]}>
          {descriptor?.render()}
        </View>
      );
    }),
  );
}

const styles = StyleSheet.create({
  screen: { position: 'absolute', top: 0, left: 0, right: 0, bottom: 0 },
  covered: { display: 'none' },
});
