/*
 * Supplies the chapter about strength training as plain data: first the workouts, then how hard
 * each set should be, then the protein that muscles need.
 */
import type { Chapter } from './chapter';

/**
 * The insights take 7 + 7 + 5 = 19 days. The first needs its full week, because it asks for two
 * workouts a week with a day in between; with fewer days there might be no room for both. Each
 * guide is a tuple of title, page and cover, and as all three are strings, the compiler doesn't
 * notice if two are swapped.
 */
export const muscle: Chapter = {
  slug: 'muscle',
  title: 'Muscle',
  longTitle: 'Build Muscle',
  subtitle: 'Stay strong and independent at any age',
  intro:
    'From about the age of thirty, you lose a little muscle every year unless you use it. Two short workouts a week, enough protein and enough sleep can turn that around at any age.',
  color: 'purple',
  icon: '💪',
  guides: [
    ['Resistance Training', '/academy/exercise/resistance/', 'resistance.jpg'],
    ['Creatine Guide', '/academy/muscle/creatine/', 'protein.jpg'],
  ],
  insights: [
    {
      title: 'Lift something heavy twice a week',
      description: 'Push, pull, squat, carry: four movements work nearly every muscle you have.',
      recommendation: 'Plan two thirty-minute workouts, with at least one day in between.',
      tip: 'Put them on your calendar as if you were meeting a friend.',
      days: 7,
    },
    {
      title: 'Stop two repetitions early',
      description: 'It should feel hard, but it shouldn’t hurt. Good form protects your joints.',
      recommendation: 'End each set when you could still do two more repetitions.',
      tip: 'If you could do five more, use a heavier weight next time.',
      days: 7,
    },
    {
      title: 'Feed your muscles',
      description: 'Your body builds muscle for a day or two after a workout, as long as it has the protein to do it.',
      recommendation: 'Eat 25 grams of protein within a few hours of your workout.',
      tip: 'That’s a cup of Greek yogurt with nuts, or three eggs and a slice of cheese.',
      days: 5,
    },
  ],
};
