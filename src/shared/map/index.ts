export { JourneyMap } from './JourneyMap';
export { MapView, type MapViewProps } from './MapView';
export type { Position } from './projection';
