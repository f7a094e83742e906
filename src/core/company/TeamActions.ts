import { Flux, payload } from '@/core/flux';

/** Actions of the older team groups. No store listens to them. */
export const TeamActions = Flux.createActions('TeamActions', {
  receiveViewerTeams: payload<unknown>(),
  receiveViewerTeamsFetched: payload<unknown>(),
  receiveViewerTeamRoster: payload<unknown>(),
  receiveGroupOpened: payload<unknown>(),
  receiveAllGroupsOpened: payload<unknown>(),
  receiveFinishedLoadingTeamMessages: payload<unknown>(),
  receiveUserInvites: payload<unknown>(),
  receiveAcceptedRequest: payload<unknown>(),
  receiveRejectedRequest: payload<unknown>(),
  receiveGroupRequests: payload<unknown>(),
  receiveTeamInviteSent: payload<unknown>(),
  receiveTeamInvited: payload<unknown>(),
  receiveTeamMessages: payload<unknown>(),
  receiveViewerTeamRosterAnnotationsFetched: payload<unknown>(),
  receiveMessageOpened: payload<unknown>(),
  receiveMessageReplied: payload<unknown>(),
  receiveMessageReplyDeleted: payload<unknown>(),
  receiveError: payload<unknown>(),
});
