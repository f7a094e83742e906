import type { Card, LayoutGroup, LayoutLayers } from '../layoutGroup';
import { MapBackground, PhotoBackground, workoutMapPages } from './backgrounds';
import { Climb, climbPage, Landmark } from './climb';
import { Food, foodPages } from './food';
import { Cardio, heartPages, Zones } from './heart';
import { DistanceAndPaceBar, HeartOverPhoto, PlaceAndDistance, RouteOverPhoto, WorkoutSummaryBar } from './overlays';
import { StatsSheet } from './StatsSheet';

const onPhoto = (Foreground: LayoutLayers['Foreground']): LayoutLayers => ({ Background: PhotoBackground, Foreground });
const onMap = (Foreground: LayoutLayers['Foreground']): LayoutLayers => ({ Background: MapBackground, Foreground });

/** The layouts of a card about one workout. */
export const eventLayouts: LayoutGroup<'event'> = {
  drawings: {
    sport_stats: onPhoto(StatsSheet),
    sport_map1: onMap(DistanceAndPaceBar),
    sport_map2: onMap(PlaceAndDistance),
    sport_map3: onMap(WorkoutSummaryBar),
    sport_photo1: onPhoto(PlaceAndDistance),
    sport_photo2: onPhoto(WorkoutSummaryBar),
    sport_photo3: onPhoto(RouteOverPhoto),
    sport_photo4: onPhoto(HeartOverPhoto),
    sport_cardio: { Foreground: Cardio },
    sport_zones: { Foreground: Zones },
    sport_donuts: { Foreground: (card) => <Food {...card} kind="donut" /> },
    sport_cookies: { Foreground: (card) => <Food {...card} kind="cookie" /> },
    sport_pizza: { Foreground: (card) => <Food {...card} kind="pizza" /> },
    sport_elevation: { Background: Landmark, Foreground: Climb },
  },
  pages: (card: Card) => [...workoutMapPages(card), ...heartPages(card), ...foodPages(card), climbPage(card)],
};
