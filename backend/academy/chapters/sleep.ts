/*
 * Static content for the sleep chapter, from which progress.ts also builds sample history, because
 * 'sleep' is one of the finished chapters there.
 */
import type { Chapter } from './chapter';

/**
 * The `days` values spread out the sample history. `stepsOf` starts the first insight 51 days
 * before `referenceDay`, and 5, 4 and 4 days take it to 46, 42 and 38. The last insight would run
 * until 35, but the chapter ends at 36, so it gets two entries instead of three. `optional`
 * doesn't take an insight out of this history, but `locked` would. Both guides are read on day 52,
 * half an hour apart.
 */
export const sleep: Chapter = {
  slug: 'sleep',
  title: 'Sleep',
  longTitle: 'Optimize Your Sleep',
  subtitle: 'Everything is easier after a good night',
  intro:
    'While you sleep, your body repairs your muscles, sorts your memories and resets your appetite. You can’t force yourself to sleep, but you can prepare for it with light, temperature and a steady schedule.',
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
        'Your body clock is set in the morning, not at night. If you get up at the same time every day, you’ll get tired at the same time, too.',
      recommendation: 'Choose a time and stick to it within half an hour, even on weekends.',
      tip: 'After a short night, get up as usual and go to bed earlier instead.',
      days: 5,
    },
    {
      title: 'Get daylight before screen time',
      description:
        'Even on a cloudy day, it’s many times brighter outside than under any lamp. Ten minutes of daylight tell your body that the day has begun.',
      recommendation: 'Go outside within an hour of getting up.',
      tip: 'Have your coffee on the balcony, or walk to the next bus stop.',
      days: 4,
    },
    {
      title: 'Make your bedroom cool and dark',
      description: 'Your body needs to cool down by about two degrees to fall asleep. A cool room does half the work.',
      recommendation: 'Set your bedroom to about 65 °F (18 °C) and cover any blinking lights.',
      tip: 'A warm shower helps, because your body cools down afterward.',
      days: 4,
    },
    {
      title: 'No coffee after lunch',
      description:
        'Six hours after a cup of coffee, about half the caffeine is still in your body, even if you fall asleep easily.',
      recommendation: 'Have your last coffee before 2 p.m.',
      tip: 'If you’d miss your coffee after dinner, switch to decaf.',
      days: 3,
      optional: true,
    },
  ],
};
