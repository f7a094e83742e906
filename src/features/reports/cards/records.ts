import type { AlgoFeedItem } from '@/core/feed/records';
import type { Goal } from '@/core/goals/records';
import type { MoodScore } from '@/core/mood/records';
import type { Travel, Visit } from '@/core/places/records';
import type { FoodItem, Sport } from '@/core/tarrow/records';
import type { DateTime } from '@/core/time';
import type { Experiment, User } from '@/core/user/records';

export interface DayTodo {
  goal?: Goal;
  finished?: boolean;
  plaintext?: string;
  subtitle?: string;
}

/**
 * A day of an experiment or of an insight, which is a recommendation of the academy that the user follows for some days.
 * The day counts as done when it has logs.
 */
export interface ProgrammeDay {
  date?: DateTime;
  logs?: unknown[];
}

export interface CurrentInsight {
  title?: string;
  description?: string;
  recommendation?: string;
  chapter?: string;
  startTime?: DateTime;
  completionTimes?: unknown[];
}

export interface SleepScore {
  total?: number;
  label?: string;
  durationScore?: number;
  rhrScore?: number;
  rhrValue?: number;
  hrvScore?: number;
  hrvMaxScore?: number;
  hrvMaxValue?: number;
  interruptions?: number;
  sleep?: { overlaps?: boolean };
}

export interface FeaturedMeditation {
  meditationId?: string;
  title?: string;
  subtitle?: string;
  description?: string;
  difficulty?: string;
  /** Seconds. */
  duration?: number;
  url?: string;
  image?: string;
  /** Today's session. Missing until the user has done it. */
  item?: { endTime?: DateTime };
}

export interface MeditationSession {
  id?: string;
  /**
   * The app from which the session was imported. If `service` is "x", the session took place in this app, and `source`
   * names the recording that was played.
   */
  source?: string;
  service?: string;
  startTime?: DateTime;
}

export interface FeedLeaderboardEntry {
  id?: string;
  person?: User;
  steps?: { steps?: number };
  dayCount?: number;
  self?: boolean;
}

export interface AppTime {
  activity?: string;
  seconds?: number;
}

export interface ComputerDay {
  productive?: number;
  unproductive?: number;
  topPositive?: AppTime[];
  topNegative?: AppTime[];
}

export interface SocialCard {
  id?: string;
  image?: { id?: string; uri?: string };
  self?: boolean;
  photoUrl?: string;
  likes?: number;
  liked?: boolean;
}

export interface LatestWeight {
  weightString?: string;
  latest?: { time?: DateTime };
  /** The change in pounds over the period that `title` names. */
  weightDelta?: { value?: number; title?: string };
  bodyfatDelta?: { value?: number };
}

export interface FastingPeriod {
  finished?: boolean;
  latestFood?: FoodItem;
  foodBefore?: FoodItem;
  fastBreaker?: FoodItem;
}

export type Workout = Partial<Omit<Sport, 'type'>> & { type?: string };

export interface TrainingDay {
  date?: DateTime;
  key?: string;
  logs?: Workout[];
}

type Meal = { items?: FoodItem[] };
type Article = { data?: { url?: string; photo?: string; chapter?: string } };

/** The fields of each kind of card, besides those that all cards have. Any of them may be missing. */
export interface CardContents {
  archives: object;
  breakfast: Meal;
  casestudy: Article;
  changelog: Article;
  computer: { data?: { computer?: ComputerDay } };
  daily_meditation: { data?: FeaturedMeditation };
  dinner: Meal;
  eating_window: { data?: Meal };
  experiment: { data?: { experiment?: Experiment; inProgress?: boolean; days?: ProgrammeDay[] } };
  fasting_card: { data?: FastingPeriod };
  guide: Article;
  health_score: object;
  hscore_diff: { category?: string; data?: { points?: { value?: number }[]; delta?: number } };
  insight: { data?: { insight?: CurrentInsight; empty?: boolean; days?: ProgrammeDay[] } };
  instagram: object;
  latest_weight: { data?: LatestWeight };
  leaderboard_friends: { data?: FeedLeaderboardEntry[] };
  lunch: Meal;
  meditation: { data?: { meditation?: MeditationSession; duration?: number } };
  monthly_report: object;
  mood_score: { data?: { mood?: Partial<MoodScore> } };
  places_timeline: { data?: Visit[]; travels?: Travel[] };
  readiness: { data?: { readiness?: number } };
  sleep: { sleep?: { duration?: number }; score?: SleepScore };
  sms: object;
  social_card: { data?: SocialCard };
  timestamp: object;
  todo_day: { todos?: DayTodo[]; daysSince?: number };
  todo_day_empty: object;
  tour: object;
  twitter: object;
  weekly_goal: { goal?: Goal };
  weekly_report: object;
  weight_missing: object;
  workout: { data?: Workout };
  workout_program: { data?: { program?: string; lastProgramWorkout?: Workout; days?: TrainingDay[] } };
}

export type CardKind = keyof CardContents;
export type CardOf<K extends CardKind> = AlgoFeedItem & CardContents[K];

export const isCardOfKind = <K extends CardKind>(card: AlgoFeedItem, slug: K): card is CardOf<K> => card.slug === slug;

/** The entries of a list in a response. The list may be missing, and so may any entry. */
export const withoutMissing = <T>(list: readonly T[] | null | undefined): T[] =>
  Array.isArray(list) ? list.filter(Boolean) : [];
