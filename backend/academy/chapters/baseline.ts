import type { Chapter } from './chapter';

export const baseline: Chapter = {
  slug: 'baseline',
  title: 'Baseline',
  longTitle: 'Know Your Baseline',
  subtitle: 'Measure first, change later',
  intro:
    'Before you change anything, find out what is normal for you. One ordinary week shows more than any advice: how you sleep, how much you move and what is on your plate.',
  color: 'blue',
  icon: '📍',
  guides: [
    ['Energy Expenditure Calculator', '/calories/', 'clock2.jpg'],
    ['HRV Guide', '/academy/sleep/hrv/', 'aurora.jpg'],
  ],
  insights: [
    {
      title: 'Photograph every meal',
      description: 'People forget a third of what they eat. A photo takes two seconds and forgets nothing.',
      recommendation: 'Take a picture of everything you eat and drink today, biscuits included.',
      tip: 'Leave the judging for later. This week you only look.',
      days: 3,
    },
    {
      title: 'Step on the scale at the same time',
      description: 'Weight goes up and down by two pounds within a day. Only mornings can be compared with mornings.',
      recommendation: 'Weigh yourself after getting up and before breakfast.',
      tip: 'Look at the line, not at the number of the day.',
      days: 3,
    },
    {
      title: 'Ask yourself how you are',
      description: 'A mood that is written down can be compared with sleep, sport and food. One that is not is gone.',
      recommendation: 'Answer the mood cards in the evening.',
      tip: 'The first answer that comes to mind is the right one.',
      days: 4,
    },
    {
      title: 'Measure again each season',
      description:
        'What is normal for you moves with the year. An old baseline makes every winter look like a setback.',
      recommendation: 'Every three months, live one ordinary week and compare it with this one.',
      tip: 'Put the next one into your calendar now.',
      days: 1,
      locked: true,
    },
  ],
};
