import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect, useReducer } from 'react';
import { appState } from '@/platform/appState';

/** About twenty renders a second: the last digits run smoothly, at little cost to the battery. */
export const FASTEST_TICK = 48;

/**
 * Returns the current time in milliseconds, and re-renders the calling component every `interval`. Pauses while `running`
 * is off, while another screen covers this one and while the app is in the background. Call it in the smallest component
 * that shows the time.
 */
export function useClock(running: boolean, interval = FASTEST_TICK): number {
  const [, rerender] = useReducer((renders: number) => renders + 1, 0);
  const screen = useContext(NavigationContext);

  useEffect(() => {
    if (!running) return;
    let timer: ReturnType<typeof setInterval> | undefined;
    let inBackground = false;
    const follow = () => {
      clearInterval(timer);
      if (!inBackground && (screen?.isFocused() ?? true)) timer = setInterval(rerender, interval);
    };
    const comeBack = () => {
      rerender();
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
