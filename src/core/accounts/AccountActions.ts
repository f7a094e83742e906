/*
 * Declares the actions through which connected accounts, errors and the logout reach
 * `AccountStore`, with the type of their payloads.
 */
import { declareAction, Flux } from '@/core/flux';
import type { ConnectedAccount, ConnectedAccounts } from './records';

export const AccountActions = Flux.createActions('AccountActions', {
  receiveViewerAccounts: declareAction<ConnectedAccounts>(),
  receiveAccount: declareAction<ConnectedAccount | undefined>(),
  receiveUserLogout: declareAction(),
  receiveError: declareAction<unknown>(),
});
