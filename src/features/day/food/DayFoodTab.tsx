import { ScrollView } from 'react-native';
import type { FoodQualityAnalysis } from '@/core/food/records';
import type { DayFood } from '@/core/tarrow/summaries';
import type { DateTime } from '@/core/time';
import type { Attribute, User } from '@/core/user/records';

export interface DayFoodTabProps {
  /** The first instant of the day. */
  date: DateTime;
  isToday: boolean;
  meals: Partial<DayFood>;
  quality: FoodQualityAnalysis;
  attributes: Record<string, Attribute>;
  /** The day's owner. */
  viewer: User | null;
  /** The owner is who looks at it. Somebody else's day can only be read. */
  self: boolean;
  /** Who looks at it is a coach. */
  coach: boolean;
  light?: boolean;
  handleMealPress: (meal?: string) => void;
  handleMealPressFull: (date: DateTime, day: string, meal: string) => void;
  handleFoodBatchPress: () => void;
  /** Done once the day's food is here anew. */
  refetchNutrition: () => Promise<void>;
}

/** What was eaten on a day: when, what, and how good it was. */
export function DayFoodTab(_props: DayFoodTabProps) {
  return <ScrollView />;
}
