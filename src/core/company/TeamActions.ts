import { declareAction, Flux } from '@/core/flux';

/** Actions of the older team groups. No store listens to them. */
export const TeamActions = Flux.createActions('TeamActions', {
  receiveViewerTeams: declareAction<unknown>(),
  receiveViewerTeamsFetched: declareAction<unknown>(),
  receiveViewerTeamRoster: declareAction<unknown>(),
  receiveGroupOpened: declareAction<unknown>(),
  receiveAllGroupsOpened: declareAction<unknown>(),
  receiveFinishedLoadingTeamMessages: declareAction<unknown>(),
  receiveUserInvites: declareAction<unknown>(),
  receiveAcceptedRequest: declareAction<unknown>(),
  receiveRejectedRequest: declareAction<unknown>(),
  receiveGroupRequests: declareAction<unknown>(),
  receiveTeamInviteSent: declareAction<unknown>(),
  receiveTeamInvited: declareAction<unknown>(),
  receiveTeamMessages: declareAction<unknown>(),
  receiveViewerTeamRosterAnnotationsFetched: declareAction<unknown>(),
  receiveMessageOpened: declareAction<unknown>(),
  receiveMessageReplied: declareAction<unknown>(),
  receiveMessageReplyDeleted: declareAction<unknown>(),
  receiveError: declareAction<unknown>(),
});
