/*
 * Checks how a stored choice and the route's wish combine. An unknown value such as "blue" leaves
 * the decision to the route.
 */
import { act, renderHook } from '@testing-library/react-native';
import { deviceStore } from '@/platform/deviceStore';
import { useIsLightColorScheme } from './useIsLightColorScheme';

test.each([
  [undefined, false, false],
  [undefined, true, true],
  ['dark', true, false],
  ['light', false, true],
  ['auto', true, true],
  ['blue', false, false],
])('with %s chosen on iOS, and light requested by the route: %s', async (chosen, wanted, light) => {
  if (chosen) await deviceStore.set('appColor', chosen);
  else await deviceStore.remove('appColor');
  const { result } = renderHook(() => useIsLightColorScheme(wanted));
  // Lets the stored choice arrive; before that, the hook returns a value based on the route alone.
  await act(async () => {});
  expect(result.current).toBe(light);
});
