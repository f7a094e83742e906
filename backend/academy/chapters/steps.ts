import type { Chapter } from './chapter';

export const steps: Chapter = {
  slug: 'steps',
  title: 'Steps',
  longTitle: 'Move All Day',
  subtitle: 'An hour of sport does not undo ten hours on a chair',
  intro:
    'Walking is the sport that nobody has to recover from. The first few thousand steps do the most, and they are hidden in a day that you have already planned.',
  color: 'green',
  icon: '👟',
  guides: [['Cardio Guide', '/academy/exercise/cardio/', 'running.jpg']],
  insights: [
    {
      title: 'Get up every hour',
      description: 'Two minutes on your feet are enough to wake up the large muscles of your legs.',
      recommendation: 'Stand up once in every hour that you sit.',
      tip: 'Take a small glass. You will have to fill it often.',
      days: 4,
    },
    {
      title: 'Walk one errand',
      description: 'A way that leads somewhere is easier to start than a walk for the sake of your health.',
      recommendation: 'Do one thing on foot today for which you would have taken the car or the train.',
      tip: 'Get off one stop earlier.',
      days: 5,
    },
  ],
};
