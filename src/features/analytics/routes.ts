/*
 * Declares two screens, each loaded through a dynamic import on demand.
 */
import { defineRoutes } from '@/shared/navigation';

export const analyticsRoutes = defineRoutes({
  Analytics: { screen: () => import('./AnalyticsScreen') },
  Info: { screen: () => import('./info/InfoScreen') },
});
