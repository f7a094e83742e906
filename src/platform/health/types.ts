import type { DietaryKind } from './dietaryKinds';

/** The phone's health platform, as far as the app asks it about its rights. */
export interface HealthPermissions {
  requestAuthorization(): Promise<void>;
  /** Whether the person has left out something that the app asked for. */
  arePermissionsMissing(): Promise<boolean>;
}

export interface HealthSample {
  /** Kilocalories for energy, grams for everything else. */
  value: number;
  /** ISO 8601. */
  startDate: string;
  /** The app or device that wrote it. */
  sourceName?: string;
  metadata?: {
    /** The writer's own id for the entry. */
    HKExternalUUID?: string;
    /** What was eaten. */
    HKFoodType?: string;
    /** The name of the meal. */
    HKFoodMeal?: string;
  };
}

/** The amounts of a food as decimal texts: kilocalories for energy, grams for everything else. */
export type FoodAmounts = Partial<Record<Exclude<DietaryKind, 'biotin' | 'water'>, string>>;

export interface FoodSyncRecord extends FoodAmounts {
  foodUUID: string;
  foodName?: string;
  mealType: string;
  /** ISO 8601, in UTC. */
  date: string;
  biotin: number;
}

export interface HealthFood {
  /** Asks the person for the rights. Reads and writes may be tried whatever the outcome. */
  requestAccess(rights: { read: readonly DietaryKind[]; write: readonly DietaryKind[] }): Promise<void>;
  /** The samples whose time lies between two ISO 8601 texts. */
  readSamples(kind: DietaryKind, range: { startDate: string; endDate: string }): Promise<HealthSample[]>;
  /** Comes back from later reads as one sample for each amount. */
  saveFood(record: FoodSyncRecord): Promise<void>;
}
