/*
 * Defines the ids by which the day's tabs are selected and the look of each button. Labels can
 * differ from ids: journal is shown as Mind, overview as Report.
 */
import type { PictureName } from '@/pictures';

export type DayTab = 'overview' | 'places' | 'journal' | 'habits' | 'food';

/** From left to right. */
export const DAY_TABS: readonly { tab: DayTab; label: string; icon: PictureName }[] = [
  { tab: 'overview', label: 'Report', icon: 'icons/icon_trend.png' },
  { tab: 'places', label: 'Places', icon: 'icons/icon_location_solid.png' },
  { tab: 'journal', label: 'Mind', icon: 'icons/icon_brain.png' },
  { tab: 'habits', label: 'Habits', icon: 'goals/icon.png' },
  { tab: 'food', label: 'Food', icon: 'icons/icon_food_small.png' },
];
