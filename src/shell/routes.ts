import { academyRoutes } from '@/features/academy/routes';
import { accountRoutes } from '@/features/account/routes';
import { analyticsRoutes } from '@/features/analytics/routes';
import { chatRoutes } from '@/features/chat/routes';
import { coachRoutes } from '@/features/coach/routes';
import { dayRoutes } from '@/features/day/routes';
import { demoRoutes } from '@/features/demo/routes';
import { detailRoutes } from '@/features/detail/routes';
import { foodRoutes } from '@/features/food/routes';
import { mealRoutes } from '@/features/meals/routes';
import { placesRoutes } from '@/features/places/routes';
import { scoreRoutes } from '@/features/score/routes';
import { socialRoutes } from '@/features/social/routes';
import { sourcesRoutes } from '@/features/sources/routes';
import { trackingRoutes } from '@/features/tracking/routes';
import type { RouteTable } from '@/shared/navigation';
import { homeRoutes } from './home/routes';
import { resumeRoutes } from './resume/routes';
import { signinRoutes } from './signin/routes';

/**
 * Every route that has a screen. A feature joins with one line, and with an import of its `routes` rather
 * than its index: what is imported here is read before the first screen shows. A route that is not here
 * opens nothing and says that it is on its way.
 */
export const routes: RouteTable = {
  ...signinRoutes,
  ...resumeRoutes,
  ...homeRoutes,
  ...dayRoutes,
  ...placesRoutes,
  ...detailRoutes,
  ...foodRoutes,
  ...mealRoutes,
  ...trackingRoutes,
  ...analyticsRoutes,
  ...academyRoutes,
  ...scoreRoutes,
  ...demoRoutes,
  ...accountRoutes,
  ...chatRoutes,
  ...coachRoutes,
  ...socialRoutes,
  ...sourcesRoutes,
};
