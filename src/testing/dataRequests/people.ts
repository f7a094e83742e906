/*
 * Pairs requests about accounts, users, companies and teams with functions that read the matching
 * store. Requests that need just the person's id or username are sent directly. Those about
 * another record, such as a company, a competition or a habit, go through requestAfterLoading,
 * which gets a loading request, a finder that takes the id from the store and the follow-up
 * request. Their readers search the store again rather than receive the id that was found, so
 * finder and reader have to pick the same record.
 */
import { AccountActionCreators } from '@/core/accounts/AccountActionCreators';
import { AccountStore } from '@/core/accounts/AccountStore';
import { CompanyActionCreators } from '@/core/company/CompanyActionCreators';
import { CompanyStore } from '@/core/company/CompanyStore';
import { TeamActionCreators } from '@/core/company/TeamActionCreators';
import { UserActionCreators } from '@/core/user/UserActionCreators';
import { UserStore } from '@/core/user/UserStore';
import { type DataRequests, dayKeyWithAllData, dayWithAllData, requestAfterLoading, weekStart } from './common';

/**
 * Names the benefit whose habits are fetched and read, so `habit` and both habit requests must use
 * this same value. The roster, message and invitation requests for teams pass it as their first
 * argument too, so a change here reaches them as well.
 */
const BENEFIT = 'd0bf91ec-1c66-11ea-b36a-062b83cbeec1';

/**
 * Company requests need the company's id, which is taken from CompanyStore after fetchCompany. The
 * fetch starts as soon as withCompany is called, because it is evaluated as an argument, and the
 * finder is a function so that the store is read later. The optional chaining turns an absent
 * company into undefined instead of an error.
 */
const withCompany = (next: (id: string) => unknown) =>
  requestAfterLoading(CompanyActionCreators.fetchCompany(true), () => CompanyStore.getCompany()?.id, next);
/**
 * Picks the first habit of the benefit, and gives undefined both when the store has no list and
 * when the list is empty. It serves as the reader of fetchHabitsForBenefit, as the finder for
 * getReviewsForHabit and inside that entry's reader, so all three agree on one habit.
 */
const habit = () => UserStore.getHabitsForBenefit(BENEFIT)?.[0]?.id;

/**
 * getPendingChallenges loads the friends first, and its finder just returns true because the
 * follow-up needs an order but no id. Its reader joins received and sent challenges, so either
 * kind fills the list. getCompetitionInfo keeps `me` whole, since the action creator takes the
 * entire person and `id` there is the competition's. The viewer accounts reader treats absent
 * accounts as an empty object and drops those without a service, so its result can be empty though
 * accounts exist. Experiments are asked for from one year before dayWithAllData, not from
 * weekStart.
 */
