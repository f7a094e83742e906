import type { Card, Drawing, Family } from '../family';
import { MapBackground, PhotoBackground, routePages } from './backgrounds';
import { Climb, climbPage, Landmark } from './climb';
import { Food, foodPages } from './food';
import { Cardio, heartPages, Zones } from './heart';
import { DarkBar, HeartOverPhoto, LightBar, PlaceAndDistance, RouteOverPhoto } from './overlays';
import { StatsSheet } from './StatsSheet';

const onPhoto = (Face: Drawing['Face']): Drawing => ({ Ground: PhotoBackground, Face });
const onMap = (Face: Drawing['Face']): Drawing => ({ Ground: MapBackground, Face });

/** One workout. */
export const event: Family<'event'> = {
  drawings: {
    sport_stats: onPhoto(StatsSheet),
    sport_map1: onMap(LightBar),
    sport_map2: onMap(PlaceAndDistance),
    sport_map3: onMap(DarkBar),
    sport_photo1: onPhoto(PlaceAndDistance),
    sport_photo2: onPhoto(DarkBar),
    sport_photo3: onPhoto(RouteOverPhoto),
    sport_photo4: onPhoto(HeartOverPhoto),
    sport_cardio: { Face: Cardio },
    sport_zones: { Face: Zones },
    sport_donuts: { Face: (card) => <Food {...card} kind="donut" /> },
    sport_cookies: { Face: (card) => <Food {...card} kind="cookie" /> },
    sport_pizza: { Face: (card) => <Food {...card} kind="pizza" /> },
    sport_elevation: { Ground: Landmark, Face: Climb },
  },
  pages: (card: Card) => [...routePages(card), ...heartPages(card), ...foodPages(card), climbPage(card)],
};
