import type { FoodItem, MindfulnessEntry, Sport } from '@/core/tarrow/records';
import type { DateTime } from '@/core/time';
import type { Attribute } from '@/core/user/records';

export interface HealthScoreRecord {
  id?: string;
  userId?: string;
  /** 0 to 100. */
  totalScore?: number;
  createdTime?: DateTime;
  /**
   * The score of each factor, from 0 to 100. Only `sleepSeconds`, `rhrBpm`, `hrvMs`, `bodyfatPercent` and `pounds` contain
   * the measured value instead.
   */
  scoreBreakdown?: Record<string, number | undefined>;
}

export interface HealthScoreFactor {
  type?: string;
  message?: string;
  score?: number;
  icon?: string;
}

/** Each 0 to 100. */
export interface HealthScoreGrades {
  steps?: number;
  sleep?: number;
  mind?: number;
  workouts?: number;
  food?: number;
}

export interface HealthScoreAnalysis {
  /** 0 to 100. */
  accuracy?: number;
  accuracyReasons?: { type?: string; text?: string }[];
  grades?: HealthScoreGrades;
  good?: HealthScoreFactor[];
  ok?: HealthScoreFactor[];
  bad?: HealthScoreFactor[];
  missing?: HealthScoreFactor[];
}

export interface ScoreDiff {
  category?: string;
  delta?: number;
}

export interface HealthScoreDelta {
  delta: number;
  message: string;
  reason?: string;
  diffs: ScoreDiff[];
}

export interface HealthScoreAlert {
  /** "ok" means that there is no alert. */
  status?: string;
  type?: string;
  title?: string;
  details?: string;
  recommendation?: string;
}

export interface InsightQuestion {
  id?: string;
  question?: string;
  answer?: string;
  trainerId?: string;
}

/** Written by a coach. */
export interface Insight {
  id?: string;
  title?: string;
  description?: string;
  recommendation?: string;
  recommendationText?: string;
  category?: string;
  slug?: string;
  insightType?: string;
  /** Higher is more urgent. */
  severityScore?: number;
  createdTime?: DateTime;
  /** The insight is hidden until this time. */
  publishTime?: DateTime;
  readTime?: DateTime;
  /** 1 to 5; below 0 while it is not rated. */
  rating?: number;
  creatorUserId?: string;
  /** A later comment by the coach, such as praise for following the recommendation. */
  feedback?: string;
  /** The recommendation was followed. */
  completed?: boolean;
  questions?: InsightQuestion[];
  /** Added by the store: */
  opened?: boolean;
  subcategory?: string;
}

/** An item of a coach chat. */
export interface XFeedItem {
  id?: string;
  authorId?: string;
  /** "image", "journal" … */
  type?: string;
  message?: string;
  /** The item to which this one replies. */
  subjectId?: string;
  createdTime?: DateTime;
  videoLink?: string;
  data?: ChatAttachments;
}

/** What a chat item shows besides its message. */
export interface ChatAttachments {
  /** The day key of a meal. */
  date?: string;
  foodItems?: FoodItem[];
  run?: Sport;
  bike?: Sport;
  workout?: Sport;
  insight?: { id?: string };
  /** Each 0 to 100. */
  mood?: { total?: number; happiness?: number; energy?: number; social?: number; wellness?: number };
  meditation?: MindfulnessEntry;
  attribute?: Attribute;
}

/** A client of a coach, or a user whose photos are analyzed by the nutrition team. */
export interface CoachClient {
  id?: string;
  name?: string;
  firstName?: string;
  photoUrl?: string;
  staff?: boolean;
  coach?: boolean;
  idle?: boolean;
  /** How many messages the coach has not read, and how many the client has not read. */
  coachUnread?: number;
  xUnread?: number;
  /** Unix seconds. */
  xLastopen?: string | number;
  /** The number of photos that still have to be analyzed. */
  missing?: number;
  /** The number of photos that have been analyzed. */
  tagged?: number;
  /** Seconds since the upload of the photo that is to be analyzed. */
  timesince?: number;
  /** How many seconds the analysis of one photo took on average. */
  averageDuration?: number;
  analyzers?: { analystId?: string; count?: number }[];
}
