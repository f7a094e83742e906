/*
 * Supplies the chapter about better food as plain data. Its advice goes from adding protein and
 * vegetables to replacing packaged snacks, and its guides cover the same three subjects.
 */
import type { Chapter } from './chapter';

/**
 * The insights take 5 + 4 + 4 = 13 days, and their position in the array decides which one comes
 * next. Each page needs a slash at its start and end: the test removes one character on both
 * sides, so `/academy/food/fiber/` has to exist as the article `academy/food/fiber`.
 */
export const food: Chapter = {
  slug: 'food',
  title: 'Food Quality',
  longTitle: 'Eat Better Food',
  subtitle: 'Change what’s on your plate before you change how much',
  intro:
    'When people eat better food, they usually eat less of it, without counting anything. Protein and fiber keep you full, and whole foods give you both.',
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
      description: 'Protein keeps you full longer than anything else, and your muscles are made of it.',
      recommendation: 'Have a palm-sized portion of protein with every meal, including breakfast.',
      tip: 'Plan the protein first: eggs, yogurt, lentils, tofu or fish. Then build the meal around it.',
      days: 5,
    },
    {
      title: 'Fill half your plate with vegetables',
      description: 'They give you fiber and vitamins, and they take the place of something with more calories.',
      recommendation: 'At lunch and dinner, put the vegetables on your plate first.',
      tip: 'Frozen vegetables count, too. They’re often more nutritious than fresh ones that have traveled for a week.',
      days: 4,
    },
    {
      title: 'Read the label',
      description:
        'A long list of ingredients that you don’t have in your kitchen is a sign of ultra-processed food, and it’s easy to eat too much of that.',
      recommendation: 'Replace one packaged snack a day with fruit or nuts.',
      tip: 'Keep the fruit on the table and the cookies on the top shelf.',
      days: 4,
    },
  ],
};
