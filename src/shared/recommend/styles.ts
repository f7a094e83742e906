/*
 * Holds the styles that the prompt, its score buttons and its offers share, in variants that the
 * components select with their `light` flag.
 */
import { defineSheet } from '@/shared/styling';
import { fonts } from '@/shared/theme';

/**
 * With `flex: 1` and an aspect ratio of 1, the eleven scores divide the row evenly and stay round
 * at any width up to 200. `scoreChosen`, `offerGreen` and `onColor` contain colours only and must
 * come after the base style in a list. `scoreChosen` also serves as the pressed style, so a press
 * can't shift the layout.
 */
export const sheet = defineSheet(({ colors, pick }) => ({
  question: { fontFamily: fonts.medium, fontSize: 18, lineHeight: 23, textAlign: 'center', color: colors.text },
  scores: { flexDirection: 'row', marginTop: 16 },
  score: {
    flex: 1,
    aspectRatio: 1,
    marginHorizontal: 2,
    borderWidth: 1,
    borderColor: pick('rgba(205,225,255,0.3)', 'rgba(20,50,80,0.28)'),
    borderRadius: 100,
    alignItems: 'center',
    justifyContent: 'center',
  },
  scoreChosen: { backgroundColor: '#1684ff', borderColor: '#1684ff' },
  number: { fontFamily: fonts.medium, fontSize: 14, color: colors.text },
  ends: { flexDirection: 'row', justifyContent: 'space-between', marginTop: 8, paddingHorizontal: 4 },
  end: { fontFamily: fonts.regular, fontSize: 12, lineHeight: 18, color: pick(colors.textSoft, colors.textMuted) },
  thanks: {
    marginTop: 8,
    fontFamily: fonts.medium,
    fontSize: 14,
    lineHeight: 18,
    textAlign: 'center',
    color: colors.text,
  },
  offers: { flexDirection: 'row', justifyContent: 'center', gap: 10, marginTop: 12 },
  offer: {
    paddingVertical: 9,
    paddingHorizontal: 18,
    borderWidth: 1,
    borderColor: pick('rgba(205,225,255,0.3)', 'rgba(20,50,80,0.28)'),
    borderRadius: 20,
  },
  offerGreen: { backgroundColor: '#30a569', borderColor: '#30a569' },
  offerText: { fontFamily: fonts.medium, fontSize: 14, color: colors.text },
  onColor: { color: '#fff' },
}));
