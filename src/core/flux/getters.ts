type Getter<State> = (state: State, ...args: never[]) => unknown;
type WithoutState<G> = G extends (state: never, ...args: infer Args) => infer Result
  ? (...args: Args) => Result
  : never;

/** The getters as the rest of the app calls them, without the parameter for the state. */
export type GettersOf<Functions> = { [Name in keyof Functions]: WithoutState<Functions[Name]> };

/**
 * For stores with more getters than one file should hold. Write the getters as functions that take the state first, in one
 * file for each topic. The returned functions no longer take the state: they always read the current one.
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
