import { CompanyActionCreators } from '@/core/company/CompanyActionCreators';
import { CompanyHelpers } from '@/core/company/CompanyHelpers';
import { CompanyStore } from '@/core/company/CompanyStore';
import type { CompanyLeaderboardRow } from '@/core/company/records';
import { TextUtils } from '@/core/text/TextUtils';
import { now } from '@/core/time';
import type { User } from '@/core/user/records';
import { UserStore } from '@/core/user/UserStore';

export const COMPANY_STORES = [CompanyStore, UserStore];

/** Members are asked to invite others until this share of the company's `headCount` has joined. */
const FULL_ENOUGH = 0.7;

export function buildCompanyState() {
  const viewer: User = UserStore.getViewer() ?? {};
  const company = CompanyStore.getCompany();
  const isOwner = CompanyHelpers.isOwner(company, viewer);
  return {
    viewer,
    company,
    isOwner,
    invites: isOwner || (company?.memberCount ?? 0) / (company?.headCount || 1) < FULL_ENOUGH,
    requests: isOwner ? CompanyStore.getRequests().slice(0, 15) : [],
    members: CompanyStore.getMembers(),
    leaderboardToday: CompanyStore.getLeaderboard(now().dayKey()),
    leaderboardYesterday: CompanyStore.getLeaderboard(now().subtract(1, 'day').dayKey()),
    workouts: CompanyStore.getWorkouts(),
    stats: CompanyStore.getStats().slice(0, 12),
    stepsMvp: CompanyStore.getStepsMvp(),
    workoutsMvp: CompanyStore.getWorkoutsMvp(),
  };
}
export type CompanyScreenState = ReturnType<typeof buildCompanyState>;

export function loadContent(companyId: string, { withRequests = false }): void {
  const daysAgo = (days: number) => now().subtract(days, 'days').dayKey();
  // The week begins on Sunday. On that day it has nothing to show yet, so the previous week is fetched.
  const yesterday = now().subtract(24, 'hours');
  const sunday = yesterday.subtract(yesterday.day(), 'days');
  CompanyActionCreators.fetchMembers(companyId);
  if (withRequests) CompanyActionCreators.fetchRequests();
  CompanyActionCreators.fetchStepsByDays(companyId, daysAgo(2), daysAgo(0));
  CompanyActionCreators.fetchWorkoutsByDays(companyId, sunday.dayKey(), sunday.add(6, 'days').dayKey());
  CompanyActionCreators.fetchStatsByDays(companyId, daysAgo(14), daysAgo(0));
}

/**
 * Returns where the steps come from. If the `viewer` is in another time zone, returns by how many hours the person is ahead
 * or behind instead.
 */
export function stepsNote({ person, steps }: CompanyLeaderboardRow, viewer?: User): string | undefined {
  const zoneOf = (user?: User) => Number.parseFloat(String(user?.timezone));
  const ahead = zoneOf(person) - zoneOf(viewer);
  const hours = Math.abs(ahead);
  if (hours) return `${hours} ${hours === 1 ? 'hour' : 'hours'} ${ahead > 0 ? 'ahead' : 'behind'}`;
  return steps.service ? `from ${TextUtils.titleCase(steps.service)}` : undefined;
}
