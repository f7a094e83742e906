import { Flux, payload } from '@/core/flux';
import type { User } from '@/core/user/records';
import type { CompanyJoinRequest, CompanyRecord, CompanyStat, MemberSteps, MemberWorkouts } from './records';

export const CompanyActions = Flux.createActions('CompanyActions', {
  receiveViewerCompany: payload<CompanyRecord[] | undefined>(),
  receiveViewerCompanyFetched: payload(),
  receiveCompanyMembers: payload<{ members?: User[] }>(),
  receiveCompanyLeaderboard: payload<unknown>(),
  receiveCompanySteps: payload<{ steps?: MemberSteps[] }>(),
  receiveCompanyStats: payload<{ stats?: CompanyStat[] }>(),
  receiveCompanyWorkoutMembers: payload<{ members?: MemberWorkouts[] }>(),
  receiveCompanyComputer: payload<{ computer?: unknown }>(),
  receiveCompanyRequests: payload<{ invites?: CompanyJoinRequest[] }>(),
  receiveAcceptedRequest: payload<string>(),
  receiveRejectedRequest: payload<string>(),
  receiveUserLogout: payload(),
  receiveError: payload<unknown>(),
});
