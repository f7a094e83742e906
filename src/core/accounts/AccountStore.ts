/*
 * Keeps the signed-in user's connected accounts and how much health history is synced.
 * `AccountActions` drive every change: a fetched list replaces the accounts, a single new
 * connection is merged into them, and a logout discards everything.
 */
import { createDictionary } from '@/core/dictionary';
import { Flux, Store } from '@/core/flux';
import { AccountActions } from './AccountActions';
import type { ConnectedAccount, ConnectedAccounts, HealthSync } from './records';

/**
 * A function, so that each logout gets a new object.
 */
const empty = () => ({
  viewerAccountsFetched: false,
  viewerAccounts: null as ConnectedAccounts | null,
  syncStatus: 'loading' as HealthSync,
  latestError: undefined as unknown,
});

/**
 * "steps,full" gives "full", "steps" gives "quick", and a missing account or an empty scope gives
 * "none".
 */
function healthSyncOf(accounts: ConnectedAccounts): HealthSync {
  const scope = accounts.apple?.scope;
  return !scope ? 'none' : scope.includes('full') ? 'full' : 'quick';
}

class AccountStoreModel extends Store<typeof AccountActions> {
  private state = empty();

  constructor() {
    super();
    this.bindActions(AccountActions);
  }
  onReceiveViewerAccounts(accounts: ConnectedAccounts) {
    this.state.viewerAccountsFetched = true;
    // Copies into a new dictionary, because `onReceiveAccount` later adds to it and must not
    // change the action's payload.
    this.state.viewerAccounts = Object.assign(createDictionary<ConnectedAccount>(), accounts);
    // After a full sync, the status stays "full", whatever a later response contains.
    if (this.state.syncStatus !== 'full') this.state.syncStatus = healthSyncOf(this.state.viewerAccounts);
  }
  /**
   * Leaves `viewerAccountsFetched` and the sync status alone: one account doesn't tell which
   * others exist.
   */
  onReceiveAccount(account: ConnectedAccount | undefined) {
    if (!account?.service) return;
    this.state.viewerAccounts ??= createDictionary();
    this.state.viewerAccounts[account.service] = account;
  }
  onReceiveError(error: unknown) {
    console.log('Account store received error: ', error);
    this.state.latestError = error;
  }
  onReceiveUserLogout() {
    this.state = empty();
  }

  getViewerAccountsFetched(): boolean {
    return this.state.viewerAccountsFetched;
  }
  getViewerAccounts(): ConnectedAccounts | null {
    return this.state.viewerAccounts;
  }
  getMaxHealthkitSync(): HealthSync {
    return this.state.syncStatus;
  }
}

export const AccountStore = Flux.createStore(AccountStoreModel, 'AccountStore');
