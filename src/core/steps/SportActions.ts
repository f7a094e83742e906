import { declareAction, Flux } from '@/core/flux';
import type { SportGroup, SportLocation } from '@/core/tarrow/records';

type SportsOfUser = { userId: string; sports?: SportGroup['sport'] };

/**
 * These actions have no effect, because no store listens to them. To store workouts and their cities, dispatch those of
 * `TarrowActions`, such as `receiveTarrowSports`.
 */
export const SportActions = Flux.createActions('SportActions', {
  receiveRuns: declareAction<SportsOfUser>(),
  receiveRunWorkouts: declareAction<SportsOfUser>(),
  receiveBikes: declareAction<SportsOfUser>(),
  receiveBikeWorkouts: declareAction<SportsOfUser>(),
  receiveGyms: declareAction<SportsOfUser>(),
  receiveGymWorkouts: declareAction<SportsOfUser>(),
  receiveRunLocation: declareAction<SportLocation>(),
  receiveBikeLocation: declareAction<SportLocation>(),
  receiveUserLogout: declareAction(),
  receiveError: declareAction<unknown>(),
});
