import type { Chapter } from './chapter';

export const meditation: Chapter = {
  slug: 'meditation',
  title: 'Meditation',
  longTitle: 'Sit Still for a While',
  subtitle: 'Attention can be trained like a muscle',
  intro:
    'Meditating does not mean having no thoughts. It means noticing that you have wandered off, and coming back. Each return is one repetition.',
  color: 'purple',
  icon: '🧘',
  guides: [['Breathwork Guide', '/academy/breathwork/guide/', 'aurora.jpg']],
  insights: [
    {
      title: 'Begin with three minutes',
      description: 'A short session that happens is worth more than a long one that does not.',
      recommendation: 'Follow a recording of three to five minutes every day.',
      tip: 'Tie it to something you do anyway, like the first coffee.',
      days: 5,
    },
    {
      title: 'Scan your body',
      description: 'Tension shows in the jaw and the shoulders before you know of it.',
      recommendation: 'Go through your body from the feet up, once each evening.',
      tip: 'You need not change anything. Noticing is enough.',
      days: 4,
    },
  ],
};