export const people: DataRequests[] = [
  [
    AccountActionCreators,
    {
      fetchViewerAccounts: [
        () => AccountActionCreators.fetchViewerAccounts(),
        () => Object.values(AccountStore.getViewerAccounts() ?? {}).filter(({ service }) => service),
      ],
    },
  ],
  [
    UserActionCreators,
    {
      fetchViewer: [() => UserActionCreators.fetchViewer(true), () => UserStore.getViewer()],
      fetchViewerState: [() => UserActionCreators.fetchViewerState(true)],
      getUserById: [({ id }) => UserActionCreators.getUserById(id), ({ id }) => UserStore.getUserById(id)],
      getUserByUsername: [
        ({ username }) => UserActionCreators.getUserByUsername(username),
        ({ username }) => UserStore.getUserByUsername(username),
      ],
      fetchFriendsForUser: [
        ({ id }) => UserActionCreators.fetchFriendsForUser(id, true, true),
        () => UserStore.getFriends(),
      ],
      fetchFriendsRequests: [() => UserActionCreators.fetchFriendsRequests(), () => UserStore.getRequests()],
      fetchFacebookFriends: [() => UserActionCreators.fetchFacebookFriends('1')],
      fetchYourWeekSteps: [({ id }) => UserActionCreators.fetchYourWeekSteps(id)],
      fetchPublicLeaderboard: [() => UserActionCreators.fetchPublicLeaderboard(), () => UserStore.hasLoadedPublic()],
      fetchDna: [({ id }) => UserActionCreators.fetchDna(id, true), () => UserStore.getDnaMarkers()],
      getPendingChallenges: [
        ({ id }) =>
          requestAfterLoading(
            UserActionCreators.fetchFriendsForUser(id, true, true),
            () => true,
            () => UserActionCreators.getPendingChallenges(),
          ),
        () => [...UserStore.getChallenges(), ...UserStore.getSentChallenges()],
      ],
      fetchCompetitions: [
        ({ id }) => UserActionCreators.fetchCompetitions(id, true),
        ({ id }) => UserStore.getCompetitions(id),
      ],
      getCompetitionInfo: [
        (me) =>
          requestAfterLoading(
            UserActionCreators.fetchCompetitions(me.id, true),
            () => UserStore.getCompetitions(me.id)[0]?.id,
            (id) => UserActionCreators.getCompetitionInfo(me, id, true),
          ),
        (me) => UserStore.getCompetition(me.id, undefined, UserStore.getCompetitions(me.id)[0]?.id),
      ],
      fetchReferrals: [() => UserActionCreators.fetchReferrals(), () => UserStore.getReferrals()],
      fetchReferralPoints: [() => UserActionCreators.fetchReferralPoints(), () => UserStore.getReferralPoints()],
      fetchReferralRedemptions: [() => UserActionCreators.fetchReferralRedemptions()],
      getAttributesForUser: [
        ({ id }) => UserActionCreators.getAttributesForUser(id, true),
        ({ id }) => UserStore.getAttributesForUser(id),
      ],
      getAttributesForCoach: [({ id }) => UserActionCreators.getAttributesForCoach(id, true)],
      fetchBenefits: [() => UserActionCreators.fetchBenefits(), () => UserStore.getBenefits()],
      fetchHabitsForBenefit: [() => UserActionCreators.fetchHabitsForBenefit(BENEFIT), habit],
      getReviewsForHabit: [
        () =>
          requestAfterLoading(UserActionCreators.fetchHabitsForBenefit(BENEFIT), habit, (id) =>
            UserActionCreators.getReviewsForHabit(id),
          ),
        () => UserStore.getReviewsForHabit(habit()),
      ],
      getExperimentsForUser: [
        ({ id }) =>
          UserActionCreators.getExperimentsForUser(
            id,
            dayWithAllData.subtract(1, 'year').dayKey(),
            dayKeyWithAllData,
            true,
          ),
        ({ id }) => UserStore.getExperiments(id),
      ],
      getAcademy: [
        ({ id, username }) => UserActionCreators.getAcademy(id, username, true),
        ({ id }) => UserStore.getAcademy(id),
      ],
    },
  ],
  [
    CompanyActionCreators,
    {
      fetchCompany: [() => CompanyActionCreators.fetchCompany(true), () => CompanyStore.getCompany()],
      fetchMembers: [() => withCompany(CompanyActionCreators.fetchMembers), () => CompanyStore.getMembers()],
      fetchRequests: [() => CompanyActionCreators.fetchRequests(), () => CompanyStore.getRequests()],
      fetchStepsByDays: [
        () => withCompany((id) => CompanyActionCreators.fetchStepsByDays(id, weekStart, dayKeyWithAllData)),
        (me) => CompanyStore.getStepsByDay(me.id, dayKeyWithAllData),
      ],
      fetchStatsByDays: [
        () => withCompany((id) => CompanyActionCreators.fetchStatsByDays(id, weekStart, dayKeyWithAllData)),
        () => CompanyStore.getStats(),
      ],
      fetchWorkoutsByDays: [
        () => withCompany((id) => CompanyActionCreators.fetchWorkoutsByDays(id, weekStart, dayKeyWithAllData)),
        () => CompanyStore.getWorkouts(),
      ],
      fetchComputerByDays: [
        () => withCompany((id) => CompanyActionCreators.fetchComputerByDays(id, weekStart, dayKeyWithAllData)),
      ],
    },
  ],
  [
    TeamActionCreators,
    {
      fetchGroupsForUser: [({ id }) => TeamActionCreators.fetchGroupsForUser(id)],
      fetchTeamRoster: [() => TeamActionCreators.fetchTeamRoster(BENEFIT, true)],
      fetchTeamMessages: [() => TeamActionCreators.fetchTeamMessages(BENEFIT, 0)],
      fetchUserInvites: [() => TeamActionCreators.fetchUserInvites()],
      fetchTeamInvited: [() => TeamActionCreators.fetchTeamInvited(BENEFIT)],
      fetchGroupRequests: [() => TeamActionCreators.fetchGroupRequests()],
    },
  ],
];
