import type { Chapter } from './chapter';

export const glucose: Chapter = {
  slug: 'glucose',
  title: 'Glucose',
  longTitle: 'Steady Blood Sugar',
  subtitle: 'Energy without the crash',
  intro:
    'After a sweet meal your blood sugar climbs, and then it falls below the point from which it started. That is when you get tired and want something sweet. The same food can do less, if you eat it in another order.',
  color: 'orange',
  icon: '🍬',
  guides: [
    ['Glucose Guide', '/academy/glucose/guide/', 'carbs.jpg'],
    ['Alcohol Guide', '/academy/food/alcohol/', 'food3.jpg'],
  ],
  insights: [
    {
      title: 'Drink your water, eat your fruit',
      description: 'Liquid sugar reaches the blood within minutes and does not fill you at all.',
      recommendation: 'Drink nothing sweet today: no soda, no juice, no syrup in the coffee.',
      tip: 'Sparkling water with lemon is still a drink with bubbles.',
      days: 4,
    },
    {
      title: 'Keep the bread for the end',
      description: 'Vegetables and protein slow down what comes after them. The curve gets flatter with the same food.',
      recommendation: 'Eat salad or vegetables first and starch last.',
      tip: 'In a restaurant ask for the bread together with the main course.',
      days: 3,
    },
    {
      title: 'Walk after dinner',
      description: 'Muscles take sugar out of the blood without any help from insulin, but only while they work.',
      recommendation: 'Walk for ten minutes within half an hour after your largest meal.',
      tip: 'Make it the walk on which you call somebody.',
      days: 5,
    },
  ],
};
