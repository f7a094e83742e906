/*
 * Maps the route names of this feature to screens whose modules are imported only when their
 * function is called. `Healthkit` and `Tour` switch the navigation gesture off, so a swipe does
 * not leave them.
 */
import { defineRoutes } from '@/shared/navigation';

export const sourcesRoutes = defineRoutes({
  Integrations: { screen: () => import('./connections/IntegrationsScreen') },
  Service: { screen: () => import('./connections/ServiceScreen') },
  ConnectBrowser: { screen: () => import('./connections/ConnectBrowserScreen') },
  Healthkit: { screen: () => import('./health/HealthKitScreen'), options: { gestureEnabled: false } },
  Sync: { screen: () => import('./health/SyncScreen') },
  Setup: { screen: () => import('./setup/SetupScreen') },
  Tour: { screen: () => import('./tour/TourScreen'), options: { gestureEnabled: false } },
});
