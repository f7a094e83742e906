import { Flux, payloadType } from '@/core/flux';
import type { User } from '@/core/user/records';
import type { CompanyJoinRequest, CompanyRecord, CompanyStat, MemberSteps, MemberWorkouts } from './records';

export const CompanyActions = Flux.createActions('CompanyActions', {
  receiveViewerCompany: payloadType<CompanyRecord[] | undefined>(),
  receiveViewerCompanyFetched: payloadType(),
  receiveCompanyMembers: payloadType<{ members?: User[] }>(),
  receiveCompanyLeaderboard: payloadType<unknown>(),
  receiveCompanySteps: payloadType<{ steps?: MemberSteps[] }>(),
  receiveCompanyStats: payloadType<{ stats?: CompanyStat[] }>(),
  receiveCompanyWorkoutMembers: payloadType<{ members?: MemberWorkouts[] }>(),
  receiveCompanyComputer: payloadType<{ computer?: unknown }>(),
  receiveCompanyRequests: payloadType<{ invites?: CompanyJoinRequest[] }>(),
  receiveAcceptedRequest: payloadType<string>(),
  receiveRejectedRequest: payloadType<string>(),
  receiveUserLogout: payloadType(),
  receiveError: payloadType<unknown>(),
});
