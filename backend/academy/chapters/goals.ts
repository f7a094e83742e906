import type { Chapter } from './chapter';

/** Short enough to be finished in one sitting. */
export const goals: Chapter = {
  slug: 'goals',
  title: 'Goals',
  longTitle: 'Set Your Goals',
  subtitle: 'Decide what you are here for',
  intro:
    'Nobody improves everything at once. Read about two things that most people come for, choose what matters to you, and make the first step so small that you cannot miss it.',
  color: 'orange',
  icon: '🎯',
  guides: [
    ['Longevity & Lifespan Guide', '/guides/longevity-life-extension/', 'dna2.jpg'],
    ['Muscle & Strength Guide · Intro', '/guides/muscle-strength-building/', 'muscle2.jpg'],
  ],
  insights: [
    {
      title: 'Write down your why',
      description: 'A number on a scale moves nobody out of bed. What you want to be able to do in ten years does.',
      recommendation: 'Finish this sentence in your journal: I want to be healthy so that …',
      tip: 'If the answer does not move you, ask why once more.',
      days: 1,
    },
    {
      title: 'Tell somebody',
      description: 'A plan that another person knows of is harder to drop quietly, and easier to take up again.',
      recommendation: 'Tell one friend what you are working on, and ask them to ask you about it.',
      tip: 'Choose somebody whom you see every week.',
      days: 2,
      optional: true,
    },
    {
      title: 'Choose the smallest first step',
      description: 'Habits grow from what is easy to repeat. Two minutes every day beat an hour now and then.',
      recommendation: 'Pick one thing that takes two minutes, and tie it to something that you do anyway.',
      tip: 'After the coffee, before the shower, on the way home.',
      days: 1,
    },
  ],
};
