/*
 * Static content for the chapter about when to eat and when to take a break from eating: two
 * guides and three insights.
 */
import type { Chapter } from './chapter';

/**
 * `currentInsight` copies the title, description and recommendation of an insight into its result,
 * but not `tip` or `days`. Nor does it use `days` as a limit: someone who practises "Take twelve
 * hours off" for eight days instead of five still gets all their completion times. New wording
 * here shows up in that result even for users who are already practising the insight.
 */
export const timing: Chapter = {
  slug: 'timing',
  title: 'Meal Timing',
  longTitle: 'Eat in Rhythm',
  subtitle: 'When you eat matters almost as much as what you eat',
  intro:
    'Your body can’t fully recover while it’s busy digesting. Give it twelve hours off, most of them overnight, and you’ll sleep better and wake up hungry for a real breakfast.',
  color: 'yellow',
  icon: '⏳',
  guides: [
    ['Fasting Guide', '/x/nutrition/how-to-make-fasting-fun/', 'clock2.jpg'],
    ['Hunger & Satiety', '/academy/food/hunger/', 'food3.jpg'],
  ],
  insights: [
    {
      title: 'Close the kitchen after dinner',
      description:
        'When you eat late, your body is still digesting while you sleep, and your heart rate stays high for hours.',
      recommendation: 'Have your last bite three hours before you go to bed.',
      tip: 'Brush your teeth right after dinner. Snacks are less tempting after that.',
      days: 4,
    },
    {
      title: 'Take twelve hours off',
      description: 'From 7 p.m. to 7 a.m. is a good start. You’ll sleep through most of it.',
      recommendation: 'Leave twelve hours between dinner and breakfast.',
      tip: 'Water, tea and black coffee are fine.',
      days: 5,
    },
    {
      title: 'Wait ten minutes before seconds',
      description: 'It takes a while for your brain to notice that you’re full.',
      recommendation: 'Put your fork down, drink a glass of water and then decide.',
      tip: 'Still hungry? Then go ahead and eat.',
      days: 3,
    },
  ],
};
