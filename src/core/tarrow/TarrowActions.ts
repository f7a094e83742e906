import type { HiddenTopics } from '@/core/api';
import { declareAction, Flux } from '@/core/flux';
import type { Endpoint } from './intake/responses';
import type {
  BloodLevel,
  BloodPressureReading,
  BloodsugarReading,
  ComputerSummary,
  ComputerUseEntry,
  FoodItem,
  HeartrateDay,
  HeartrateSample,
  HeartrateZones,
  HrvSample,
  Injury,
  KetoneReading,
  MindfulnessEntry,
  MonthCounts,
  NutrientRecord,
  Photo,
  ReceivedRecord,
  RestingHeartrate,
  SportGroup,
  SportLocation,
  StepRecord,
  Symptom,
  Water,
  WeatherReading,
  Weight,
  WeightForecastPoint,
} from './records';

/** A user's data of one day or a range of days, as far as a response contains them. */
export interface TarrowData {
  userId?: string;
  computerActivity?: ReceivedRecord<ComputerSummary>;
  computerActivityRange?: ReceivedRecord<ComputerSummary>[];
  /** Single samples, or objects that contain all samples of a day. */
  heartrates?: ReceivedRecord<HeartrateSample | HeartrateDay>[];
  heartratesRange?: ReceivedRecord<HeartrateDay>[];
  hrv?: ReceivedRecord<HrvSample>[];
  restingHeartrates?: ReceivedRecord<RestingHeartrate>[];
  steps?: ReceivedRecord<StepRecord>[];
  weights?: ReceivedRecord<Weight>[];
  bodyfat?: ReceivedRecord<Weight>[];
  energy?: ReceivedRecord<NutrientRecord>[];
  fat?: ReceivedRecord<NutrientRecord>[];
  carbohydrate?: ReceivedRecord<NutrientRecord>[];
  protein?: ReceivedRecord<NutrientRecord>[];
  caffeine?: ReceivedRecord<NutrientRecord>[];
  water?: ReceivedRecord<Water>[];
  foodItems?: ReceivedRecord<FoodItem>[];
  mindfulness?: ReceivedRecord<MindfulnessEntry>[];
  bloodsugar?: ReceivedRecord<BloodsugarReading>[];
  bloodlevels?: ReceivedRecord<BloodLevel>[];
  /** Ignored here, because visits are stored by `PlacesStore`. */
  visits?: unknown;
}

/**
 * The response of an endpoint that returns only one kind of data. It contains only the fields of that kind, such as
 * `photos`.
 */
export interface SingleKindResponse {
  session?: ReceivedRecord<MindfulnessEntry>[];
  photos?: ReceivedRecord<Photo>[];
  bloodsugar?: ReceivedRecord<BloodsugarReading>[];
  ketones?: ReceivedRecord<KetoneReading>[];
  symptoms?: ReceivedRecord<Symptom>[];
  injuries?: ReceivedRecord<Injury>[];
  bloodLevel?: ReceivedRecord<BloodLevel>[];
  foodItems?: ReceivedRecord<FoodItem>[];
  steps?: ReceivedRecord<StepRecord>[];
  runs?: SportGroup['sport'];
  runningWorkouts?: SportGroup['sport'];
  bikes?: SportGroup['sport'];
  bikingWorkouts?: SportGroup['sport'];
  gymWorkouts?: SportGroup['sport'];
}

export const TarrowActions = Flux.createActions('TarrowActions', {
  receiveTarrowData: declareAction<TarrowData>(),
  receiveTarrowSports: declareAction<{ userId?: string; sports?: SportGroup[] }>(),
  receiveExtraEndpointData: declareAction<{
    userId: string;
    date?: string;
    data?: SingleKindResponse;
    endpoint: Endpoint;
  }>(),
  receiveComputerData: declareAction<{ userId: string; activity?: ReceivedRecord<ComputerUseEntry>[] }>(),
  receiveBloodsugars: declareAction<{ userId?: string; bloodsugars?: ReceivedRecord<BloodsugarReading>[] }>(),
  receiveKetones: declareAction<{ userId?: string; ketones?: ReceivedRecord<KetoneReading>[] }>(),
  receiveBloodpressureData: declareAction<{
    userId?: string;
    bloodpressures?: ReceivedRecord<BloodPressureReading>[];
  }>(),
  receiveSymptoms: declareAction<{ userId?: string; symptoms?: ReceivedRecord<Symptom>[] }>(),
  receiveInjuries: declareAction<{ userId?: string; injuries?: ReceivedRecord<Injury>[] }>(),
  receiveWeather: declareAction<{ userId: string; weather?: ReceivedRecord<WeatherReading>[] }>(),
  receiveWeightForecast: declareAction<{
    userId: string;
    weights?: ReceivedRecord<WeightForecastPoint>[];
    error?: string;
  }>(),
  receiveMonths: declareAction<{ userId: string; months?: MonthCounts[] }>(),
  receiveRunLocation: declareAction<SportLocation>(),
  receiveBikeLocation: declareAction<SportLocation>(),
  /** `zones` is the website's whole response. */
  receiveWorkoutZones: declareAction<{ id: string; zones?: { zones?: HeartrateZones } }>(),

  /** The request for a day has ended. `lost` means that it brought no usable response. */
  receiveConfirmation: declareAction<{ userId?: string; date?: string; lost?: boolean }>(),
  /** The request for a range has ended. `range` is its first and its last day. */
  receiveConfirmationRange: declareAction<{ userId?: string; range?: readonly string[]; lost?: boolean }>(),
  /** The request for this kind of data has ended. Dispatched only for "bloodsugar" and "ketones". */
  receiveFetched: declareAction<Endpoint>(),

  receiveSportDelete: declareAction<{ user: string; id: string; type: string }>(),
  receiveWeightDelete: declareAction<{ user: string; id: string; pounds?: number }>(),
  receiveMeditationDelete: declareAction<{ user: string; id: string }>(),
  receiveSymptomDelete: declareAction<string>(),
  receiveInjuryDelete: declareAction<string>(),
  receiveFoodDelete: declareAction<string>(),
  /** The back end did not delete the record with this id, so it is shown again. */
  receiveDeleteFailed: declareAction<string>(),

  /** No store listens to the actions from here to `receiveWeights`, because `receiveTarrowData` brings the same data. */
  receiveSteps: declareAction<unknown>(),
  receiveStepsRange: declareAction<unknown>(),
  receiveHeartrates: declareAction<unknown>(),
  receiveHeartratesRange: declareAction<unknown>(),
  receiveComputerActivity: declareAction<unknown>(),
  receiveComputerActivityRange: declareAction<unknown>(),
  receiveVisits: declareAction<unknown>(),
  receiveWeights: declareAction<unknown>(),

  receiveUnshared: declareAction<HiddenTopics>(),
  /** Ids of records that were deleted on another device. */
  receiveRemoteDeletions: declareAction<readonly string[]>(),
  receiveUserLogout: declareAction(),
  receiveError: declareAction<unknown>(),
});
