type Getter<State> = (state: State, ...args: never[]) => unknown;
type WithoutState<G> = G extends (state: never, ...args: infer Args) => infer Result
  ? (...args: Args) => Result
  : never;

/** Functions of a store's state as the rest of the app calls them. */
export type GettersOf<Functions> = { [Name in keyof Functions]: WithoutState<Functions[Name]> };

/**
 * For stores with more getters than one file should hold: write them as functions that take the state
 * first, in a file for each topic, and give the store all of them at once. They read whatever state it has by then.
 */
export function bindGetters<State, const Functions extends Record<string, Getter<State>>>(
  functions: Functions,
  stateNow: () => State,
): GettersOf<Functions> {
  const bind =
    (getter: Getter<State>) =>
    (...args: never[]) =>
      getter(stateNow(), ...args);
  return Object.fromEntries(
    Object.entries(functions).map(([name, getter]) => [name, bind(getter)]),
  ) as GettersOf<Functions>;
}
