import type { Chapter } from './chapter';

export const food: Chapter = {
  slug: 'food',
  title: 'Food Quality',
  longTitle: 'Eat Better Food',
  subtitle: 'Change what is on the plate before you change how much',
  intro:
    'Most people who eat better also eat less, without counting anything. Protein and fiber keep you full, and food that still looks like a plant or an animal brings both.',
  color: 'green',
  icon: '🥑',
  guides: [
    ['Protein Guide', '/academy/food/protein/', 'protein.jpg'],
    ['Fiber Guide', '/academy/food/fiber/', 'carbs.jpg'],
    ['The Dangers of Processed Food', '/academy/food/processing/', 'processing.jpg'],
  ],
  insights: [
    {
      title: 'Start with protein',
      description: 'Protein keeps you full for longer than anything else, and muscles are made of it.',
      recommendation: 'Have a palm-sized portion of protein in every meal, breakfast included.',
      tip: 'Eggs, yogurt, lentils, tofu, fish: what would be left if you took it off the plate?',
      days: 5,
    },
    {
      title: 'Fill half the plate with vegetables',
      description:
        'They bring fiber, water and most vitamins, and they take the place of something with more calories.',
      recommendation: 'At lunch and dinner put the vegetables on the plate first.',
      tip: 'Frozen ones count as well. They are often fresher than fresh ones.',
      days: 4,
    },
    {
      title: 'Read the list on the back',
      description: 'What has more than five ingredients, or one that no kitchen has, was made to be eaten too fast.',
      recommendation: 'Replace one packaged snack a day with fruit or nuts.',
      tip: 'Put the fruit on the table and the biscuits on the highest shelf.',
      days: 4,
    },
  ],
};
