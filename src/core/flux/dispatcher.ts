type Handler = (payload: unknown) => void;

interface Binding {
  store: string;
  byAction: Map<string, Handler>;
}

/** The store that handles each set of actions, with its handlers by action name. A set can have only one store. */
const bindings = new Map<object, Binding>();
let currentAction: string | undefined;

export const dispatcher = {
  bind(set: object, store: string, byAction: Map<string, Handler>): void {
    const bound = bindings.get(set);
    // A store may bind the same set again: during development, an edited store is created again and replaces its former
    // instance.
    if (bound && bound.store !== store)
      throw new Error(`${String((set as { name?: string }).name)} is bound by ${bound.store} already`);
    bindings.set(set, { store, byAction });
  },
  /** The sets of actions that are bound to a store, in the order in which they were bound. */
  boundSets: (): object[] => [...bindings.keys()],
  dispatch(set: object, action: string, payload: unknown): void {
    if (currentAction) throw new Error(`Cannot dispatch ${action} while ${currentAction} is being handled`);
    currentAction = action;
    try {
      bindings.get(set)?.byAction.get(action)?.(payload);
    } finally {
      currentAction = undefined;
    }
  },
};
