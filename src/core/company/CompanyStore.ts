import { createDictionary, type Dictionary } from '@/core/dictionary';
import { Flux, Store } from '@/core/flux';
import type { Payloads } from '@/core/flux/actions';
import { newestFirst } from '@/core/tarrow/Timeline';
import { fromUnix } from '@/core/time';
import type { User } from '@/core/user/records';
import { CompanyActions } from './CompanyActions';
import { CompanyWorkouts } from './CompanyWorkouts';
import type {
  CompanyDaySteps,
  CompanyJoinRequest,
  CompanyLeaderboardRow,
  CompanyRecord,
  CompanyStat,
  CompanyWorkout,
  StepsMvp,
  WorkoutsMvp,
} from './records';

type Payload = Payloads<typeof CompanyActions>;

const empty = () => ({
  company: undefined as CompanyRecord | undefined,
  requests: [] as CompanyJoinRequest[],
  members: [] as User[],
  /** By user id. If a member arrives several times, the first record is kept. */
  people: createDictionary() as Dictionary<User>,
  /** By the member's id and the day key. */
  steps: new Map<string, CompanyDaySteps>(),
  /** The most steps of one member on one day, among the days that were fetched last. */
  stepsMvp: { count: 0 } as CompanyDaySteps,
  workouts: new CompanyWorkouts(),
  stats: new Map<string, CompanyStat>(),
});

const dayOf = (userId: string | undefined, date: string | undefined): string => `${userId} ${date}`;

/** The viewer's company, and the activities of its members. */
class CompanyStoreModel extends Store<typeof CompanyActions> {
  private state = empty();

  constructor() {
    super();
    this.bindActions(CompanyActions);
  }
  onReceiveUserLogout() {
    this.state = empty();
  }
  onReceiveError(error: unknown) {
    console.log('Company Store received error', error);
  }

  onReceiveViewerCompany(companies: Payload['receiveViewerCompany']) {
    this.state.company = companies?.[0] ?? this.state.company;
  }
  onReceiveCompanyMembers({ members }: Payload['receiveCompanyMembers']) {
    if (!members?.length) return;
    this.state.members = members;
    for (const member of members) if (member.id) this.state.people[member.id] ??= member;
  }
  onReceiveCompanyRequests({ invites }: Payload['receiveCompanyRequests']) {
    this.state.requests = invites ?? this.state.requests;
  }
  onReceiveAcceptedRequest(id: string) {
    this.close(id, 'accepted');
  }
  onReceiveRejectedRequest(id: string) {
    this.close(id, 'rejected');
  }
  private close(id: string, status: 'accepted' | 'rejected') {
    this.state.requests = this.state.requests.map((request) => (request.id === id ? { ...request, status } : request));
  }

  onReceiveCompanySteps({ steps: members }: Payload['receiveCompanySteps']) {
    if (!members) return;
    this.state.stepsMvp = { count: 0 };
    for (const { id: userId, steps: days } of members)
      for (const { date, steps: count = 0, service, endTime: latestTime } of days ?? [])
        this.storeSteps({ count, date, service, latestTime, userId });
  }
  /**
   * Several services may count the steps of the same day. The highest count is kept, or the last one if several are equal.
   */
  private storeSteps(steps: CompanyDaySteps) {
    const day = dayOf(steps.userId, steps.date);
    const existing = this.state.steps.get(day);
    const best = existing && existing.count > steps.count ? existing : steps;
    this.state.steps.set(day, best);
    if (best.count > this.state.stepsMvp.count) this.state.stepsMvp = best;
  }
  /** Each response replaces the previous one, so that deleted workouts and those of past weeks disappear. */
  onReceiveCompanyWorkoutMembers({ members }: Payload['receiveCompanyWorkoutMembers']) {
    if (!members) return;
    this.state.workouts = new CompanyWorkouts();
    for (const member of members) this.state.workouts.add(member);
  }
  /**
   * Each response replaces the previous one, so that cards disappear once they are no longer shared or are from past weeks.
   */
  onReceiveCompanyStats({ stats }: Payload['receiveCompanyStats']) {
    if (!stats) return;
    this.state.stats = new Map();
    for (const stat of stats) if (stat.id && !this.state.stats.has(stat.id)) this.state.stats.set(stat.id, stat);
  }

  getCompany(): CompanyRecord | undefined {
    return this.state.company;
  }
  getRequests(): CompanyJoinRequest[] {
    return this.state.requests;
  }
  /** Counts only requests that are still open. */
  getRequestsCount(): number {
    return this.state.requests.filter(({ status }) => !status).length;
  }
  /** Always empty. Invitations belonged to teams, an older feature that companies have replaced. */
  getInvites(): never[] {
    return [];
  }
  getMembers(): User[] {
    return this.state.members;
  }
  private getMember(userId: string | undefined): User | undefined {
    return userId ? this.state.members.find(({ id }) => id === userId) : undefined;
  }

  /**
   * Returns the members with steps on that day, most steps first. If two have the same number, the one who is later in the
   * list of members comes first.
   */
  getLeaderboard(date: string): CompanyLeaderboardRow[] {
    const rows: CompanyLeaderboardRow[] = [];
    for (const { id } of this.state.members) {
      const person = id && this.state.people[id];
      const steps = this.state.steps.get(dayOf(id, date));
      if (person && steps?.count) rows.push({ person, steps });
    }
    return rows.reverse().sort((a, b) => b.steps.count - a.steps.count);
  }
  /** Returns an empty object if there are no steps. */
  getStepsByDay(userId: string, date: string): Partial<CompanyDaySteps> {
    return this.state.steps.get(dayOf(userId, date)) ?? {};
  }
  getStepsMvp(): StepsMvp {
    return { ...this.state.stepsMvp, person: this.getMember(this.state.stepsMvp.userId) };
  }
  /** The workout that ended last comes first. */
  getWorkouts(): CompanyWorkout[] {
    return this.state.workouts.latestFirst();
  }
  getWorkoutsMvp(): WorkoutsMvp {
    const { mvp } = this.state.workouts;
    return { ...mvp, person: this.getMember(mvp.userId) };
  }
  /** Newest first. */
  getStats(): CompanyStat[] {
    return newestFirst([...this.state.stats.values()], ({ createdTime }) => createdTime ?? fromUnix(0));
  }
}

export const CompanyStore = Flux.createStore(CompanyStoreModel, 'CompanyStore');
