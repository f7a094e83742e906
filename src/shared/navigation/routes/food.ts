import type { DateTime } from '@/core/time';
import type { CommonParams } from './commonParams';

export interface FoodRoutes {
  Food: CommonParams;
  FoodBatch: CommonParams & {
    start?: DateTime;
    end?: DateTime;
    /** Whether `start` and `end` are the bounds of one day. */
    daily?: boolean;
  };
  Camera: CommonParams & {
    food?: boolean;
    chat?: boolean;
    /** The user whose chat receives the picture. */
    ownerId?: string;
    meal?: string;
    date?: DateTime;
    dateString?: string;
    fromMeal?: boolean;
    doVideo?: boolean;
  };
  Meal: CommonParams & {
    /** Any time of the meal's day. */
    date: DateTime;
    dateString: string;
    meal: string;
    userId: string;
    /** The chat item that the meal's feedback belongs to. */
    subject?: string;
    switching?: boolean;
    title?: string;
    section?: string;
  };
  Nutritionist: CommonParams;
}
