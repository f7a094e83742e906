/*
 * Registers the Clients screen, whose module is imported when its loader is called.
 */
import { defineRoutes } from '@/shared/navigation';

export const coachRoutes = defineRoutes({
  Clients: { screen: () => import('./ClientsScreen') },
});
