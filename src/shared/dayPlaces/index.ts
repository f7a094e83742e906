export { DayPlacesTimeline, type DayPlacesTimelineProps } from './DayPlacesTimeline';
