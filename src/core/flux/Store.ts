import type { Payloads } from './actions';
import { dispatcher } from './dispatcher';

type Listener = () => void;

/**
 * A store handles one set of actions, which it passes to `bindActions`. Its methods named `onReceive…` are the handlers,
 * its other public methods are the getters, and its fields are the state. Pass the type of the set, as in
 * `Store<typeof MoodActions>`.
 */
export abstract class Store<Actions extends object> {
  private readonly listeners = new Set<Listener>();
  private revision = 0;

  /** Removes all data of the user who signs out. */
  abstract onReceiveUserLogout(): void;

  /**
   * Connects each action of the set with the handler of the same name. Actions without a handler don't change this store.
   */
  protected bindActions(set: Actions): void {
    const byAction = new Map<string, (payload: unknown) => void>();
    for (const action of Object.keys(set)) {
      const name = `on${action.charAt(0).toUpperCase()}${action.slice(1)}`;
      const handler = (this as unknown as Record<string, ((payload: unknown) => void) | undefined>)[name];
      if (!handler) continue;
      byAction.set(action, (payload) => {
        handler.call(this, payload);
        this.emitChange();
      });
    }
    dispatcher.bind(set, this.constructor.name, byAction);
  }

  private emitChange(): void {
    this.revision += 1;
    // A listener may close a screen, which removes that screen's listeners. They must not be called any more.
    for (const listener of [...this.listeners]) if (this.listeners.has(listener)) listener();
  }

  listen(listener: Listener): void {
    this.listeners.add(listener);
  }
  unlisten(listener: Listener): void {
    this.listeners.delete(listener);
  }
  /** Grows with every handled action. */
  getRevision(): number {
    return this.revision;
  }
}

type HandlerName<S> = `on${Capitalize<keyof S & string>}`;
type ActionOf<S, H> = { [K in keyof S & string]: H extends `on${Capitalize<K>}` ? K : never }[keyof S & string];
type Handlers<T, S> = {
  [H in keyof T as H extends `onReceive${string}` ? H : never]: H extends HandlerName<S>
    ? (payload: Payloads<S>[ActionOf<S, H>]) => void
    : 'there is no such action in the set';
};

type Offered<T> = {
  [K in keyof T as K extends `onReceive${string}` | 'reset'
    ? never
    : T[K] extends (...args: never[]) => unknown
      ? K
      : never]: T[K];
};
/** A store as the rest of the app sees it: with its getters and `listen`, but without its fields and handlers. */
export type StoreOf<T> = Offered<T>;
export type AnyStore = Pick<Store<object>, 'listen' | 'unlisten' | 'getRevision'>;

type Bound<T> = T extends Store<infer S> ? S : never;

/** Creates the single instance of a store. The parameters of its handlers must match the payloads of its actions. */
export function createStore<T extends AnyStore>(
  Class: (new () => T) & (T extends Handlers<T, Bound<T>> ? unknown : Handlers<T, Bound<T>>),
  name: string,
): StoreOf<T> {
  const store = new Class();
  Object.defineProperty(store, 'displayName', { value: name });
  return store;
}
