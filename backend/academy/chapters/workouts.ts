/*
 * Static content for the chapter about regular training: one guide and two insights.
 */
import type { Chapter } from './chapter';

/**
 * `slug` is the key by which progress.ts finds a chapter, and it is compared with the user's
 * `roadmap_chapter` attribute. If it changed, a user whose attribute still says 'workouts' would
 * have no current insight. The titles are not used for this lookup.
 */
export const workouts: Chapter = {
  slug: 'workouts',
  title: 'Workouts',
  longTitle: 'Train With a Plan',
  subtitle: 'The best workout is the one you keep doing',
  intro:
    'Your heart, lungs and muscles get stronger when you challenge them regularly. Most of your workouts can feel easy. A few of them shouldn’t.',
  color: 'orange',
  icon: '🏃',
  guides: [['Cardio Guide', '/academy/exercise/cardio/', 'running.jpg']],
  insights: [
    {
      title: 'Put it on your calendar',
      description:
        'If you wait until you’re in the mood, you’ll skip most of your workouts. Pick a day and a time instead.',
      recommendation: 'Every evening, decide when and where you’ll work out tomorrow.',
      tip: 'Put your shoes by the door.',
      days: 4,
    },
    {
      title: 'Go slow enough to talk',
      description: 'Easy workouts strengthen your heart, and you’ll have recovered by the next morning.',
      recommendation: 'Run, ride or walk for half an hour at a pace where you can still talk in full sentences.',
      tip: 'If you’re gasping for air, slow down.',
      days: 3,
    },
  ],
};
