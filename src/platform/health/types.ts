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

/** "quick" is the last few weeks, "full" the old history too. */
export type UploadScope = 'quick' | 'full';

export type UploadStage =
  'sleep' | 'heartrate' | 'weight' | 'workout' | 'steps' | 'bloodpressure' | 'bloodsugar' | 'menstrual' | 'bodyfat';

export type TotalField =
  `${'sleep' | 'heart' | 'weight' | 'workout' | 'bloodPressure' | 'bloodSugar' | 'menstrual' | 'bodyFat'}Total`;

/** What the upload tells while it runs. A `stage` is an `UploadStage`, or one that the app does not know. */
export interface UploadEvents {
  CurrentUpdate: { current: string };
  /** Each stage has its own field; steps have two dates in ISO 8601. */
  TotalUpdate: { stage: string; firstStepDate?: string; lastStepDate?: string } & Partial<Record<TotalField, number>>;
  SyncUpdate: { stage: string; count: number; totalCount?: number };
  /** `completed` is the text "true" when the stage is done. */
  Completed: { stage: string; completed: string };
}

/** Sends the health platform's data to the back end, stage by stage. */
export interface HealthUpload {
  available: boolean;
  /** Asks the person for the rights and answers once the upload has begun. Fails when they refuse, or it is not available. */
  start(scope: UploadScope): Promise<void>;
  /** Gives back the way to stop listening. */
  on<Name extends keyof UploadEvents>(name: Name, listener: (event: UploadEvents[Name]) => void): () => void;
  /** The service's own timer, which would begin a first upload by itself, rests while a person leads one. */
  stopTimer(): void;
  startTimer(): void;
}
