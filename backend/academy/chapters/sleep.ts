import type { Chapter } from './chapter';

export const sleep: Chapter = {
  slug: 'sleep',
  title: 'Sleep',
  longTitle: 'Optimize Your Sleep',
  subtitle: 'Everything is easier after a good night',
  intro:
    'Sleep repairs muscles, sorts memories and sets your appetite for the next day. You cannot force it, but you can prepare for it: with light, temperature and a rhythm that your body can rely on.',
  color: 'blue',
  icon: '🌙',
  guides: [
    ['Sleep Habits', '/academy/sleep/habits/', 'clock2.jpg'],
    ['HRV Guide', '/academy/sleep/hrv/', 'aurora.jpg'],
  ],
  insights: [
    {
      title: 'Get up at the same time',
      description:
        'Your inner clock is set in the morning, not in the evening. A fixed time to get up makes you tired at a fixed time as well.',
      recommendation: 'Choose a time and keep it within half an hour, at weekends too.',
      tip: 'After a short night get up as usual and go to bed earlier instead.',
      days: 5,
    },
    {
      title: 'See daylight before the screen',
      description:
        'Ten minutes outside, even under clouds, are many times brighter than any lamp. They tell your body that the day has begun.',
      recommendation: 'Go outside within an hour after getting up.',
      tip: 'Drink your coffee on the balcony or walk to the next stop.',
      days: 4,
    },
    {
      title: 'Make the bedroom cold and dark',
      description: 'To fall asleep your body has to lose about one degree. A cool room does half of the work.',
      recommendation: 'Sleep at 18 °C (65 °F) and cover every light that blinks.',
      tip: 'A warm shower helps: afterwards the skin gives off heat.',
      days: 4,
    },
    {
      title: 'No coffee after lunch',
      description: 'Half of the caffeine of a cup is still there six hours later, even if you fall asleep easily.',
      recommendation: 'Have your last coffee before two o’clock.',
      tip: 'Decaf after dinner keeps the ritual and drops the caffeine.',
      days: 3,
      optional: true,
    },
  ],
};
