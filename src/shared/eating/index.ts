export { FoodTimingTimeline } from './FoodTimingTimeline';
