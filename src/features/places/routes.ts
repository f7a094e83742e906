/*
 * Ties the names used for navigation to the places screens, each given as a function that imports
 * its module when called, so a screen's code is not loaded with this table.
 */
import { defineRoutes } from '@/shared/navigation';

/** Turns off the swipe that closes a screen. On a map, a swipe from the edge has to move the map. */
const noSwipe = { gestureEnabled: false };

/**
 * Keys are the names passed to `navigate` or `push`, so renaming one breaks its callers.
 * `CitiesMap`, for example, is opened from the settings panel and the time selector.
 */
export const placesRoutes = defineRoutes({
  Places: { screen: () => import('./PlacesScreen') },
  PlacesSetup: { screen: () => import('./setup/PlacesSetupScreen') },
  PlacesTimeline: { screen: () => import('./history/PlacesTimelineScreen') },
  PlacesUnidentified: { screen: () => import('./history/PlacesUnidentifiedScreen') },
  PlacesCategories: { screen: () => import('./history/PlacesCategoriesScreen') },
  PlacesPassport: { screen: () => import('./passport/PassportScreen') },
  Country: { screen: () => import('./passport/CountryScreen') },
  Visit: { screen: () => import('./visit/VisitScreen') },
  Travel: { screen: () => import('./travel/TravelScreen') },
  TimeMachine: { screen: () => import('./timeMachine/TimeMachineScreen') },
  CitiesMap: { screen: () => import('./maps/PlacesMapScreen'), options: noSwipe },
  CityMap: { screen: () => import('./maps/CityMapScreen'), options: noSwipe },
  Map: { screen: () => import('./maps/MapScreen'), options: noSwipe },
});
