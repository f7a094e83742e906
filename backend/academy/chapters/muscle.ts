import type { Chapter } from './chapter';

export const muscle: Chapter = {
  slug: 'muscle',
  title: 'Muscle',
  longTitle: 'Build Muscle',
  subtitle: 'The organ that keeps you independent',
  intro:
    'From thirty on you lose muscle every year, unless you ask for it. Two short workouts a week, enough protein and enough sleep turn that around at any age.',
  color: 'purple',
  icon: '💪',
  guides: [
    ['Resistance Training', '/academy/exercise/resistance/', 'resistance.jpg'],
    ['Creatine Guide', '/academy/muscle/creatine/', 'protein.jpg'],
  ],
  insights: [
    {
      title: 'Lift something heavy twice a week',
      description: 'Push, pull, squat, carry: four movements reach nearly every muscle you have.',
      recommendation: 'Plan two workouts of thirty minutes with at least a day between them.',
      tip: 'Write them into the calendar like a meeting with somebody you like.',
      days: 7,
    },
    {
      title: 'Stop two repetitions early',
      description: 'Muscles grow from what is hard, not from what hurts. Clean repetitions also spare your joints.',
      recommendation: 'End each set when you could do two more.',
      tip: 'If you could do five more, take a heavier weight next time.',
      days: 7,
    },
    {
      title: 'Feed the muscle',
      description: 'Your body can build for a day or two after a workout, if there is something to build with.',
      recommendation: 'Eat 25 grams of protein within a few hours after training.',
      tip: 'That is a cup of yogurt with nuts, or three eggs.',
      days: 5,
    },
  ],
};
