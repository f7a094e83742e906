type Handler = (payload: unknown) => void;

interface Binding {
  store: string;
  byAction: Map<string, Handler>;
}

/** A set of actions is bound by one store at most; that store hands over its handlers by action name. */
const bindings = new Map<object, Binding>();
let running: string | undefined;

export const dispatcher = {
  bind(set: object, store: string, byAction: Map<string, Handler>): void {
    const bound = bindings.get(set);
    // While the app is developed, a store that was edited comes anew and takes its own place.
    if (bound && bound.store !== store)
      throw new Error(`${String((set as { name?: string }).name)} is bound by ${bound.store} already`);
    bindings.set(set, { store, byAction });
  },
  /** The sets of all stores that are in use, in the order in which they were bound. */
  boundSets: (): object[] => [...bindings.keys()],
  dispatch(set: object, action: string, payload: unknown): void {
    if (running) throw new Error(`Cannot dispatch ${action} while ${running} is being handled`);
    running = action;
    try {
      bindings.get(set)?.byAction.get(action)?.(payload);
    } finally {
      running = undefined;
    }
  },
};
