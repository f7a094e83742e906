export { JourneyMap } from './JourneyMap';
export { MapView, type MapViewProps } from './MapView';
export type { LngLat } from './projection';
