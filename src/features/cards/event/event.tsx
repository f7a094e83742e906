/*
 * Joins each workout layout's name to the components that draw it, and gathers the web pages
 * embedded in the layouts. A drawing and its page are linked by that name: a page's `on` has to
 * equal a key of `drawings`. Backgrounds are added separately, so one foreground can serve both a
 * photo and a map, as PlaceAndDistance does.
 */
import type { Card, CardLayers, LayoutGroup } from '../layoutGroup';
import { MapBackground, PhotoBackground, workoutMapWebPages } from './backgrounds';
import { Climb, climbWebPage, Landmark } from './climb';
import { Food, foodWebPages } from './food';
import { Cardio, heartWebPages, Zones } from './heart';
import {
  DistanceAndPaceBar,
  HeartRateOverPhoto,
  PlaceAndDistance,
  RouteOverPhoto,
  WorkoutSummaryBar,
} from './overlays';
import { StatsSheet } from './StatsSheet';

/**
 * PhotoBackground picks the darkening by the card's layout, so a layout added here gets just the
 * sharp photo and the watermark gradient until it has a branch there.
 */
const onPhoto = (Foreground: CardLayers['Foreground']): CardLayers => ({ Background: PhotoBackground, Foreground });
const onMap = (Foreground: CardLayers['Foreground']): CardLayers => ({ Background: MapBackground, Foreground });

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
    sport_photo4: onPhoto(HeartRateOverPhoto),
    sport_cardio: { Foreground: Cardio },
    sport_zones: { Foreground: Zones },
    sport_donuts: { Foreground: (card) => <Food {...card} kind="donut" /> },
    sport_cookies: { Foreground: (card) => <Food {...card} kind="cookie" /> },
    sport_pizza: { Foreground: (card) => <Food {...card} kind="pizza" /> },
    sport_elevation: { Background: Landmark, Foreground: Climb },
  },
  // Entries can be false, for instance climbWebPage for a workout that isn't from RunKeeper, so a
  // reader of this list has to expect that.
  pages: (card: Card) => [
    ...workoutMapWebPages(card),
    ...heartWebPages(card),
    ...foodWebPages(card),
    climbWebPage(card),
  ],
};
