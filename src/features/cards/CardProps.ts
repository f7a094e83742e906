import type { ConnectedAccounts } from '@/core/accounts/records';
import type { Goal } from '@/core/goals/records';
import type { MoodScore } from '@/core/mood/records';
import type { PassportCity, Visit } from '@/core/places/records';
import type { Place, PlaceCategoryGroup } from '@/core/places/summaries';
import type { Night, SleepItem, SleepOfDays } from '@/core/sleep/records';
import type { PickedImage, StatPhoto } from '@/core/stats/records';
import type { StepChunk } from '@/core/steps/records';
import type { DaySteps } from '@/core/tarrow/DayBucket';
import type {
  HeartrateSample,
  HeartrateZones,
  HrvSample,
  Photo,
  Sport,
  SportLocation,
  WeatherReading,
  Weight,
} from '@/core/tarrow/records';
import type {
  BodyfatsInfo,
  ComputerDay,
  ComputerTotals,
  DayBloodPressure,
  DayBloodsugar,
  DayHeartrates,
  DayMindfulness,
  DayWater,
  MindfulnessOfDays,
  StepTotals,
  WeightsInfo,
} from '@/core/tarrow/summaries';
import type { DayRangeEntry } from '@/core/text/TextUtils';
import type { DateTime } from '@/core/time';
import type { LeaderboardEntry, User } from '@/core/user/records';
import type { ActivityTotals, SportName } from '@/shared/activities';
import type { RequestState } from '@/shared/hooks/useRequest';
import type { LayoutKey } from './layoutKeys';

export type Period = 'day' | 'week' | 'month' | 'year' | 'event';
export type Section = 'overview' | 'brain' | 'heart' | 'core' | 'fitness' | 'places' | 'sport';

/** Values by date, such as "2026-03-04". */
export type ByDay<Value> = Readonly<Record<string, Value | null | undefined>>;

/** What is known of a day or a range, as the stores' getters return it. Any field may be missing or empty. */
export interface CardData {
  computer?: Partial<ComputerDay & ComputerTotals> | null;
  /** A day's night, or the nights of a range. */
  sleep?: (Omit<Night, 'missing'> & Pick<SleepItem, 'sleepType'> & Partial<Omit<SleepOfDays, 'missing'>>) | null;
  mindfulness?: Partial<DayMindfulness & MindfulnessOfDays>;
  heart?: Partial<Record<'latest' | 'min' | 'max', HeartrateSample | null>>;
  hrv?: readonly HrvSample[];
  bloodpressures?: Partial<DayBloodPressure> | null;
  steps?: Partial<DaySteps & StepTotals>;
  stepChunks?: StepChunk[] | Record<string, StepChunk[]>;
  runs?: readonly Sport[];
  bikes?: readonly Sport[];
  gyms?: readonly Sport[];
  latestRuns?: readonly Sport[];
  latestBikes?: readonly Sport[];
  latestGyms?: readonly Sport[];
  leaderboard?: readonly LeaderboardEntry[];
  leaderboardLoaded?: boolean;
  /** Set if the friends could not be loaded. */
  leaderboardFailure?: RequestState;
  weights?: readonly Weight[];
  bodyfats?: readonly Weight[];
  water?: Partial<DayWater> | null;
  bloodsugar?: Partial<DayBloodsugar> | null;
  visits?: readonly Visit[];
  places?: readonly Place[];
  categories?: readonly PlaceCategoryGroup[];
  goals?: readonly Goal[];
  accounts?: ConnectedAccounts | null;

  // Only the cards of a week, a month or a year have the fields below.
  computerData?: ByDay<ComputerDay>;
  heartData?: ByDay<DayHeartrates>;
  stepsData?: ByDay<number>;
  visitsData?: ByDay<readonly Visit[]>;
  runsData?: ByDay<number>;
  bikesData?: ByDay<number>;
  gymsData?: ByDay<number>;
  runDetails?: ActivityTotals;
  bikeDetails?: ActivityTotals;
  weightsData?: Partial<WeightsInfo>;
  bodyfatsData?: Partial<BodyfatsInfo>;
  cities?: readonly { city?: string }[];
  passportCities?: readonly PassportCity[];
  moods?: readonly MoodScore[];
  photos?: readonly Photo[];
}

/** What is known of the one workout that a card of the section "sport" shows. */
export interface WorkoutData {
  item?: Partial<Sport>;
  sportType?: SportName;
  calories?: number;
  zones?: HeartrateZones;
  /** The title of the place, which the user can change. */
  city?: string;
  location?: Partial<SportLocation>;
  weather?: Partial<WeatherReading> | null;
}

/** The photo behind the photo layouts, and the handlers for adding one. */
export interface PhotoProps {
  image?: StatPhoto;
  uploadingPhoto?: boolean;
  /** The photo is uploaded, but the back end is still processing it. */
  justAddedPhoto?: boolean;
  justDeletedPhoto?: boolean;
  handleImageTap?: (photo: PickedImage) => void;
  /** Called if the app may not read the photo library. */
  handlePhotoPermissionMissing?: () => void;
}

export interface CardProps extends CardData, WorkoutData, PhotoProps {
  viewer: User;
  /** The owner of the workout, if it is another user's. */
  guest?: User;
  layout: LayoutKey;
  /** The selected workout's id, or "city-" and the selected city's name. */
  id?: string;
  /** "today", "yesterday", a date, or the name of a week. */
  title?: string;
  period: Period;
  section: Section;
  /** The day, the first day of a range, or the workout's start. */
  date: DateTime;
  end?: DateTime;
  days?: readonly DayRangeEntry[];
  /** For a month: the Monday of each of its weeks. */
  weeks?: readonly DayRangeEntry[];

  /** A snapshot of the card is being taken, so it shows no buttons. */
  sharing?: boolean;
  satellite?: boolean;
  /** The texts over a workout's photo are on the right. */
  rightSideMode?: boolean;

  onLayoutPress?: (layout: LayoutKey, id?: string) => void;
  onSportPress?: (sport: Partial<Sport>, type: SportName, from: string) => void;
  onSleepSave?: () => void;
}
