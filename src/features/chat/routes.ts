/*
 * Gives four chat screens their route names, each with a function that imports its module when
 * called.
 */
import { defineRoutes } from '@/shared/navigation';

export const chatRoutes = defineRoutes({
  XFeed: { screen: () => import('./conversation/XFeedScreen') },
  Coach: { screen: () => import('./hub/CoachScreen') },
  Consult: { screen: () => import('./surveys/ConsultScreen') },
  Waitlist: { screen: () => import('./surveys/WaitlistScreen') },
});
