import { createActions } from './actions';
import { createStore } from './Store';

export { type ActionSet, payload } from './actions';
export { bindGetters, type GettersOf } from './getters';
export { type AnyStore, Store, type StoreOf } from './Store';
export { useStores } from './useStores';

/** The app's one dispatcher: every set of actions and every store is made with it. */
export const Flux = { createActions, createStore };
