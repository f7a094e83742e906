export { JourneyMap } from './JourneyMap';
export { MapView, type MapViewProps } from './MapView';
