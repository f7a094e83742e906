/*
 * Supplies the chapter about meditation as plain data, with a short daily session first and a body
 * scan after it.
 */
import type { Chapter } from './chapter';

/**
 * With 5 + 4 = 9 days and two insights, the body scan is the final one; an insight added after it
 * would take over that role. The type annotation makes the compiler check that the color is one of
 * those that `Chapter` allows.
 */
export const meditation: Chapter = {
  slug: 'meditation',
  title: 'Meditation',
  longTitle: 'Sit Still for a While',
  subtitle: 'Train your attention like a muscle',
  intro:
    'Meditation isn’t about having no thoughts. It’s about noticing that your mind has wandered, and coming back. Every time you come back counts as one repetition.',
  color: 'purple',
  icon: '🧘',
  guides: [['Breathwork Guide', '/academy/breathwork/guide/', 'aurora.jpg']],
  insights: [
    {
      title: 'Start with three minutes',
      description: 'A short session you do beats a long one you skip.',
      recommendation: 'Follow a three- to five-minute recording every day.',
      tip: 'Attach it to something you already do, such as your first coffee.',
      days: 5,
    },
    {
      title: 'Do a body scan',
      description: 'Your jaw and your shoulders are often tense long before you notice.',
      recommendation: 'Every evening, move your attention slowly through your body, from your feet to your head.',
      tip: 'You don’t have to change anything. Just notice.',
      days: 4,
    },
  ],
};
