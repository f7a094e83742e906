/*
 * Maps the name of each fitness layout to the components that draw it, and joins the web pages of
 * the steps and time-since cards into one list.
 */
import type { LayoutGroup } from '../layoutGroup';
import { TimeSince, timeSinceWebPages } from '../workouts/timeSince';
import { Challenge, ChallengeBackground, Leaderboard } from './friends';
import { StepCount, StepsOverlay, StepsPhoto, stepWebPages } from './steps';

/**
 * The time-since layouts share one component and differ in `type`, which comes after the spread so
 * that no property of the card can override it.
 */
export const fitnessLayouts: LayoutGroup<'fitness'> = {
  drawings: {
    steps1: { Foreground: StepCount },
    steps2: { Foreground: StepsOverlay },
    steps2_global: { Foreground: StepsOverlay },
    steps2_tighten: { Foreground: StepsOverlay },
    steps_photo: { Background: StepsPhoto, Foreground: StepsOverlay },
    leaderboard: { Foreground: Leaderboard },
    challenge: { Background: ChallengeBackground, Foreground: Challenge },
    timesince_run: { Foreground: (card) => <TimeSince {...card} type="run" /> },
    timesince_bike: { Foreground: (card) => <TimeSince {...card} type="bike" /> },
    timesince_gym: { Foreground: (card) => <TimeSince {...card} type="gym" /> },
  },
  pages: (card) => [...stepWebPages(card), ...timeSinceWebPages(card)],
};
