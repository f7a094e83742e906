import { dispatcher } from './dispatcher';

declare const PAYLOAD: unique symbol;
interface Payload<T> {
  readonly [PAYLOAD]?: T;
}

/** Declares the type of an action's payload. See `createActions`. */
export const declareAction = <T = undefined>(): Payload<T> => ({});

type Carried<D> = D extends Payload<infer T> ? T : never;
type Action<T> = [T] extends [undefined] ? () => void : (payload: T) => void;

export type ActionSet<D = Record<string, object>> = {
  readonly [K in keyof D]: Action<Carried<D[K]>>;
};

/** The payload types of a set of actions, by action name. */
export type Payloads<S> = {
  [K in keyof S]: S[K] extends (payload: infer T) => void ? T : never;
};

/** Creates a function for each action of the set. It dispatches its payload synchronously. */
export function createActions<const D extends Record<`receive${string}`, object>>(
  name: string,
  declared: D,
): ActionSet<D> {
  const set: Record<string, (payload: unknown) => void> = {};
  for (const action of Object.keys(declared)) set[action] = (value) => dispatcher.dispatch(set, action, value);
  Object.defineProperty(set, 'name', { value: name });
  return set as ActionSet<D>;
}
