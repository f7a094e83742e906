import { Flux, payload } from '@/core/flux';
import type { SportGroup, SportLocation } from '@/core/tarrow/records';

type SportsOfUser = { userId: string; sports?: SportGroup['sport'] };

/**
 * These actions have no effect, because no store listens to them. To store workouts and their cities, dispatch those of
 * `TarrowActions`, such as `receiveTarrowSports`.
 */
export const SportActions = Flux.createActions('SportActions', {
  receiveRuns: payload<SportsOfUser>(),
  receiveRunWorkouts: payload<SportsOfUser>(),
  receiveBikes: payload<SportsOfUser>(),
  receiveBikeWorkouts: payload<SportsOfUser>(),
  receiveGyms: payload<SportsOfUser>(),
  receiveGymWorkouts: payload<SportsOfUser>(),
  receiveRunLocation: payload<SportLocation>(),
  receiveBikeLocation: payload<SportLocation>(),
  receiveUserLogout: payload(),
  receiveError: payload<unknown>(),
});
