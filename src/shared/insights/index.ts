export { InsightRenderHelpers } from './InsightRenderHelpers';
export type { InsightCardPalette } from './palettes';
export type { NotificationSeriesItem } from './reminders';
