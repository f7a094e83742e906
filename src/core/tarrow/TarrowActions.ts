import type { HiddenTopics } from '@/core/api';
import { Flux, payloadType } from '@/core/flux';
import type { Endpoint } from './intake/responses';
import type {
  BloodLevel,
  BloodPressureReading,
  BloodsugarReading,
  ComputerSummary,
  FoodItem,
  ForecastWeight,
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
  RawComputerEntry,
  ReceivedRecord,
  RestingHeartrate,
  SportGroup,
  SportLocation,
  StepRecord,
  Symptom,
  Water,
  WeatherReading,
  Weight,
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
  receiveTarrowData: payloadType<TarrowData>(),
  receiveTarrowSports: payloadType<{ userId?: string; sports?: SportGroup[] }>(),
  receiveExtraEndpointData: payloadType<{
    userId: string;
    date?: string;
    data?: SingleKindResponse;
    endpoint: Endpoint;
  }>(),
  receiveComputerData: payloadType<{ userId: string; activity?: ReceivedRecord<RawComputerEntry>[] }>(),
  receiveBloodsugars: payloadType<{ userId?: string; bloodsugars?: ReceivedRecord<BloodsugarReading>[] }>(),
  receiveKetones: payloadType<{ userId?: string; ketones?: ReceivedRecord<KetoneReading>[] }>(),
  receiveBloodpressureData: payloadType<{ userId?: string; bloodpressures?: ReceivedRecord<BloodPressureReading>[] }>(),
  receiveSymptoms: payloadType<{ userId?: string; symptoms?: ReceivedRecord<Symptom>[] }>(),
  receiveInjuries: payloadType<{ userId?: string; injuries?: ReceivedRecord<Injury>[] }>(),
  receiveWeather: payloadType<{ userId: string; weather?: ReceivedRecord<WeatherReading>[] }>(),
  receiveWeightForecast: payloadType<{ userId: string; weights?: ReceivedRecord<ForecastWeight>[]; error?: string }>(),
  receiveMonths: payloadType<{ userId: string; months?: MonthCounts[] }>(),
  receiveRunLocation: payloadType<SportLocation>(),
  receiveBikeLocation: payloadType<SportLocation>(),
  /** `zones` is the website's whole response. */
  receiveWorkoutZones: payloadType<{ id: string; zones?: { zones?: HeartrateZones } }>(),

  /** The request for a day has ended. `lost` means that it brought no usable response. */
  receiveConfirmation: payloadType<{ userId?: string; date?: string; lost?: boolean }>(),
  /** The request for a range has ended. `range` is its first and its last day. */
  receiveConfirmationRange: payloadType<{ userId?: string; range?: readonly string[]; lost?: boolean }>(),
  /** The request for this kind of data has ended. Dispatched only for "bloodsugar" and "ketones". */
  receiveFetched: payloadType<Endpoint>(),

  receiveSportDelete: payloadType<{ user: string; id: string; type: string }>(),
  receiveWeightDelete: payloadType<{ user: string; id: string; pounds?: number }>(),
  receiveMeditationDelete: payloadType<{ user: string; id: string }>(),
  receiveSymptomDelete: payloadType<string>(),
  receiveInjuryDelete: payloadType<string>(),
  receiveFoodDelete: payloadType<string>(),
  /** The back end did not delete the record with this id, so it is shown again. */
  receiveDeleteFailed: payloadType<string>(),

  /** No store listens to the actions from here to `receiveWeights`, because `receiveTarrowData` brings the same data. */
  receiveSteps: payloadType<unknown>(),
  receiveStepsRange: payloadType<unknown>(),
  receiveHeartrates: payloadType<unknown>(),
  receiveHeartratesRange: payloadType<unknown>(),
  receiveComputerActivity: payloadType<unknown>(),
  receiveComputerActivityRange: payloadType<unknown>(),
  receiveVisits: payloadType<unknown>(),
  receiveWeights: payloadType<unknown>(),

  receiveUnshared: payloadType<HiddenTopics>(),
  /** Ids of records that were deleted on another device. */
  receiveRemoteDeletions: payloadType<readonly string[]>(),
  receiveUserLogout: payloadType(),
  receiveError: payloadType<unknown>(),
});
