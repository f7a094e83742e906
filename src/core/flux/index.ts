import type { HiddenTopics } from '@/core/api';
import { createActions } from './actions';
import { dispatcher } from './dispatcher';
import { createStore } from './Store';

export { type ActionSet, declareAction } from './actions';
export { bindGetters, type GettersOf } from './getters';
export { type AnyStore, Store, type StoreOf } from './Store';
export { useStores } from './useStores';

/** All sets of actions and all stores are created with this, so that they share one dispatcher. */
export const Flux = {
  createActions,
  createStore,
  /**
   * Removes the user's data from all stores. Each set of actions belongs to one store. The stores of the sets in `first`
   * come first, in this order. The stores of the sets in `except` keep their data.
   */
  signOutEverywhere(first: readonly object[] = [], except: readonly object[] = []): void {
    for (const set of new Set([...first, ...dispatcher.boundSets()]))
      if (!except.includes(set)) dispatcher.dispatch(set, 'receiveUserLogout', undefined);
  },
  /** Removes the records with these ids from all stores that handle `receiveRemoteDeletions`. */
  removeDeletedEverywhere(ids: readonly string[]): void {
    for (const set of dispatcher.boundSets()) dispatcher.dispatch(set, 'receiveRemoteDeletions', ids);
  },
  /**
   * After another user has hidden data from the viewer, removes these data from all stores that handle `receiveUnshared`.
   */
  removeUnsharedEverywhere(unshared: HiddenTopics): void {
    for (const set of dispatcher.boundSets()) dispatcher.dispatch(set, 'receiveUnshared', unshared);
  },
};
export { useToday } from './useToday';
