import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect, useReducer } from 'react';
import { appState } from '@/platform/appState';

/** About twenty draws a second: the last digits flow, and the battery hardly notices. */
export const FASTEST_TICK = 48;

/**
 * The present in milliseconds, and a redraw of the calling component every `interval`. The clock rests
 * while `running` is off, while another screen covers this one and while the app is in the background.
 * Call it in the smallest component that shows the time.
 */
export function useClock(running: boolean, interval = FASTEST_TICK): number {
  const [, redraw] = useReducer((draws: number) => draws + 1, 0);
  const screen = useContext(NavigationContext);

  useEffect(() => {
    if (!running) return;
    let timer: ReturnType<typeof setInterval> | undefined;
    let inBackground = false;
    const follow = () => {
      clearInterval(timer);
      if (!inBackground && (screen?.isFocused() ?? true)) timer = setInterval(redraw, interval);
    };
    const comeBack = () => {
      redraw();
      follow();
    };
    const subscriptions = [
      appState.listen((state) => {
        inBackground = state === 'background';
        if (inBackground) follow();
        else comeBack();
      }),
      screen?.addListener('focus', comeBack),
      screen?.addListener('blur', follow),
    ];
    follow();
    return () => {
      clearInterval(timer);
      for (const stop of subscriptions) stop?.();
    };
  }, [running, interval, screen]);

  return Date.now();
}
