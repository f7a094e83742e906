import { useEffect, useReducer, useState } from 'react';
import { useRefetchWhenStale } from '@/shared/hooks/useRefetchWhenStale';
import { useTimers } from '@/shared/hooks/useTimers';
import { startHomeTasks } from './boot';
import { handleHomeRerender, refetchForNewDay } from './focus';
import { Home, type HomeProps } from './Home';
import { fetchScore } from './requests';

/** Returns the home screen's state object. It lives as long as the component, and re-renders it after changes. */
export function useHome(props: HomeProps): Home {
  const timers = useTimers();
  const [, rerender] = useReducer((count: number) => count + 1, 0);
  const [home] = useState(() => new Home(props, timers, rerender));
  const [life] = useState({ opened: false });
  // After every update, but not after the first render.
  useEffect(() => {
    const before = home.props;
    home.props = props;
    if (life.opened) handleHomeRerender(home, before);
    life.opened = true;
  });
  useEffect(() => startHomeTasks(home), [home]);
  useRefetchWhenStale((newDay) => {
    fetchScore(home);
    if (newDay) refetchForNewDay(home);
  });
  return home;
}
