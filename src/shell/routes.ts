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
 * Every route with its screen. A route without a screen does not compile. To add a feature, add one line here and import
 * only its `routes`: everything that this file imports is loaded before the first screen shows.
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
