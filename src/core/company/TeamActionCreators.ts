/*
 * Sends the requests about teams, their messages, invitations and requests to join, and reports
 * the results through `TeamActions`. GET requests run through `read` and changes through `write`.
 * Some changes are reported before the back end has answered, others only after it has accepted
 * them. Replies take the longest path: `submitReply` and `withdrawReply` call each other when a
 * new reply has to replace an old one.
 */
import { ApiClient, createRequestHelpers, isRefused, type Outcome, path, post, refusedError } from '@/core/api';
import type { User } from '@/core/user/records';
import { UserActions } from '@/core/user/UserActions';
import { TeamActions } from './TeamActions';

const { read, write } = createRequestHelpers(TeamActions.receiveError);

/**
 * Compared with the error text of the back end, character by character. If the wording there
 * changes, a second reply is no longer replaced but fails with an error.
 */
const ALREADY_RESPONDED = 'You already responded to this message';

/** Dispatches the response to a GET as it is. */
const fetchInto = (address: string, receive: (response: object) => void): Promise<boolean> =>
  read(ApiClient.getJson(address), receive);

/** Calls `report` before the request is sent, and again once the back end has confirmed it. */
async function confirm(report: () => void, address: string, body: object): Promise<void> {
  // Whoever handles the action has to cope with getting it twice, since the same report follows
  // again after the status "ok".
  report();
  const { status } = await post(address, body);
  if (status === 'ok') report();
}

interface MessageInTeam {
  teamId: string;
  messageId: string;
  /** The id of the member who replies. */
  from: string;
}

/** The back end accepts one reply per member and message. If there is one already, withdraws it and tries once more. */
async function submitReply(message: MessageInTeam, reply: string, replaces: boolean): Promise<void> {
  // Reported before the request, so the new reply can show at once.
  TeamActions.receiveMessageReplied({ ...message, reply, kind: 'emoji' });
  const body = { message_id: message.messageId, reply, kind: 'emoji' };
  // `postJson` returns a refusal as a value, so that its error text can be examined here.
  const response = await ApiClient.postJson('team/create/reply', null, body);
  if (!isRefused(response)) return;
  // The second attempt passes `replaces` as false, so another refusal ends in this error instead
  // of an endless loop of withdrawing and sending.
  if (!replaces || response.error !== ALREADY_RESPONDED) throw refusedError(response);
  // Example: a member has replied A and now sends B. B is reported and refused, A is withdrawn,
  // and B is reported and sent again.
  await withdrawReply(message, reply);
}

async function withdrawReply(message: MessageInTeam, resubmit?: string): Promise<void> {
  // The same action as for a new reply, but without `reply` and `kind`: that is how a withdrawn
  // reply is told apart.
  const report = () => TeamActions.receiveMessageReplied(message);
  await confirm(report, 'team/delete/reply', { message_id: message.messageId });
  // Runs after the withdrawal, because the back end would refuse the new reply while the old one
  // exists. If the withdrawal throws, nothing is sent again.
  if (resubmit) await submitReply(message, resubmit, false);
}

