import { Flux, payload } from '@/core/flux';
import type { SportGroup, SportLocation } from '@/core/tarrow/records';

type SportsOfUser = { userId: string; sports?: SportGroup['sport'] };

/** No store listens to these: sports are stored through `receiveTarrowSports` of `TarrowActions`. */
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
