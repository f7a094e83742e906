import type { DateTime } from '@/core/time';
import type { User } from '@/core/user/records';

export interface CompanyRecord {
  id?: string;
  name?: string;
  /** The invitation is the website's page "co/<slug>/". */
  slug?: string;
  ownerId?: string;
  memberCount?: number;
  headCount?: number;
}

export interface CompanyJoinRequest {
  id?: string;
  invitee?: User;
  /** Set on the phone; absent while the request is open. */
  status?: 'accepted' | 'rejected';
}

/** As the back end sends them. */
export interface MemberSteps {
  /** Of the member. */
  id?: string;
  steps?: { date?: string; steps?: number; service?: string; endTime?: DateTime }[];
}

/** What one member walked on one day. */
export interface CompanyDaySteps {
  count: number;
  /** A day key. */
  date?: string;
  service?: string;
  latestTime?: DateTime;
  userId?: string;
}

export interface CompanyLeaderboardRow {
  person: User;
  steps: CompanyDaySteps;
}

/** The day with the most steps of all. */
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
  /** Set on the phone: another workout covers the same time. */
  duplicate?: boolean;
}

export interface MemberWorkouts {
  userId?: string;
  workouts?: CompanyWorkout[];
}

/** Whoever worked out most often. */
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
