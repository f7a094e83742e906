/*
 * Joins the getters of all modules into one object and binds them to the state. The getters take
 * the state as their first argument, but callers of the store leave it out. If two modules export
 * the same name, the one spread later wins, so exported names must be unique, while private
 * helpers such as `secondsOf` may repeat.
 */
import { bindGetters, type GettersOf } from '@/core/flux';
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

export type TarrowGetters = GettersOf<typeof GETTERS>;
/**
 * Takes a function instead of a state, so nothing has to be read at the time of binding.
 */
export const bindTarrowGetters = (stateNow: () => TarrowState): TarrowGetters => bindGetters(GETTERS, stateNow);
