import { bold, button, entries, glyph, medium, pale, step, words } from '@/shared/styling';

/** Asks how the app is liked, and offers features to vote for. */
export const rating = entries({
  teamAvatars: { flexDirection: 'row', justifyContent: 'center', marginTop: 24, marginBottom: 12 },
  ratingCardTitle: { ...words(bold, step(18, 21)), textAlign: 'center', paddingHorizontal: 32 },
  ratingCardReviewButton: { borderRadius: 14, marginHorizontal: 24, marginTop: 16, backgroundColor: pale(0.14) },
  ratingCardReviewButtonWrap: { flexDirection: 'row', alignItems: 'center', padding: 14 },
  ratingCardReviewButtonImage: { ...glyph(32), marginRight: 12 },
  ratingCardReviewStar: glyph(22, '#ffd25c'),
  ratingCardReviewButtonText: { flex: 1 },
  ratingCardReviewButtonTitle: words(bold, 16),
  ratingCardReviewButtonSubtitle: words(medium, 12, pale(0.7)),
  ratingCardSecondaryActions: { flexDirection: 'row', justifyContent: 'center', marginTop: 14 },
  ratingCardSecondaryActionButton: { ...button(pale(0.08)), marginHorizontal: 6 },
  ratingCardSecondaryActionButtonText: words(medium, 13, pale(0.85)),

  featureVoteItem: { borderRadius: 12, marginBottom: 6, backgroundColor: pale(0.08) },
  featureVoteItemWrap: { flexDirection: 'row', alignItems: 'center', padding: 12 },
  featureVoteCheckbox: {
    width: 22,
    height: 22,
    borderRadius: 6,
    borderWidth: 1.5,
    borderColor: pale(0.4),
    alignItems: 'center',
    justifyContent: 'center',
    marginRight: 12,
  },
  featureVoteCheckboxFill: { width: 12, height: 12, borderRadius: 3, backgroundColor: '#29befc' },
  featureVoteContent: { flex: 1 },
  featureVoteItemText: words(medium, 14),
});
