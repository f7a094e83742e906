/*
 * Writes the sentence that appears beside the grade of an open section. The functions take the
 * same findings and pick the fields they need from the breakdown, some of them also the change
 * flags or the units. Several return early with a request to track something if their main figure
 * is missing, so the later lines can rely on it. Figures appear either as numbers or, through
 * `word`, as a grade in lower case inside the sentence.
 */
import type { HealthScoreRecord } from '@/core/insights/records';
import { TextUtils } from '@/core/text/TextUtils';
import { HealthScoreHelpers } from '@/shared/healthscore';

/**
 * A record may lack its breakdown; this type stands for one that exists. Single figures in it can
 * still be missing, so the sentences check for them.
 */
export type Breakdown = NonNullable<HealthScoreRecord['scoreBreakdown']>;

export interface Findings {
  breakdown: Breakdown;
  increasing?: boolean;
  decreasing?: boolean;
  /** The viewer's choice of units. */
  units?: string;
}

/** Sentences never use strict grades, even for users who have chosen them. */
const word = (value: number | undefined) => HealthScoreHelpers.getOwlGrade(value, false).toLowerCase();

/** For each section, the sentence beside its grade. */
export const SECTION_SENTENCES = {
  // Changes come first, and the case of both flags comes before either one alone. The figures, or
  // the request to track sleep, therefore appear only while nothing has clearly changed.
  sleep({ breakdown: { sleepTracked, sleepSeconds, rhrBpm, hrvMs }, increasing, decreasing }) {
    if (increasing && decreasing)
      return 'There have been some fluctuations in your sleep metrics lately, so focus on getting consistent sleep.';
    if (decreasing)
      return 'There has been a decrease detected here. But don’t worry, with some simple changes you can turn it around.';
    if (increasing)
      return 'Your score has been increasing recently! What you’re doing seems to be working, so keep up the good work.';
    if (!sleepTracked) return 'Track your sleep every night for insights about your sleep quality and health!';
    const nights = `Averaging ${TextUtils.durationFormat(sleepSeconds)} per night with ${sleepTracked}% of your sleep tracked recently.`;
    // HRV is mentioned only together with the heart rate. With 55 bpm and 60 ms the sentence ends
    // in "Averaged 55 bpm and 60 ms HRV."; with HRV alone it ends after the tracked percentage.
    return rhrBpm ? `${nights} Averaged ${rhrBpm} bpm${hrvMs ? ` and ${hrvMs} ms HRV` : ''}.` : nights;
  },

  activity({ breakdown: { activitySteps } }) {
    if (!activitySteps) return 'Track your steps in Quorvel for insights about your activity levels.';
    // The value 0 has already been handled above. From 75 on there is praise, from 40 to below 75
    // it says "Some days", and below 40 "Many days".
    if (activitySteps >= 75) return 'Your daily activity levels are great!';
    return `${activitySteps < 40 ? 'Many' : 'Some'} days have low steps recently. Avoid being sedentary for many hours and try to stay active each day.`;
  },

  exercise({ breakdown: { activityWorkouts }, increasing }) {
    // Only an increase alters this sentence. A decrease is not mentioned.
    const praise = increasing ? 'You have been exercising more recently! ' : '';
    return `${praise}Your recent strength and\u00a0cardio training seems ${word(activityWorkouts)}.`;
  },

  nutrition: ({ breakdown: { foodTracked, food } }) =>
    `You logged ${foodTracked ?? 0}% of your meals recently. Your average meal quality is ${word(food)}.`,

  bodyfat({ breakdown: { pounds, bodyfatPercent }, units }) {
    if (!pounds) return 'Track your weight and bodyfat for insights about your metabolic health.';
    // British users see kilograms here, like metric ones. Any other choice, or none, means pounds.
    // The number and the unit both depend on this flag, so they can't disagree.
    const metric = units === 'metric' || units === 'british';
    const weight = `${TextUtils.getFormattedWeight(pounds, metric)}\u00a0${metric ? 'kg' : 'pounds'}`;
    // A body fat of 0 counts as unknown, just like a missing one, and appears as a question mark.
    return `Your latest weight is around ${weight}\u00a0with ${bodyfatPercent || '?'}% bodyfat.`;
  },

  heart: ({ breakdown: { rhrBpm, vo2max } }) =>
    rhrBpm
      ? `Your heart rate at night is around ${rhrBpm}\u00a0bpm. Your VO₂ Max is ${word(vo2max)}.`
      : 'Track your heart rate during sleep and\u00a0exercise to measure your cardiovascular health.',

  mind({ breakdown: { meditation, mood, stress } }) {
    // The praise stands in front of both possible sentences, so meditation is acknowledged even
    // without a mood. A mood of 0 is a real figure and is shown as 0%.
    const praise = meditation ? 'You have been meditating recently! ' : '';
    if (typeof mood !== 'number') return `${praise}Track your mood for insights about your stress and happiness.`;
    return `${praise}Your recent mood is around ${mood}% with\u00a0${word(stress)} stress levels.`;
  },
} satisfies Record<string, (findings: Findings) => string>;
