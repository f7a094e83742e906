import type { DateTime } from '@/core/time';

export * from './programmeRecords';

/** The unit systems that users can choose from. The back end uses this list, too. */
export const UNITS = ['imperial', 'metric', 'canada', 'british'] as const;
export type Units = (typeof UNITS)[number];

export interface DisplayPreferences {
  /** Imperial when absent. */
  units?: Units;
  hideWeight?: boolean;
  hideAge?: boolean;
}

/** The user's privacy and notification switches. */
export interface VaultConfiguration {
  hideVisit?: boolean;
  hideWeight?: boolean;
  hideAge?: boolean;
  hideComputer?: boolean;
  stopDailyNotification?: boolean;
  stopWeeklyNotification?: boolean;
  stopMonthlyNotification?: boolean;
  stopPlacesNotification?: boolean;
  stopGoalNotification?: boolean;
  stopStepsGoalNotification?: boolean;
  stopInsightNotification?: boolean;
  workoutNotification?: boolean;
  socialNotification?: boolean;
  walksAsWorkouts?: boolean;
}

export interface User {
  id?: string;
  username?: string;
  name?: string;
  firstName?: string;
  lastName?: string;
  email?: string;
  /** The e-mail address is confirmed. */
  verified?: boolean;
  /** The account receives e-mails. */
  sendEmail?: boolean;
  photoUrl?: string;
  cover?: { source?: string };
  /** Whole hours east of UTC; a text or a number, so compare `Number(timezone)`. */
  timezone?: string | number;
  /** Roles and programme flags. Read them with `UserHelpers`. */
  tags?: string[];
  displayPreferences?: DisplayPreferences;
  vaultConfiguration?: VaultConfiguration;
  /** The service whose step counts are used. */
  stepsService?: string;
  visibility?: string;
  /** A local calendar date. */
  birthday?: DateTime;
  ageYear?: number;
  ageRemainder?: number;
  gender?: string;
  createdTime?: DateTime;
  facebookId?: string | null;
  theme?: { slug?: string };
  beta?: boolean;

  /** `UserStore` adds this field and the next two to the viewer's record when it receives the record. */
  lastReceived?: DateTime;
  /** With a fraction. */
  daysSinceSignup?: number;
  blurredBackground?: string;
  /** Only in records that were made from a row of a leaderboard: whether it was the public one. */
  fromPublicLeaderboard?: boolean;
}

/** The signed-in user. */
export interface Viewer extends User {
  id: string;
}

export interface UserStepEntry {
  /** The calendar date in the time zone of the user whose steps these are, not of the device. */
  date?: string;
  steps?: number;
  service?: string;
  startTime?: DateTime;
  endTime?: DateTime;
}

/** A row of the friends' or the public leaderboard, as received. */
export interface StepLeaderboardRow {
  id?: string;
  username?: string;
  name?: string;
  gender?: string;
  birthday?: DateTime;
  photoUrl?: string;
  steps?: UserStepEntry[];
}

/**
 * What the store knows about a user. For friends, rows of leaderboards, and users who were fetched by id or username,
 * `user` contains the user's record. For team members, colleagues and suggestions, this object itself is the record, and
 * `user` is missing.
 */
export interface StoredUser extends User {
  user?: User;
  steps?: UserStepEntry[];
  friend?: boolean;
  public?: boolean;
  rebuilt?: boolean;
  you?: boolean;
  group?: boolean;
  company?: boolean;
}

export interface LeaderboardEntry {
  person?: User;
  steps?: number;
  service?: string;
  endTime?: DateTime;
  average?: number;
  dayCount?: number;
  self?: boolean;
  you?: boolean;
}

/**
 * Whether the viewer has a certain relation to the user of this id. The action with this payload says which relation: for
 * example, `receiveFriendStatus` is about friendship.
 */
export interface RelationStatus {
  id: string;
  status: boolean;
}

export interface FriendRequest {
  id?: string;
  name?: string;
  photoUrl?: string;
}

/** A Facebook friend who uses the app too. */
export interface FacebookFriendEntry {
  id?: string;
  user?: User;
  accounts?: unknown[];
  requested?: boolean;
}

export interface PendingChallenge {
  id?: string;
  challengerId?: string;
  challengeeId?: string;
  /**
   * Responses lack this field and the next two. `UserStore.getChallenges` adds them. `getSentChallenges` adds only `from`
   * and `to`.
   */
  status?: 'accepted' | 'rejected';
  from?: StoredUser;
  to?: StoredUser;
}

export interface CompetitionDay {
  /** A day key. */
  day?: string;
  label?: string;
  points?: number | string;
  steps?: number;
  /** Seconds. */
  duration?: number;
}

/** One player's results in one category, such as steps. */
export interface CompetitionSide {
  score?: number;
  average?: number;
  days?: CompetitionDay[];
  consistencyBonus?: number;
  improvementBonus?: number;
  trackingBonus?: number;
  heartBonus?: number;
}

export interface CompetitionField {
  field?: 'steps' | 'sleep' | 'workouts' | 'meditation';
  a?: CompetitionSide;
  b?: CompetitionSide;
}

export interface Competition {
  id?: string;
  userIdOne?: string;
  userIdTwo?: string;
  startTime?: DateTime;
  endTime?: DateTime;
  scoreOne?: number;
  scoreTwo?: number;
  winner?: string;
  /** Only in the response for a single competition: the results by category, and both totals. */
  fields?: CompetitionField[];
  scoreA?: number;
  scoreB?: number;
  loadedAt?: DateTime;
  /** Added by the getters: whole seconds to the end, negative once over. */
  remaining?: number;
  otherPerson?: StoredUser;
}

export interface DnaMarker {
  id?: string;
  chromosome?: string | number;
  genotype?: string;
  trait?: string;
  message?: string;
}

export interface DnaSection {
  id: number;
  title: number;
  data: DnaMarker[];
}

export interface ReferralEntry {
  id?: string;
  user?: User;
}

export interface ReferralRedemption {
  id?: string;
  itemName?: string;
  pointCost?: number;
}

/** The website's notice that the back end is under maintenance, or this app too old. */
export interface MaintenanceNotice {
  status?: string | boolean;
  incident?: string;
  iosMinBuildAllowed?: number;
  iosLatestBuildNotes?: string;
}
