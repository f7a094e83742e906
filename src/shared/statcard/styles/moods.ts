/*
 * Draws a score as a small outlined circle with text in it. The base entry holds the shape, the
 * border width and a neutral pair of colours; the coloured entries replace only that pair, so they
 * must come after the base in a style list. Text colours are separate and have to be picked for
 * the same score.
 */
import { bold, circle, sheetPart, textStyle } from '@/shared/styling';

/**
 * Returns a fill and its border colour, nothing about position, unlike the band of the measures
 * module used by the sibling sheets.
 */
const band = (backgroundColor: string, borderColor: string) => ({ backgroundColor, borderColor });

/** A mood on a chart, in the colour of its score. */
export const moods = sheetPart({
  moodScoreCircle: {
    ...circle(26),
    position: 'absolute',
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1.5,
    ...band('rgba(205,225,255,0.14)', 'rgba(205,225,255,0.5)'),
  },
  moodCircleRedLower: band('rgba(194,43,78,0.4)', '#c22b4e'),
  moodCircleRed: band('rgba(247,44,82,0.4)', '#f72c52'),
  moodCircleOrange: band('rgba(236,112,35,0.4)', '#ef7023'),
  moodCircleYellow: band('rgba(215,209,48,0.35)', '#d7d130'),
  moodCircleGreen2: band('rgba(132,199,60,0.35)', '#84c73c'),
  moodCircleGreen: band('rgba(60,199,128,0.35)', '#3cc780'),
  moodScoreCircleText: textStyle(bold, 11, '#fff', 14),
  moodScoreCircleTextRed: { color: '#ffb3c0' },
  moodScoreCircleTextOrange: { color: '#ffd0ae' },
  moodScoreCircleTextYellow: { color: '#fff8a8' },
  moodScoreCircleTextGreen2: { color: '#deffb5' },
  moodScoreCircleTextGreen: { color: '#b9ffdb' },
  moodScoreCircleTextSmall: { fontSize: 9, lineHeight: 11 },
});
