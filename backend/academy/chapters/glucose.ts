/*
 * Supplies the chapter about steady blood sugar as plain data: what to drink, in which order to
 * eat, and when to walk.
 */
import type { Chapter } from './chapter';

/**
 * The insights take 4 + 3 + 5 = 12 days. The path of a guide doesn't have to contain the slug of
 * its chapter: the one about alcohol lies below `/academy/food/` and is still listed here. Moving
 * that article therefore affects this chapter, although the food chapter doesn't mention it.
 */
export const glucose: Chapter = {
  slug: 'glucose',
  title: 'Glucose',
  longTitle: 'Steady Blood Sugar',
  subtitle: 'Energy without the crash',
  intro:
    'After a sweet meal, your blood sugar shoots up and then drops below where it started. That’s when you feel tired and crave something sweet. Often you don’t need to change what you eat, only the order in which you eat it.',
  color: 'orange',
  icon: '🍬',
  guides: [
    ['Glucose Guide', '/academy/glucose/guide/', 'carbs.jpg'],
    ['Alcohol Guide', '/academy/food/alcohol/', 'food3.jpg'],
  ],
  insights: [
    {
      title: 'Drink your water, eat your fruit',
      description: 'Sugar from a drink reaches your blood within minutes, and it doesn’t fill you up.',
      recommendation: 'Don’t have any sweet drinks today: no soda, no juice, no syrup in your coffee.',
      tip: 'Miss the bubbles? Try sparkling water with lemon.',
      days: 4,
    },
    {
      title: 'Save the bread for last',
      description:
        'Vegetables and protein slow down the sugar from whatever you eat after them. Same food, flatter curve.',
      recommendation: 'Start with salad or vegetables, and eat bread, rice or potatoes last.',
      tip: 'At a restaurant, ask for the bread to come with your main course.',
      days: 3,
    },
    {
      title: 'Walk after dinner',
      description: 'Working muscles pull sugar out of your blood, even without insulin.',
      recommendation: 'Take a ten-minute walk within half an hour of your biggest meal.',
      tip: 'Use the time to call a friend.',
      days: 5,
    },
  ],
};
