import { Flux, payloadType } from '@/core/flux';
import type { SportGroup, SportLocation } from '@/core/tarrow/records';

type SportsOfUser = { userId: string; sports?: SportGroup['sport'] };

/**
 * These actions have no effect, because no store listens to them. To store workouts and their cities, dispatch those of
 * `TarrowActions`, such as `receiveTarrowSports`.
 */
export const SportActions = Flux.createActions('SportActions', {
  receiveRuns: payloadType<SportsOfUser>(),
  receiveRunWorkouts: payloadType<SportsOfUser>(),
  receiveBikes: payloadType<SportsOfUser>(),
  receiveBikeWorkouts: payloadType<SportsOfUser>(),
  receiveGyms: payloadType<SportsOfUser>(),
  receiveGymWorkouts: payloadType<SportsOfUser>(),
  receiveRunLocation: payloadType<SportLocation>(),
  receiveBikeLocation: payloadType<SportLocation>(),
  receiveUserLogout: payloadType(),
  receiveError: payloadType<unknown>(),
});
