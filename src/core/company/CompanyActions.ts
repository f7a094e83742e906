/*
 * Declares the actions that carry answers about a company, with the type of each payload.
 * `CompanyActionCreators` dispatches them, and `CompanyStore` binds the whole set.
 */
import { declareAction, Flux } from '@/core/flux';
import type { User } from '@/core/user/records';
import type { CompanyJoinRequest, CompanyRecord, CompanyStat, MemberSteps, MemberWorkouts } from './records';

/**
 * Names matter: the store handles `receiveCompanySteps` in `onReceiveCompanySteps`, so both have
 * to be renamed together. Optional fields stand for answers that lack them, which the store
 * ignores.
 */
export const CompanyActions = Flux.createActions('CompanyActions', {
  receiveViewerCompany: declareAction<CompanyRecord[] | undefined>(),
  receiveViewerCompanyFetched: declareAction(),
  receiveCompanyMembers: declareAction<{ members?: User[] }>(),
  receiveCompanyLeaderboard: declareAction<unknown>(),
  receiveCompanySteps: declareAction<{ steps?: MemberSteps[] }>(),
  receiveCompanyStats: declareAction<{ stats?: CompanyStat[] }>(),
  receiveCompanyWorkoutMembers: declareAction<{ members?: MemberWorkouts[] }>(),
  receiveCompanyComputer: declareAction<{ computer?: unknown }>(),
  receiveCompanyRequests: declareAction<{ invites?: CompanyJoinRequest[] }>(),
  receiveAcceptedRequest: declareAction<string>(),
  receiveRejectedRequest: declareAction<string>(),
  receiveUserLogout: declareAction(),
  receiveError: declareAction<unknown>(),
});
