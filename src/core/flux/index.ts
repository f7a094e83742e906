import type { Unshared } from '@/core/api';
import { createActions } from './actions';
import { dispatcher } from './dispatcher';
import { createStore } from './Store';

export { type ActionSet, payload } from './actions';
export { bindGetters, type GettersOf } from './getters';
export { type AnyStore, Store, type StoreOf } from './Store';
export { useStores } from './useStores';

/** The app's one dispatcher: every set of actions and every store is made with it. */
export const Flux = {
  createActions,
  createStore,
  /** Has every store let go of the person who leaves: those of `first` in their order, then all but those of `except`. */
  signOutEverywhere(first: readonly object[] = [], except: readonly object[] = []): void {
    for (const set of new Set([...first, ...dispatcher.boundSets()]))
      if (!except.includes(set)) dispatcher.dispatch(set, 'receiveUserLogout', undefined);
  },
  /** Has every store that takes `receiveRemoteDeletions` let go of the records with these ids. */
  removeDeletedEverywhere(ids: readonly string[]): void {
    for (const set of dispatcher.boundSets()) dispatcher.dispatch(set, 'receiveRemoteDeletions', ids);
  },
  /** Has every store that takes `receiveUnshared` let go of what somebody keeps to themselves from now on. */
  removeUnsharedEverywhere(unshared: Unshared): void {
    for (const set of dispatcher.boundSets()) dispatcher.dispatch(set, 'receiveUnshared', unshared);
  },
};
export { useToday } from './useToday';
