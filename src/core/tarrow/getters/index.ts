import type { TarrowState } from '../state';
import * as ailments from './ailments';
import * as blood from './blood';
import * as computer from './computer';
import * as exercise from './exercise';
import * as fetched from './fetched';
import * as food from './food';
import * as foodDays from './foodDays';
import * as heart from './heart';
import * as mindfulness from './mindfulness';
import * as photos from './photos';
import * as places from './places';
import * as rawComputer from './rawComputer';
import * as sports from './sports';
import * as steps from './steps';
import * as weather from './weather';
import * as weights from './weights';

/** Every function that these modules export is a getter of the store under the same name. */
const GETTERS = {
  ...weights,
  ...heart,
  ...blood,
  ...ailments,
  ...mindfulness,
  ...photos,
  ...steps,
  ...sports,
  ...exercise,
  ...weather,
  ...food,
  ...foodDays,
  ...computer,
  ...rawComputer,
  ...places,
  ...fetched,
};

type Getter = (state: TarrowState, ...args: never[]) => unknown;
type WithoutState<G> = G extends (state: TarrowState, ...args: infer Args) => infer Result
  ? (...args: Args) => Result
  : never;
export type TarrowGetters = { [Name in keyof typeof GETTERS]: WithoutState<(typeof GETTERS)[Name]> };

/** The getters as the rest of the app calls them: they read whatever state the store has by then. */
export function gettersOf(stateNow: () => TarrowState): TarrowGetters {
  const bind =
    (getter: Getter) =>
    (...args: never[]) =>
      getter(stateNow(), ...args);
  return Object.fromEntries(Object.entries(GETTERS).map(([name, getter]) => [name, bind(getter)])) as TarrowGetters;
}
