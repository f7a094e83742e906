import type { Chapter } from './chapter';

export const timing: Chapter = {
  slug: 'timing',
  title: 'Meal Timing',
  longTitle: 'Eat in Rhythm',
  subtitle: 'When matters almost as much as what',
  intro:
    'A body that digests cannot clean up. Give it twelve quiet hours, most of them at night, and you sleep better and wake up hungry for a real breakfast.',
  color: 'yellow',
  icon: '⏳',
  guides: [
    ['Fasting Guide', '/x/nutrition/how-to-make-fasting-fun/', 'clock2.jpg'],
    ['Hunger & Satiety', '/academy/food/hunger/', 'food3.jpg'],
  ],
  insights: [
    {
      title: 'Close the kitchen after dinner',
      description: 'What you eat late is digested while you should be recovering. Your pulse stays high for hours.',
      recommendation: 'Have your last bite three hours before you go to bed.',
      tip: 'Brush your teeth early. Nothing tastes good after that.',
      days: 4,
    },
    {
      title: 'Twelve hours without food',
      description: 'From seven to seven is enough to start with. You sleep through most of it.',
      recommendation: 'Leave twelve hours between dinner and breakfast.',
      tip: 'Water, tea and black coffee do not count.',
      days: 5,
    },
    {
      title: 'Wait ten minutes for a second helping',
      description: 'The feeling of being full takes a while to reach your head.',
      recommendation: 'Put the fork down, drink a glass of water, then decide.',
      tip: 'Still hungry? Then eat. Hunger is no mistake.',
      days: 3,
    },
  ],
};
