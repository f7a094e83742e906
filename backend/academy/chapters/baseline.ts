/*
 * Supplies the texts and links of the chapter in which users observe an ordinary week before they
 * change anything. It holds data only; chapters/index.ts places it second, right after the goals.
 */
import type { Chapter } from './chapter';

/**
 * The three practised insights take 3 + 3 + 4 = 10 days. The fourth is locked, so it has to stay
 * at the end, and a new practised insight belongs before it. The check in mood is then the final
 * one. If `locked` were removed, the seasonal reminder would become a fourth insight to practise.
 */
export const baseline: Chapter = {
  slug: 'baseline',
  title: 'Baseline',
  longTitle: 'Know Your Baseline',
  subtitle: 'Measure now, change later',
  intro:
    'Before you change anything, find out what’s normal for you. One ordinary week tells you more than any advice: how you sleep, how much you move and what’s on your plate.',
  color: 'blue',
  icon: '📍',
  guides: [
    ['Energy Expenditure Calculator', '/calories/', 'clock2.jpg'],
    ['HRV Guide', '/academy/sleep/hrv/', 'aurora.jpg'],
  ],
  insights: [
    {
      title: 'Photograph every meal',
      description: 'We forget a surprising amount of what we eat. A photo takes two seconds and doesn’t forget.',
      recommendation: 'Take a picture of everything you eat and drink today, cookies included.',
      tip: 'Don’t judge yourself. This week is just for observing.',
      days: 3,
    },
    {
      title: 'Step on the scale at the same time',
      description: 'Your weight can change by two pounds within a single day. Compare mornings with mornings.',
      recommendation: 'Weigh yourself after you get up and before you have breakfast.',
      tip: 'Watch the trend, not today’s number.',
      days: 3,
    },
    {
      title: 'Check in with yourself',
      description: 'Once you track your mood, you can see how it goes with your sleep, your workouts and your meals.',
      recommendation: 'Answer the mood cards in the evening.',
      tip: 'Go with your first answer.',
      days: 4,
    },
    {
      title: 'Measure again each season',
      description:
        'What’s normal for you changes with the seasons. Compare every winter with last summer, and it will look like a setback.',
      recommendation: 'Every three months, track one ordinary week and compare it with this one.',
      tip: 'Put the next one on your calendar now.',
      days: 1,
      locked: true,
    },
  ],
};
