import type { Family } from '../family';
import { TimeSince, timeSincePages } from '../workouts/timeSince';
import { Challenge, Cover, Leaderboard } from './friends';
import { StepCount, StepsOverlay, StepsPhoto, stepPages } from './steps';

export const fitness: Family<'fitness'> = {
  drawings: {
    steps1: { Face: StepCount },
    steps2: { Face: StepsOverlay },
    steps2_global: { Face: StepsOverlay },
    steps2_tighten: { Face: StepsOverlay },
    steps_photo: { Ground: StepsPhoto, Face: StepsOverlay },
    leaderboard: { Face: Leaderboard },
    challenge: { Ground: Cover, Face: Challenge },
    timesince_run: { Face: (card) => <TimeSince {...card} type="run" /> },
    timesince_bike: { Face: (card) => <TimeSince {...card} type="bike" /> },
    timesince_gym: { Face: (card) => <TimeSince {...card} type="gym" /> },
  },
  pages: (card) => [...stepPages(card), ...timeSincePages(card)],
};
