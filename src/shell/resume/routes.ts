/*
 * Defines the resume screen's route, which opens without animation or swiping back.
 */
import { defineRoutes } from '@/shared/navigation';

export const resumeRoutes = defineRoutes({
  Backgrounded: {
    screen: () => import('./BackgroundedScreen'),
    options: { gestureEnabled: false, animation: 'none' },
  },
});
