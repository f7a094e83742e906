import type { Chapter } from './chapter';

export const workouts: Chapter = {
  slug: 'workouts',
  title: 'Workouts',
  longTitle: 'Train With a Plan',
  subtitle: 'The best workout is the one that you repeat',
  intro:
    'Your heart, your lungs and your muscles grow with what you ask of them, as long as you keep asking. Most of it may feel easy. A little of it should not.',
  color: 'orange',
  icon: '🏃',
  guides: [['Cardio Guide', '/academy/exercise/cardio/', 'running.jpg']],
  insights: [
    {
      title: 'Give it a place in your week',
      description: 'A workout that has a day and an hour happens more often than one that waits for the right mood.',
      recommendation: 'Decide in the evening whether, when and where you train tomorrow.',
      tip: 'Put your shoes by the door.',
      days: 4,
    },
    {
      title: 'Slow enough to talk',
      description: 'Easy effort builds the heart, and you have recovered from it by the next morning.',
      recommendation: 'Run, ride or swim for half an hour at a pace at which you can speak whole sentences.',
      tip: 'If you have to breathe through your mouth, slow down.',
      days: 3,
    },
  ],
};
