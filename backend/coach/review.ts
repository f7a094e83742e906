/*
 * Collects the figures that go with a coach's written review, and holds the sample texts for one.
 * `dataReview` finds the day of the review, then asks for the latest score and the meal statistics
 * as of that day. `addSampleHistory` stores the texts with the same age as the `data_review_by`
 * attribute, so the sample's texts and figures refer to the same day.
 */
import type { Person } from '../account/person';
import type { Backend } from '../backend';
import { mealStatistics } from './mealScores';
import { latestScore } from './score';

/**
 * Returns the figures on which a coach has based a written review. The texts of the review are attributes of the member.
 */
export function dataReview(backend: Backend, owner: Person, origin: string) {
  // This attribute marks that a review exists, and its creation time gives the date. The time is
  // converted to a day of the member's own life. Without a review, today is used.
  const written = owner.attributes.find(({ slug }) => slug === 'data_review_by');
  const day = written ? owner.life.dayAt(Date.parse(written.created_time)) : owner.life.today();
  const latest = latestScore(backend, owner, day);
  // Without a score there is nothing to break down, so the response is an empty object and the
  // meals aren't loaded.
  if (!latest) return {};
  const { weight, activity, sleep, mood, food, food_tracked } = latest.score.score_breakdown;
  // Passing `day` keeps the meals in the month before the review. With the default, they would
  // move on every day while the texts stayed the same.
  const { by, repeated } = mealStatistics(backend, owner, origin, day);
  const { low, high } = by('score');
  // Both lists start with their most extreme meal, so the first four are the best and the worst.
  // They can be shorter: five different pictured meals give only two on each side.
  return {
    healthscore: latest.score,
    subscores: { weight, activity, sleep, mood, food, food_tracked },
    best_meals: high.slice(0, 4),
    worst_meals: low.slice(0, 4),
    repeat_meals: repeated,
  };
}

/**
 * The coach's texts in the data review of a sample member, and three tips to remember. Each text is stored as an attribute
 * of the member, under its slug.
 */
export const sampleReviewTexts: readonly [slug: string, value: string][] = [
  ['datareview_weight', 'Slowly and steadily down. That’s the pace that lasts, so please don’t eat any less.'],
  [
    'datareview_steps',
    'You reach your goal on workdays because you walk to the train. Your vacation was your best time of all.',
  ],
  [
    'datareview_workouts',
    'Two runs and one or two strength workouts a week: that’s a good mix. Keep the rest days in between.',
  ],
  [
    'datareview_runs',
    'Your long run gets a little longer every month, and your knee is keeping up. Let’s keep going like this.',
  ],
  [
    'datareview_sleep',
    'You get enough on weekends, but you’re half an hour short on work nights. Nothing would raise your score more.',
  ],
  ['datareview_hrv', 'It goes up as you get fitter and drops after a late night. Check it the morning after a party.'],
  ['datareview_rhr', 'A resting heart rate in the fifties is very good. The bump in the chart was your cold.'],
  ['datareview_mood', 'Your best days have two things in common: you moved, and you slept more than seven hours.'],
  ['datareview_stress', 'Higher from Monday to Wednesday. Try a breathing exercise before your first meeting.'],
  ['datareview_protein', 'Plenty at lunch and dinner, but hardly any at breakfast. Yogurt or eggs would fix that.'],
  ['datareview_fiber', 'You get more than 25 grams on days with lentils or oats. Try to have one of them every day.'],
  [
    'datareview_repeatmeals',
    'The meals you eat every week matter most. Make one of them a little better, and it pays off fifty times a year.',
  ],
  ['datareview_topmeals', 'Colorful, filling and quick. Put a list of these on your fridge.'],
  [
    'datareview_worstmeals',
    'Nothing here is off-limits. Add some greens or a piece of fish, and these meals move up to the list above.',
  ],
  ['tip1', 'Be in bed by 10:30 p.m. from Sunday to Thursday.'],
  ['tip2', 'Have 20 grams of protein at breakfast.'],
  ['tip3', 'Take a ten-minute walk after dinner, rain or shine.'],
];
