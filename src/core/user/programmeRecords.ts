import type { DateTime } from '@/core/time';
import type { PictureName } from '@/pictures';

/** A fact about a user, stored by the back end. The newest record of a slug counts. */
export interface Attribute {
  slug?: string;
  title?: string;
  /** Times are Unix seconds as text. */
  value?: string;
  createdTime?: DateTime;
  userId?: string;
}

export interface ReceivedAttributes {
  userId?: string;
  attributes?: Attribute[];
  /** The attributes were just written, and are not the user's complete list. */
  written?: boolean;
}

export interface ReceivedExperiments {
  userId?: string;
  experiments: Experiment[];
  /** The first and the last day of the request, if `experiments` are all of those days. */
  days?: readonly [from: string, to: string];
}

/** A goal of the labs. */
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
  /** Lines of text. */
  instructions?: string;
  frequency?: string;
  /** Seconds. */
  duration?: string | number;
  /** The address of a page on the science behind it. */
  resourceLinks?: string;
}

/** Stars from 1 to 5, given at the end of an experiment. */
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
  /** Not a number while no chapter is set. */
  currentChapterNumber: number;
}
