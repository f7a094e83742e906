import type { DateTime } from '@/core/time';
import type { User } from '@/core/user/records';

export interface CompanyRecord {
  id?: string;
  name?: string;
  /** The invitation to the company is the website's page "co/<slug>/". */
  slug?: string;
  ownerId?: string;
  memberCount?: number;
  headCount?: number;
}

export interface CompanyJoinRequest {
  id?: string;
  invitee?: User;
  /** Set by the app. Missing while the request is open. */
  status?: 'accepted' | 'rejected';
}

/** The steps of one member, in the format of the back end's response. */
export interface MemberSteps {
  /** The id of the member. */
  id?: string;
  steps?: { date?: string; steps?: number; service?: string; endTime?: DateTime }[];
}

/** The steps of one member on one day. */
export interface CompanyDaySteps {
  count: number;
  /** In the format "2026-12-29". */
  date?: string;
  service?: string;
  latestTime?: DateTime;
  userId?: string;
}

export interface CompanyLeaderboardRow {
  person: User;
  steps: CompanyDaySteps;
}

/** The highest count of one member on one day. */
export interface StepsMvp extends CompanyDaySteps {
  person?: User;
}

export interface CompanyWorkout {
  id?: string;
  userId?: string;
  startTime?: DateTime;
  endTime?: DateTime;
  workoutType?: string;
  meters?: number;
  /** Set by the app: the workout overlaps with another one. */
  duplicate?: boolean;
}

export interface MemberWorkouts {
  userId?: string;
  workouts?: CompanyWorkout[];
}

/** The member with the most workouts. */
export interface WorkoutsMvp {
  workouts: CompanyWorkout[];
  userId?: string;
  person?: User;
}

/** A report that a member has shared. */
export interface CompanyStat {
  id?: string;
  userId?: string;
  createdTime?: DateTime;
  image?: { uri?: string };
  you?: boolean;
}
