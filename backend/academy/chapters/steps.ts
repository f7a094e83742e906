/*
 * Static content for the chapter about moving throughout the day: one guide and two insights.
 */
import type { Chapter } from './chapter';

/**
 * With two insights, the valid positions are 1 and 2. For '3', `currentInsight` would read
 * `insights[2]`, find nothing and return undefined, so removing an insight leaves users who are at
 * the last position without a current one.
 */
export const steps: Chapter = {
  slug: 'steps',
  title: 'Steps',
  longTitle: 'Move All Day',
  subtitle: 'An hour at the gym doesn’t make up for ten hours in a chair',
  intro:
    'Walking is the one workout you never have to recover from. The first few thousand steps do the most for you, and you can fit them into the day you’ve already planned.',
  color: 'green',
  icon: '👟',
  guides: [['Cardio Guide', '/academy/exercise/cardio/', 'running.jpg']],
  insights: [
    {
      title: 'Get up every hour',
      description: 'Two minutes on your feet are enough to wake up the big muscles in your legs.',
      recommendation: 'Stand up at least once an hour.',
      tip: 'Use a small water glass. You’ll have to get up to refill it.',
      days: 4,
    },
    {
      title: 'Run an errand on foot',
      description: 'It’s easier to get going when you have somewhere to be.',
      recommendation: 'Today, walk somewhere you would usually drive or take the train.',
      tip: 'Get off one stop earlier.',
      days: 5,
    },
  ],
};
