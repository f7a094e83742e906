import { Flux, payload } from '@/core/flux';
import type { ConnectedAccount, ConnectedAccounts } from './records';

export const AccountActions = Flux.createActions('AccountActions', {
  receiveViewerAccounts: payload<ConnectedAccounts>(),
  receiveAccount: payload<ConnectedAccount | undefined>(),
  receiveUserLogout: payload(),
  receiveError: payload<unknown>(),
});
