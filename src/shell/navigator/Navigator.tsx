/*
 * Turns the route table into one native stack that starts at Start. Each entry becomes a screen
 * whose component comes from screenOf, so its module is loaded only when needed. The defaults of
 * everyScreen apply to the whole stack, and an entry's own options override them.
 */
import type { ComponentType } from 'react';
import { createNativeStackNavigator } from '@/platform/stack';
import type { CommonParams, RouteEntry, RouteName, ScreenOptions } from '@/shared/navigation';
import { colors } from '@/shared/theme';
import { routes } from '../routes';
import './recordsInParams';
import { screenOf } from './screenOf';

const Stack = createNativeStackNavigator();

const everyScreen = ({ route: { params } }: { route: { params?: CommonParams } }) =>
  ({
    headerShown: false,
    contentStyle: { backgroundColor: colors.background, overflow: 'hidden' },
    gestureEnabled: params?.canSwipeBack ?? true,
  }) as const;

const entries = Object.entries(routes) as [RouteName, RouteEntry<RouteName>][];

/**
 * Options given as a function receive an empty object when the route has no parameters, so they
 * can read fields without a check.
 */
function optionsOf({ options }: RouteEntry<RouteName>) {
  if (typeof options !== 'function') return options;
  return ({ route }: { route: { params?: object } }): ScreenOptions => options(route.params ?? {});
}

export function Navigator() {
  return (
    <Stack.Navigator initialRouteName="Start" screenOptions={everyScreen}>
      {entries.map(([name, entry]) => (
        <Stack.Screen
          key={name}
          name={name}
          component={screenOf(name, entry) as ComponentType}
          options={optionsOf(entry)}
        />
      ))}
    </Stack.Navigator>
  );
}
