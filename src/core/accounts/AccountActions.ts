import { Flux, payload } from '@/core/flux';
import type { ConnectedAccount } from './records';

export const AccountActions = Flux.createActions('AccountActions', {
  /** By service; beside the accounts an answer holds a few members of its own. */
  receiveViewerAccounts: payload<object>(),
  receiveAccount: payload<ConnectedAccount | undefined>(),
  receiveUserLogout: payload(),
  receiveError: payload<unknown>(),
});