/** Requests of an older feature, teams. The companies feature (`CompanyActionCreators`) has replaced it. */
export const TeamActionCreators = {
  fetchGroupsForUser(_userId: string): Promise<boolean> {
    return read(ApiClient.getJson<{ teams: unknown[] }>('team/get/'), ({ teams }) => {
      TeamActions.receiveViewerTeams(teams);
      TeamActions.receiveViewerTeamsFetched(true);
    });
  },
  fetchTeamRoster(teamId: string, annotated = false): Promise<boolean> {
    return read(
      ApiClient.getJson<{ members: { user?: User }[] }>(path`team/roster/${teamId}`, { annotated }),
      (team) => {
        // `annotated` travels with the team, because the same action serves both kinds of roster.
        TeamActions.receiveViewerTeamRoster({ team, annotated });
        if (annotated) TeamActions.receiveViewerTeamRosterAnnotationsFetched(teamId);
        // Each member wraps the user in a `user` field, unlike the plain users of a company's
        // roster. Hence the separate action.
        if (team.members) UserActions.receiveRoster(team.members);
      },
    );
  },
  fetchTeamMessages(teamId: string, page: number): Promise<boolean> {
    return read(
      ApiClient.getJson<{ message: unknown[] }>(path`team/messages/${teamId}`, {
        page,
      }),
      ({ message: messages }) => {
        // The field is called `message` but holds a list. A page without messages means that the
        // end has been reached, so page 3 of a team with two pages reports the end of loading.
        if (messages?.length) TeamActions.receiveTeamMessages(messages);
        else TeamActions.receiveFinishedLoadingTeamMessages(teamId);
      },
    );
  },

  markAsOpened(teamId: string): Promise<Outcome> {
    return write(() =>
      confirm(() => TeamActions.receiveGroupOpened(teamId), 'team/read/messages', { team_id: teamId }),
    );
  },
  markAllAsOpened(): Promise<Outcome> {
    // Dispatched outside `write`, before the request starts, so it does not depend on the answer.
    TeamActions.receiveAllGroupsOpened(undefined);
    return write(async () => {
      await post('team/read/all/messages', {});
    });
  },
  // Opening and closing a message sends no request. The state is just dispatched.
  openMessage: (teamId: string, messageId: string): void =>
    TeamActions.receiveMessageOpened({ messageId, teamId, opened: true }),
  closeMessage: (teamId: string, messageId: string): void =>
    TeamActions.receiveMessageOpened({ messageId, teamId, opened: false }),
  replyToMessage(teamId: string, messageId: string, reply: string, from: string): Promise<Outcome> {
    return write(() => submitReply({ teamId, messageId, from }, reply, true));
  },
  // With `resubmit`, that reply is sent once the old one is withdrawn. This attempt does not
  // replace another reply, so a further refusal is an error.
  deleteReplyToMessage(teamId: string, messageId: string, from: string, resubmit?: string): Promise<Outcome> {
    return write(() => withdrawReply({ teamId, messageId, from }, resubmit));
  },

  fetchUserInvites: (): Promise<boolean> => fetchInto('team/user/invite/list/', TeamActions.receiveUserInvites),
  // An action takes a single payload, so the team's id is paired with the response.
  fetchTeamInvited: (teamId: string): Promise<boolean> =>
    fetchInto(path`team/invite/list/${teamId}`, (response) => TeamActions.receiveTeamInvited([teamId, response])),
  fetchGroupRequests: (): Promise<boolean> => fetchInto('team/user/request/list/', TeamActions.receiveGroupRequests),
  sendTeamInvite(teamId: string, inviteeId: string): Promise<Outcome> {
    return write(async () => {
      await post('team/invite/send', { team_id: teamId, invitee_id: inviteeId });
      TeamActions.receiveTeamInviteSent([teamId, inviteeId]);
    });
  },
  // Accepting or rejecting an invitation dispatches no action after the post. The caller learns
  // the result from the returned `Outcome`.
  acceptTeamInvite(teamId: string): Promise<Outcome> {
    return write(async () => {
      await post('team/invite/accept', { team_id: teamId });
    });
  },
  rejectTeamInvite(teamId: string): Promise<Outcome> {
    return write(async () => {
      await post('team/invite/reject', { team_id: teamId });
    });
  },
  acceptTeamRequest(id: string): Promise<Outcome> {
    return write(async () => {
      await post('team/request/accept', { id });
      // Comes after the post, so that a request which could not be accepted is not reported as
      // accepted.
      TeamActions.receiveAcceptedRequest(id);
    });
  },
  rejectTeamRequest(id: string): Promise<Outcome> {
    return write(async () => {
      await post('team/request/reject', { id });
      TeamActions.receiveRejectedRequest(id);
    });
  },
};
