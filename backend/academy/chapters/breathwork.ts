import type { Chapter } from './chapter';

export const breathwork: Chapter = {
  slug: 'breathwork',
  title: 'Breathwork',
  longTitle: 'Breathe and Unwind',
  subtitle: 'The only part of your nervous system that you can steer',
  intro:
    'You cannot tell your heart to beat more slowly, but you can breathe out for longer, and then it does. A few minutes are enough, and nobody in the meeting will notice.',
  color: 'grey',
  icon: '💨',
  guides: [['Breathwork Guide', '/academy/breathwork/guide/', 'aurora.jpg']],
  insights: [
    {
      title: 'Breathe out for longer',
      description:
        'Each time you breathe out, your heart slows down a little. A long breath out calms you within a minute.',
      recommendation: 'Breathe in for four seconds and out for six, ten times.',
      tip: 'Do it in the queue, at the red light, in the lift.',
      days: 4,
    },
    {
      title: 'Draw a box',
      description: 'In, hold, out, hold, four seconds each: simple enough for bad moments.',
      recommendation: 'Practise box breathing for three minutes before your hardest task.',
      tip: 'Follow the edge of a window with your eyes.',
      days: 4,
    },
    {
      title: 'End the day quietly',
      description: 'Who takes the day to bed goes on working there.',
      recommendation: 'Listen to a recording of five minutes after you have put the phone away.',
      tip: 'Sit on the bed, not in it. You want to be awake for the end.',
      days: 5,
    },
  ],
};
