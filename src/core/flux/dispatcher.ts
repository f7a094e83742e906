type Handler = (payload: unknown) => void;

/** A set of actions is bound by one store at most; that store hands over its handlers by action name. */
const handlers = new Map<object, Map<string, Handler>>();
let running: string | undefined;

export const dispatcher = {
  bind(set: object, byAction: Map<string, Handler>): void {
    if (handlers.has(set))
      throw new Error(`${String((set as { name?: string }).name)} is bound by another store already`);
    handlers.set(set, byAction);
  },
  dispatch(set: object, action: string, payload: unknown): void {
    if (running) throw new Error(`Cannot dispatch ${action} while ${running} is being handled`);
    running = action;
    try {
      handlers.get(set)?.get(action)?.(payload);
    } finally {
      running = undefined;
    }
  },
};
