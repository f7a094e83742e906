import type { DateTime } from '@/core/time';
import type { PictureName } from '@/pictures';

/**
 * A named value that the back end stores for a user, such as a setting. If there are several records of a slug, the newest
 * one counts.
 */
export interface Attribute {
  slug?: string;
  title?: string;
  /** Times are Unix seconds as text. */
  value?: string;
  createdTime?: DateTime;
  userId?: string;
}

export interface AttributesPayload {
  userId?: string;
  attributes?: Attribute[];
  /** Whether these attributes were just written. If not, they are the user's complete list. */
  written?: boolean;
}

export interface ExperimentsPayload {
  userId?: string;
  experiments: Experiment[];
  /**
   * If given, `experiments` is the complete list of these days. The store then removes an experiment that is missing in the
   * list, because it was cancelled on another device.
   */
  days?: readonly [from: string, to: string];
}

/** What an experiment should improve, such as sleep or focus. */
export interface Benefit {
  id?: string;
  slug?: string;
  description?: string;
  metrics?: string;
}

export interface Habit {
  id?: string;
  benefitId?: string;
  title?: string;
  /** An emoji. */
  icon?: string;
  description?: string;
  /** One instruction per line. */
  instructions?: string;
  frequency?: string;
  /** Seconds. */
  duration?: string | number;
  /** The address of a web page about the science behind the habit. */
  resourceLinks?: string;
}

/** A user's review of a habit after an experiment. The ratings are 1 to 5 stars. */
export interface HabitReview {
  id?: string;
  rating?: number;
  ease?: number;
  effect?: number;
  description?: string;
}

export interface ExperimentLogEntry {
  id?: string;
  time?: DateTime;
  activity?: string;
  duration?: number;
  amount?: number;
  difficulty?: number;
  intensity?: number;
}

export interface ExperimentNote {
  id?: string;
  time?: DateTime;
  text?: string;
}

/** One person's trial of a habit. */
export interface Experiment {
  id?: string;
  userId?: string;
  habitId?: string;
  habit?: Habit;
  startTime?: DateTime;
  endTime?: DateTime;
  intention?: string;
  iteration?: number;
  success?: boolean | number | null;
  logEntries?: ExperimentLogEntry[];
  notes?: ExperimentNote[];
  review?: HabitReview[];
  startValues?: Record<string, number>;
  endValues?: Record<string, number>;
  deltaValues?: Record<string, number>;
}

export interface ChapterGuide {
  title?: string;
  url?: string;
  image?: string;
}

export interface ChapterInsight {
  /** From 1. */
  number?: number;
  title?: string;
  description?: string;
  recommendation?: string;
  tip?: string;
  daysToFinish?: number;
  optional?: boolean;
  final?: boolean;
  locked?: boolean;
  chapter?: string;
  /** Added by `getChapterInsight`. */
  chapterInfo?: AcademyChapter;
}

export interface AcademyChapter {
  slug?: string;
  title?: string;
  longTitle?: string;
  subtitle?: string;
  intro?: string;
  color?: string;
  /** An emoji. */
  icon?: string;
  guides?: ChapterGuide[];
  insights?: ChapterInsight[];
  /** Added by `getAcademy`. */
  iconImage?: PictureName;
  iconImageGrey?: PictureName;
}

export interface ChapterStatus {
  current: boolean;
  /** Unix seconds as text. */
  finished?: string;
  finishedTime: DateTime | false;
  unlocked: boolean;
}

/** One step of the coaching roadmap. */
export interface RoadmapEntry {
  n: number;
  attribute: Attribute;
  rawTitle: string;
  section: string;
  title: string;
  finished: boolean;
  description?: string;
  current: boolean;
  icon?: string;
  academyChapter: AcademyChapter | false;
}

export interface Roadmap {
  chapters: RoadmapEntry[];
  current: Partial<RoadmapEntry>;
  /** `NaN` while no chapter is set. */
  currentChapterNumber: number;
}
