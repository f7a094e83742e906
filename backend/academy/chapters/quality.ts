import type { Chapter } from './chapter';

export const quality: Chapter = {
  slug: 'quality',
  title: 'Meal Quality',
  longTitle: 'Build a Better Plate',
  subtitle: 'What the grade of a meal is made of',
  intro:
    'Each meal is graded by how well it fills you for its calories. Small swaps move a grade further than small portions do.',
  color: 'green',
  icon: '🥗',
  guides: [['The Dangers of Processed Food', '/academy/food/processing/', 'processing.jpg']],
  insights: [
    {
      title: 'Mend your most repeated meal',
      description: 'Most of what you eat is the same five meals.',
      recommendation: 'Change one ingredient of the meal that you eat most often.',
      tip: 'The grades of your food history show which one it is.',
      days: 5,
    },
    {
      title: 'Count colours',
      description: 'Each colour on a plate is another set of nutrients.',
      recommendation: 'Put three colours on your plate at lunch and at dinner.',
      tip: 'Frozen vegetables count.',
      days: 5,
    },
  ],
};
