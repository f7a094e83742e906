/*
 * Runs on real timers, because the case depends on a blocked thread delaying them.
 */
import { renderHook } from '@testing-library/react-native';
import { useDoubleTapGuard } from './useDoubleTapGuard';

const wait = (ms: number) => new Promise((over) => setTimeout(over, ms));

test('the second tap of a double tap is ignored even after a slow re-render, but a later tap is not', async () => {
  const { result } = renderHook(useDoubleTapGuard);
  // Blocks for longer than the guard's 500 ms, so a single timeout would be due before the tap 60
  // ms later. The chain of short ones still has steps left.
  const redrawUntil = Date.now() + 700;
  const press = jest.fn(() => {
    while (Date.now() < redrawUntil);
  });
  result.current(press);
  result.current(press);
  await wait(60);
  result.current(press);
  expect(press).toHaveBeenCalledTimes(1);
  await wait(900);
  result.current(press);
  expect(press).toHaveBeenCalledTimes(2);
});
