/*
 * Sends the requests about a company and passes each answer on as an action, which `CompanyStore`
 * then takes in. GET requests run through `read` and changes through `write`, and both helpers are
 * built with this feature's `receiveError`. An action follows its request, so a request that fails
 * leaves the store as it was. Members also go to `UserActions`, since other screens read people
 * from there.
 */
import { ApiClient, createRequestHelpers, type Outcome, path, post, updateStoresIfDeleted } from '@/core/api';
import type { User } from '@/core/user/records';
import { UserActions } from '@/core/user/UserActions';
import { CompanyActions } from './CompanyActions';
import type { CompanyJoinRequest, CompanyRecord, CompanyStat, MemberSteps, MemberWorkouts } from './records';

const { read, write } = createRequestHelpers(CompanyActions.receiveError);

/**
 * With company "c" and the days "a" and "b", the kind "steps" gives `company/c/days/a/b/steps/`.
 * The kind has to match the field that the caller takes from the answer. An empty id or day makes
 * the whole path empty.
 */
const readDays = <T>(companyId: string, from: string, to: string, kind: string, cacheSeconds = 600) =>
  ApiClient.getJson<T>(path`company/${companyId}/days/${from}/${to}/${kind}/`, null, cacheSeconds);

/** Requests about the viewer's company. Days are passed as day keys. */
export const CompanyActionCreators = {
  fetchCompany(force = false): Promise<boolean> {
    return read(
      ApiClient.getJson<{ companies: CompanyRecord[] }>('company/get/', null, 28_800, force),
      ({ companies }) => {
        // The companies go first, so that the record is already stored when the second action
        // tells that fetching is done. An empty list leaves the earlier company in place.
        CompanyActions.receiveViewerCompany(companies);
        CompanyActions.receiveViewerCompanyFetched();
      },
    );
  },
  fetchMembers(companyId: string): Promise<boolean> {
    return read(
      ApiClient.getJson<{ members: User[] }>(path`company/roster/${companyId}/`, { annotated: false }, 3600),
      (response) => {
        CompanyActions.receiveCompanyMembers(response);
        // The check is needed because an answer may lack `members`, which `CompanyStore` tolerates
        // by itself.
        if (response.members) UserActions.receiveCompanyMembers(response.members);
      },
    );
  },

  /** Fetches the requests of users who want to join. Only the company's owner gets any. */
  fetchRequests: (): Promise<boolean> =>
    read(
      ApiClient.getJson<{ invites: CompanyJoinRequest[] }>('company/user/request/list/'),
      CompanyActions.receiveCompanyRequests,
    ),
  acceptRequest(id: string): Promise<Outcome> {
    return write(async () => {
      await updateStoresIfDeleted(post('company/request/accept', { id }), CompanyActionCreators.fetchRequests);
      // Reached once the back end has accepted the post. After a refusal or without a connection
      // the post throws, and the request stays open in the list.
      CompanyActions.receiveAcceptedRequest(id);
    });
  },
  rejectRequest(id: string): Promise<Outcome> {
    return write(async () => {
      // If the request no longer exists, it may have been accepted on another device. So it is not marked as rejected, and
      // the list of requests is fetched again.
      await updateStoresIfDeleted(post('company/request/reject', { id }), CompanyActionCreators.fetchRequests);
      CompanyActions.receiveRejectedRequest(id);
    });
  },

  fetchStepsByDays(companyId: string, from: string, to: string): Promise<boolean> {
    return read(readDays<{ steps: MemberSteps[] }>(companyId, from, to, 'steps'), ({ steps }) => {
      // If the answer lacks `steps`, undefined is passed on, and the store keeps its counts. The
      // same holds for stats and workouts below.
      CompanyActions.receiveCompanySteps({ steps });
    });
  },
  fetchStatsByDays(companyId: string, from: string, to: string): Promise<boolean> {
    return read(readDays<{ stats: CompanyStat[] }>(companyId, from, to, 'stats'), ({ stats }) => {
      CompanyActions.receiveCompanyStats({ stats });
    });
  },
  fetchWorkoutsByDays(companyId: string, from: string, to: string): Promise<boolean> {
    return read(readDays<{ members: MemberWorkouts[] }>(companyId, from, to, 'workouts'), ({ members }) => {
      CompanyActions.receiveCompanyWorkoutMembers({ members });
    });
  },
  fetchComputerByDays(companyId: string, from: string, to: string): Promise<boolean> {
    // This answer is kept for 1200 seconds, twice the default of `readDays`.
    return read(readDays<{ computer: unknown }>(companyId, from, to, 'computer', 1200), ({ computer }) => {
      CompanyActions.receiveCompanyComputer({ computer });
    });
  },
};
