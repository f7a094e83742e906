import type { DietaryKind } from './dietaryKinds';

/** The app's permissions for the phone's health data. */
export interface HealthPermissions {
  requestAuthorization(): Promise<void>;
  /** Resolves to whether the app still has to ask the user for a permission. */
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
    /** The id that the writing app has given to the entry. */
    HKExternalUUID?: string;
    /** What was eaten. */
    HKFoodType?: string;
    /** The name of the meal. */
    HKFoodMeal?: string;
  };
}

/** The amounts of a food as decimal strings: kilocalories for energy, grams for everything else. */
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
  /** Asks the user for the permissions. You may try to read and write even if the user has refused some. */
  requestAccess(rights: { read: readonly DietaryKind[]; write: readonly DietaryKind[] }): Promise<void>;
  /** Resolves to the samples between two ISO 8601 times. */
  readSamples(kind: DietaryKind, range: { startDate: string; endDate: string }): Promise<HealthSample[]>;
  /** Saves a food. After that, `readSamples` returns one sample for each of its amounts. */
  saveFood(record: FoodSyncRecord): Promise<void>;
}

/** "quick" is the last few weeks, "full" the old history too. */
export type UploadScope = 'quick' | 'full';

export type UploadStage =
  'sleep' | 'heartrate' | 'weight' | 'workout' | 'steps' | 'bloodpressure' | 'bloodsugar' | 'menstrual' | 'bodyfat';

export type UploadTotalField =
  `${'sleep' | 'heart' | 'weight' | 'workout' | 'bloodPressure' | 'bloodSugar' | 'menstrual' | 'bodyFat'}Total`;

/** The events of a running upload. A `stage` is an `UploadStage`, or one that the app does not know. */
export interface UploadEvents {
  CurrentUpdate: { current: string };
  /** The total of each stage is in a field of its own. The stage "steps" has two ISO 8601 times instead. */
  TotalUpdate: { stage: string; firstStepDate?: string; lastStepDate?: string } & Partial<
    Record<UploadTotalField, number>
  >;
  SyncUpdate: { stage: string; count: number; totalCount?: number };
  /** `completed` is the string "true" when the stage is done. */
  Completed: { stage: string; completed: string };
}

/** Sends the health platform's data to the back end, stage by stage. */
export interface HealthUpload {
  available: boolean;
  /**
   * Asks the user for the permissions, and resolves once the upload has begun. Rejects if the user refuses, or if the
   * upload is not available.
   */
  start(scope: UploadScope): Promise<void>;
  /** Returns an unsubscribe function. */
  on<Name extends keyof UploadEvents>(name: Name, listener: (event: UploadEvents[Name]) => void): () => void;
  /** The native service starts a first upload by itself after a while. Stop its timer while the user runs an upload. */
  stopTimer(): void;
  startTimer(): void;
}
