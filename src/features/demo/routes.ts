/*
 * Registers the demo screen, loaded on demand, without the swipe-back gesture.
 */
import { defineRoutes } from '@/shared/navigation';

export const demoRoutes = defineRoutes({
  Demo: { screen: () => import('./DemoScreen'), options: { gestureEnabled: false } },
});
