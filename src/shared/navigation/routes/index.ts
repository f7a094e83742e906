import type { AcademyRoutes } from './academy';
import type { AccountRoutes } from './account';
import type { CoachRoutes } from './coach';
import type { DayRoutes } from './day';
import type { FoodRoutes } from './food';
import type { HealthRoutes } from './health';
import type { PlacesRoutes } from './places';
import type { ShellRoutes } from './shell';
import type { SocialRoutes } from './social';
import type { TrackingRoutes } from './tracking';

export type { CommonParams } from './commonParams';

/** The parameters of every route. Each area of the app declares its own in a file of this folder. */
export interface RouteParams
  extends ShellRoutes,
    DayRoutes,
    HealthRoutes,
    FoodRoutes,
    CoachRoutes,
    PlacesRoutes,
    AcademyRoutes,
    TrackingRoutes,
    SocialRoutes,
    AccountRoutes {}

export type RouteName = keyof RouteParams;

/** The arguments after a route's name: its parameters, which are optional if all of them are. */
export type ParamsOf<R extends RouteName> = object extends RouteParams[R]
  ? [params?: RouteParams[R]]
  : [params: RouteParams[R]];
