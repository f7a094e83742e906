import { Flux, payloadType } from '@/core/flux';

/** Actions of the older team groups. No store listens to them. */
export const TeamActions = Flux.createActions('TeamActions', {
  receiveViewerTeams: payloadType<unknown>(),
  receiveViewerTeamsFetched: payloadType<unknown>(),
  receiveViewerTeamRoster: payloadType<unknown>(),
  receiveGroupOpened: payloadType<unknown>(),
  receiveAllGroupsOpened: payloadType<unknown>(),
  receiveFinishedLoadingTeamMessages: payloadType<unknown>(),
  receiveUserInvites: payloadType<unknown>(),
  receiveAcceptedRequest: payloadType<unknown>(),
  receiveRejectedRequest: payloadType<unknown>(),
  receiveGroupRequests: payloadType<unknown>(),
  receiveTeamInviteSent: payloadType<unknown>(),
  receiveTeamInvited: payloadType<unknown>(),
  receiveTeamMessages: payloadType<unknown>(),
  receiveViewerTeamRosterAnnotationsFetched: payloadType<unknown>(),
  receiveMessageOpened: payloadType<unknown>(),
  receiveMessageReplied: payloadType<unknown>(),
  receiveMessageReplyDeleted: payloadType<unknown>(),
  receiveError: payloadType<unknown>(),
});
