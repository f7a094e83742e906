import type { FoodQualityAnalysis } from '@/core/food/records';
import type { DailyTodos } from '@/core/goals/records';
import type { XFeedItem } from '@/core/insights/records';
import type { MoodScore } from '@/core/mood/records';
import type { Song } from '@/core/music/records';
import type { Visit } from '@/core/places/records';
import type { MapTravel, MarkerAppearance, Place, VisitOrTravel } from '@/core/places/summaries';
import type { Night, SleepItem, SleepPrediction } from '@/core/sleep/records';
import type { StepChunk } from '@/core/steps/records';
import type { DaySteps } from '@/core/tarrow/DayBucket';
import type { HrvSample, Photo, RestingHeartrate, Sport, Weight } from '@/core/tarrow/records';
import type {
  ComputerDay,
  DayBloodsugar,
  DayFood,
  DayHeartrates,
  DayKetones,
  DayMindfulness,
  DayWeather,
} from '@/core/tarrow/summaries';
import type { Attribute, User } from '@/core/user/records';

export type MapPlace = Place & MarkerAppearance;

/** What `TarrowStore` knows about a day: measurements of the body, movement, food and the weather. */
export interface DayMainState {
  /** "Today", or the date. */
  title: string;
  isToday: boolean;
  /** 0 today, 1 yesterday. A fraction if the day was given with a time, and negative for future days. */
  daysAgo: number;
  /** The response with the day's main data has arrived. */
  fetched: boolean;
  /** The data arrived after the day was over or, for today, they arrived today. So they don't lack an evening. */
  isComplete: boolean;
  computer: ComputerDay | null;
  heart: DayHeartrates;
  hrv: HrvSample[];
  restingHr: RestingHeartrate[];
  weight: Weight | null;
  bodyfat: Weight | null;
  meals: Partial<DayFood>;
  /** How many of breakfast, lunch and dinner have no food. 0 until the day is over. */
  mealsMissing: number;
  quality: FoodQualityAnalysis;
  photos: Photo[];
  steps: Partial<DaySteps>;
  stepChunks: StepChunk[];
  runs: Sport[];
  bikes: Sport[];
  gyms: Sport[];
  /** Metres. */
  runDistance: number;
  bikeDistance: number;
  workoutsCount: number;
  mindfulness: Partial<DayMindfulness>;
  bloodsugar: Partial<DayBloodsugar>;
  ketones: Partial<DayKetones>;
  weather: Partial<DayWeather>;
}

export interface DayPlacesState {
  /** Visits that last past midnight are clipped to this day. Sorted by their end, the earliest first. */
  visits: Visit[];
  /** The most visited first. */
  places: MapPlace[];
  travels: MapTravel[];
  /** Visits and travels by their start, the earliest first. */
  mergedActivity: VisitOrTravel[];
  /** Visits without a name. */
  unidentifiedCount: number;
}

export interface DaySleepState {
  sleep: Night | undefined;
  sleepFetched: boolean;
  /** The parts of this day's night, then those of the previous day's. */
  sleepForGraph: SleepItem[];
  /** A night that the back end has predicted. */
  sleepAi: SleepPrediction | undefined;
}

export interface DayMoodState {
  /** Oldest first. */
  moods: MoodScore[];
}

export interface DayGoalState {
  goalTodos: Partial<DailyTodos>;
}

export interface DayMusicState {
  songs: Song[];
  /** Only the first song of each artist. `albumArt` has only the first song of each album cover. */
  artists: Song[];
  albumArt: Song[];
}

export type HabitKind = 'habit1' | 'habit2' | 'habit3' | 'habit4';

/** The owner of the day, and the signed-in user who looks at it. */
export interface DayUserState {
  /** The day's owner. */
  viewer: User | null;
  /** The signed-in user. */
  originalViewer: User | null;
  self: boolean;
  attributes: Record<string, Attribute>;
  foodTrackingStrategy: string;
  /** "Training wheels": labels and explanations for new users. */
  tw: boolean;
  /** Oldest first. */
  journalItems: XFeedItem[];
  /** The latest of each kind. */
  habitLogs: Partial<Record<HabitKind, XFeedItem>>;
  /** The signed-in user is a nutritionist. */
  isNutritionist: boolean;
  coach: boolean;
  /** Places are tracked for the day's owner. */
  hasPlaces: boolean;
}

export type DayState = DayMainState &
  DayPlacesState &
  DaySleepState &
  DayMoodState &
  DayGoalState &
  DayMusicState &
  DayUserState;

/**
 * The data of a day for the components that show one, such as `DayCards` and `HelixDay`. All fields are optional, because
 * not every screen has all of them.
 */
export type DayData = Partial<
  Omit<
    DayMainState & DayPlacesState & DaySleepState & DayMoodState & DayGoalState & DayMusicState,
    'title' | 'isToday' | 'daysAgo' | 'fetched' | 'mealsMissing' | 'quality' | 'sleepFetched' | 'unidentifiedCount'
  >
>;
