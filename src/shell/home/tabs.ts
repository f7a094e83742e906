/*
 * Maps each home tab to a function that imports its screen on demand; the mapped type makes the
 * compiler reject a missing tab or a screen with unsuitable props.
 */
import type { ComponentType } from 'react';
import type { HomeTab, TabProps } from '@/shared/home';

/** Each tab's screen, loaded when it is first shown. */
export const tabs: { [T in HomeTab]: () => Promise<{ default: ComponentType<TabProps[T]> }> } = {
  academy: () => import('@/features/reports/life/LifeTab'),
  reports: () => import('@/features/reports/entries/tab'),
  places: () => import('@/features/places/PlacesTab'),
  insights: () => import('@/features/score/entries/tab'),
  food: () => import('@/features/food/tab/FoodTab'),
  coaching: () => import('@/features/coach/tab/CoachTab'),
};
