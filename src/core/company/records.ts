import type { DateTime } from '@/core/time';
import type { User } from '@/core/user/records';

export interface CompanyRecord {
  id?: string;
  name?: string;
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

export interface MemberSteps {
  /** Of the member. */
  id?: string;
  steps?: { date?: string; steps?: number; service?: string; endTime?: DateTime }[];
}

export interface CompanyWorkout {
  id?: string;
  userId?: string;
  startTime?: DateTime;
  endTime?: DateTime;
  workoutType?: string;
  meters?: number;
  duplicate?: boolean;
}

export interface MemberWorkouts {
  userId?: string;
  workouts?: CompanyWorkout[];
}

export interface CompanyStat {
  id?: string;
  userId?: string;
  createdTime?: DateTime;
  image?: { uri?: string };
  you?: boolean;
}
