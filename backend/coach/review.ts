import type { Person } from '../account/person';
import type { Backend } from '../backend';
import { platesOf } from './plates';
import { latestScore } from './score';

/** The figures behind a coach's written review; its words are attributes of the member. */
export function dataReview(backend: Backend, owner: Person, origin: string) {
  const latest = latestScore(backend, owner);
  if (!latest) return {};
  const { weight, activity, sleep, mood, food, food_tracked } = latest.score.score_breakdown;
  const { by, repeated } = platesOf(backend, owner, origin);
  const { low, high } = by('score');
  return {
    healthscore: latest.score,
    subscores: { weight, activity, sleep, mood, food, food_tracked },
    best_meals: high.slice(0, 4),
    worst_meals: low.slice(0, 4),
    repeat_meals: repeated,
  };
}

/** What the coach has written in the review, by data key, and the three tips to remember. */
export const reviewNotes: readonly [slug: string, value: string][] = [
  [
    'datareview_weight',
    'Down slowly and steadily. This is the pace at which weight stays off, so please do not eat less.',
  ],
  [
    'datareview_steps',
    'You reach your steps on working days because you walk to the train. Holidays were your best weeks.',
  ],
  [
    'datareview_workouts',
    'Two runs and one or two strength workouts a week: this is a good mix. Keep the pauses between them.',
  ],
  [
    'datareview_runs',
    'Your long run grows by about a kilometre a month. Your knee has kept up, so we can go on like this.',
  ],
  [
    'datareview_sleep',
    'Enough at weekends, half an hour short on work nights. This is where most of your score is hidden.',
  ],
  [
    'datareview_hrv',
    'It rises with your fitness and falls after late evenings. Look at it in the morning after a party.',
  ],
  ['datareview_rhr', 'A resting heart rate in the fifties is very good. The bump in the curve was your cold.'],
  ['datareview_mood', 'Your best days have two things in common: you moved, and you slept more than seven hours.'],
  ['datareview_stress', 'Higher from Monday to Wednesday. Put the breathing exercise before the first meeting.'],
  ['datareview_protein', 'Good at lunch and dinner, hardly any at breakfast. Yogurt or eggs would close the gap.'],
  ['datareview_fiber', 'On days with lentils or oats you are above 25 grams. Have one of them every day.'],
  [
    'datareview_repeatmeals',
    'What you eat every week counts most. Improve one of these a little and you gain fifty times a year.',
  ],
  ['datareview_topmeals', 'Colourful, filling and quick. Keep a list of them on the fridge.'],
  [
    'datareview_worstmeals',
    'Nothing here is forbidden. Add something green or a piece of fish, and they move to the list above.',
  ],
  ['tip1', 'Be in bed by half past ten from Sunday to Thursday.'],
  ['tip2', 'Have 20 grams of protein at breakfast.'],
  ['tip3', 'Walk for ten minutes after dinner, whatever the weather.'],
];
