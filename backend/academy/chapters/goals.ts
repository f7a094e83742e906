import type { Chapter } from './chapter';

/** This chapter is so short that it can be finished in one sitting. */
export const goals: Chapter = {
  slug: 'goals',
  title: 'Goals',
  longTitle: 'Set Your Goals',
  subtitle: 'Decide what matters to you',
  intro:
    'Nobody can change everything at once. Read about two goals that many people have, choose the one that matters to you, and make your first step so small that you can’t fail.',
  color: 'orange',
  icon: '🎯',
  guides: [
    ['Longevity & Lifespan Guide', '/guides/longevity-life-extension/', 'dna2.jpg'],
    ['Muscle & Strength Guide · Intro', '/guides/muscle-strength-building/', 'muscle2.jpg'],
  ],
  insights: [
    {
      title: 'Write down your why',
      description:
        'A number on the scale won’t get you out of bed in the morning. Knowing what you want to be able to do in ten years will.',
      recommendation: 'Finish this sentence in your journal: I want to be healthy so that …',
      tip: 'If your answer doesn’t move you, ask yourself why again.',
      days: 1,
    },
    {
      title: 'Tell someone',
      description: 'A plan is harder to give up when someone else knows about it.',
      recommendation: 'Tell a friend what you’re working on, and ask them to check in on you.',
      tip: 'Choose someone you see every week.',
      days: 2,
      optional: true,
    },
    {
      title: 'Start small',
      description:
        'Habits grow from things that are easy to repeat. Two minutes every day beat an hour every now and then.',
      recommendation: 'Pick one thing that takes two minutes, and attach it to something you already do every day.',
      tip: 'After your coffee, before your shower or on your way home all work well.',
      days: 1,
    },
  ],
};
