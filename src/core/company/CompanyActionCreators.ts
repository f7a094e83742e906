import { ApiClient, path, post } from '@/core/api';
import type { User } from '@/core/user/records';
import { UserActions } from '@/core/user/UserActions';
import { CompanyActions } from './CompanyActions';
import type { CompanyJoinRequest, CompanyRecord, CompanyStat, MemberSteps, MemberWorkouts } from './records';

function run(work: () => Promise<void>): void {
  work().catch(CompanyActions.receiveError);
}

const readDays = <T>(companyId: string, from: string, to: string, kind: string, cacheSeconds = 600) =>
  ApiClient.getJson<T>(path`company/${companyId}/days/${from}/${to}/${kind}/`, null, cacheSeconds);

/** Requests about the viewer's company. Days are given by their keys. */
export const CompanyActionCreators = {
  fetchCompany(force = false): void {
    run(async () => {
      const { companies } = await ApiClient.getJson<{ companies: CompanyRecord[] }>(
        'company/get/',
        null,
        28_800,
        force,
      );
      CompanyActions.receiveViewerCompany(companies);
      CompanyActions.receiveViewerCompanyFetched();
    });
  },
  fetchMembers(companyId: string): void {
    run(async () => {
      const answer = await ApiClient.getJson<{ members: User[] }>(
        path`company/roster/${companyId}/`,
        { annotated: false },
        3600,
      );
      CompanyActions.receiveCompanyMembers(answer);
      if (answer.members) UserActions.receiveCompanyMembers(answer.members);
    });
  },

  /** Who wants to join: for the owner alone. */
  fetchRequests(): void {
    run(async () =>
      CompanyActions.receiveCompanyRequests(
        await ApiClient.getJson<{ invites: CompanyJoinRequest[] }>('company/user/request/list/'),
      ),
    );
  },
  acceptRequest(id: string): void {
    run(async () => {
      await post('company/request/accept', { id });
      CompanyActions.receiveAcceptedRequest(id);
    });
  },
  rejectRequest(id: string): void {
    run(async () => {
      await post('company/request/reject', { id });
      CompanyActions.receiveRejectedRequest(id);
    });
  },

  fetchStepsByDays(companyId: string, from: string, to: string): void {
    run(async () => {
      const { steps } = await readDays<{ steps: MemberSteps[] }>(companyId, from, to, 'steps');
      CompanyActions.receiveCompanySteps({ steps });
    });
  },
  fetchStatsByDays(companyId: string, from: string, to: string): void {
    run(async () => {
      const { stats } = await readDays<{ stats: CompanyStat[] }>(companyId, from, to, 'stats');
      CompanyActions.receiveCompanyStats({ stats });
    });
  },
  fetchWorkoutsByDays(companyId: string, from: string, to: string): void {
    run(async () => {
      const { members } = await readDays<{ members: MemberWorkouts[] }>(companyId, from, to, 'workouts');
      CompanyActions.receiveCompanyWorkoutMembers({ members });
    });
  },
  fetchComputerByDays(companyId: string, from: string, to: string): void {
    run(async () => {
      const { computer } = await readDays<{ computer: unknown }>(companyId, from, to, 'computer', 1200);
      CompanyActions.receiveCompanyComputer({ computer });
    });
  },
};
