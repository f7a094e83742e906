/*
 * Supplies the chapter about slow breathing as plain data, from a quick exercise for any moment to
 * a quiet end of the day. The import is needed for its type alone and is gone at runtime.
 */
import type { Chapter } from './chapter';

/**
 * The insights take 4 + 4 + 5 = 13 days in this order. The meditation chapter links to the same
 * guide with the same cover, so a new address for that article has to be entered in both chapters.
 */
export const breathwork: Chapter = {
  slug: 'breathwork',
  title: 'Breathwork',
  longTitle: 'Breathe and Unwind',
  subtitle: 'The fastest way to calm your nervous system',
  intro:
    'You can’t tell your heart to slow down. But when you breathe out slowly, it follows. A few minutes are enough, and nobody in the meeting will notice.',
  color: 'grey',
  icon: '💨',
  guides: [['Breathwork Guide', '/academy/breathwork/guide/', 'aurora.jpg']],
  insights: [
    {
      title: 'Breathe out for longer',
      description:
        'Every time you breathe out, your heart slows down a little. Longer out-breaths can calm you within a minute.',
      recommendation: 'Breathe in for four seconds and out for six, ten times.',
      tip: 'Try it in line, at a red light or in the elevator.',
      days: 4,
    },
    {
      title: 'Try box breathing',
      description: 'In, hold, out, hold, for four seconds each. It’s simple enough to remember when you’re stressed.',
      recommendation: 'Do three minutes of box breathing before your hardest task of the day.',
      tip: 'Trace the edges of a window with your eyes as you breathe.',
      days: 4,
    },
    {
      title: 'End your day quietly',
      description: 'It’s hard to fall asleep while your mind is still at work.',
      recommendation: 'Listen to a five-minute recording as the last thing you do on your phone.',
      tip: 'Sit on your bed instead of lying in it, so you don’t drift off halfway through.',
      days: 5,
    },
  ],
};
