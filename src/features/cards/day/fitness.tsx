import type { Family } from '../family';
import { TimeSince, timeSincePages } from '../workouts/timeSince';
import { Challenge, Cover, Leaderboard } from './friends';
import { StepCount, StepsOverlay, StepsPhoto, stepPages } from './steps';

export const fitness: Family<'fitness'> = {
  drawings: {
    steps1: { Foreground: StepCount },
    steps2: { Foreground: StepsOverlay },
    steps2_global: { Foreground: StepsOverlay },
    steps2_tighten: { Foreground: StepsOverlay },
    steps_photo: { Background: StepsPhoto, Foreground: StepsOverlay },
    leaderboard: { Foreground: Leaderboard },
    challenge: { Background: Cover, Foreground: Challenge },
    timesince_run: { Foreground: (card) => <TimeSince {...card} type="run" /> },
    timesince_bike: { Foreground: (card) => <TimeSince {...card} type="bike" /> },
    timesince_gym: { Foreground: (card) => <TimeSince {...card} type="gym" /> },
  },
  pages: (card) => [...stepPages(card), ...timeSincePages(card)],
};
