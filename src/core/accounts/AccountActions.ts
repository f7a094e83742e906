import { Flux, payloadType } from '@/core/flux';
import type { ConnectedAccount, ConnectedAccounts } from './records';

export const AccountActions = Flux.createActions('AccountActions', {
  receiveViewerAccounts: payloadType<ConnectedAccounts>(),
  receiveAccount: payloadType<ConnectedAccount | undefined>(),
  receiveUserLogout: payloadType(),
  receiveError: payloadType<unknown>(),
});
