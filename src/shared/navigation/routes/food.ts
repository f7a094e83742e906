import type { DateTime } from '@/core/time';
import type { Opened } from './opened';

export interface FoodRoutes {
  Food: Opened;
  FoodBatch: Opened & {
    start?: DateTime;
    end?: DateTime;
    /** Whether `start` and `end` are the bounds of one day. */
    daily?: boolean;
  };
  Camera: Opened & {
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
  Meal: Opened & {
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
  Nutritionist: Opened;
}
