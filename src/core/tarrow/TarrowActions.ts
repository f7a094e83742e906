import type { Unshared } from '@/core/api';
import { Flux, payload } from '@/core/flux';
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
  Received,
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
  computerActivity?: Received<ComputerSummary>;
  computerActivityRange?: Received<ComputerSummary>[];
  /** Single samples, or objects that contain all samples of a day. */
  heartrates?: Received<HeartrateSample | HeartrateDay>[];
  heartratesRange?: Received<HeartrateDay>[];
  hrv?: Received<HrvSample>[];
  restingHeartrates?: Received<RestingHeartrate>[];
  steps?: Received<StepRecord>[];
  weights?: Received<Weight>[];
  bodyfat?: Received<Weight>[];
  energy?: Received<NutrientRecord>[];
  fat?: Received<NutrientRecord>[];
  carbohydrate?: Received<NutrientRecord>[];
  protein?: Received<NutrientRecord>[];
  caffeine?: Received<NutrientRecord>[];
  water?: Received<Water>[];
  foodItems?: Received<FoodItem>[];
  mindfulness?: Received<MindfulnessEntry>[];
  bloodsugar?: Received<BloodsugarReading>[];
  bloodlevels?: Received<BloodLevel>[];
  /** Ignored here, because visits are stored by `PlacesStore`. */
  visits?: unknown;
}

/**
 * The response of an endpoint that returns only one kind of data. It contains only the fields of that kind, such as
 * `photos`.
 */
export interface ExtraEndpointData {
  session?: Received<MindfulnessEntry>[];
  photos?: Received<Photo>[];
  bloodsugar?: Received<BloodsugarReading>[];
  ketones?: Received<KetoneReading>[];
  symptoms?: Received<Symptom>[];
  injuries?: Received<Injury>[];
  bloodLevel?: Received<BloodLevel>[];
  foodItems?: Received<FoodItem>[];
  steps?: Received<StepRecord>[];
  runs?: SportGroup['sport'];
  runningWorkouts?: SportGroup['sport'];
  bikes?: SportGroup['sport'];
  bikingWorkouts?: SportGroup['sport'];
  gymWorkouts?: SportGroup['sport'];
}

export const TarrowActions = Flux.createActions('TarrowActions', {
  receiveTarrowData: payload<TarrowData>(),
  receiveTarrowSports: payload<{ userId?: string; sports?: SportGroup[] }>(),
  receiveExtraEndpointData: payload<{
    userId: string;
    date?: string;
    data?: ExtraEndpointData;
    endpoint: Endpoint;
  }>(),
  receiveComputerData: payload<{ userId: string; activity?: Received<RawComputerEntry>[] }>(),
  receiveBloodsugars: payload<{ userId?: string; bloodsugars?: Received<BloodsugarReading>[] }>(),
  receiveKetones: payload<{ userId?: string; ketones?: Received<KetoneReading>[] }>(),
  receiveBloodpressureData: payload<{ userId?: string; bloodpressures?: Received<BloodPressureReading>[] }>(),
  receiveSymptoms: payload<{ userId?: string; symptoms?: Received<Symptom>[] }>(),
  receiveInjuries: payload<{ userId?: string; injuries?: Received<Injury>[] }>(),
  receiveWeather: payload<{ userId: string; weather?: Received<WeatherReading>[] }>(),
  receiveWeightForecast: payload<{ userId: string; weights?: Received<ForecastWeight>[]; error?: string }>(),
  receiveMonths: payload<{ userId: string; months?: MonthCounts[] }>(),
  receiveRunLocation: payload<SportLocation>(),
  receiveBikeLocation: payload<SportLocation>(),
  /** `zones` is the website's whole response. */
  receiveWorkoutZones: payload<{ id: string; zones?: { zones?: HeartrateZones } }>(),

  /** The request for a day has ended. `lost` means that it brought no usable response. */
  receiveConfirmation: payload<{ userId?: string; date?: string; lost?: boolean }>(),
  /** The request for a range has ended. `range` is its first and its last day. */
  receiveConfirmationRange: payload<{ userId?: string; range?: readonly string[]; lost?: boolean }>(),
  /** The request for this kind of data has ended. Dispatched only for "bloodsugar" and "ketones". */
  receiveFetched: payload<Endpoint>(),

  receiveSportDelete: payload<{ user: string; id: string; type: string }>(),
  receiveWeightDelete: payload<{ user: string; id: string; pounds?: number }>(),
  receiveMeditationDelete: payload<{ user: string; id: string }>(),
  receiveSymptomDelete: payload<string>(),
  receiveInjuryDelete: payload<string>(),
  receiveFoodDelete: payload<string>(),
  /** The back end did not delete the record with this id, so it is shown again. */
  receiveDeleteFailed: payload<string>(),

  /** No store listens to the actions from here to `receiveWeights`, because `receiveTarrowData` brings the same data. */
  receiveSteps: payload<unknown>(),
  receiveStepsRange: payload<unknown>(),
  receiveHeartrates: payload<unknown>(),
  receiveHeartratesRange: payload<unknown>(),
  receiveComputerActivity: payload<unknown>(),
  receiveComputerActivityRange: payload<unknown>(),
  receiveVisits: payload<unknown>(),
  receiveWeights: payload<unknown>(),

  receiveUnshared: payload<Unshared>(),
  /** Ids of records that were deleted on another device. */
  receiveRemoteDeletions: payload<readonly string[]>(),
  receiveUserLogout: payload(),
  receiveError: payload<unknown>(),
});
