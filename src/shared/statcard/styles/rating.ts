import { bold, buttonShape, iconStyle, ifSmall, medium, paleBlue, sheetPart, textStyle } from '@/shared/styling';

/** Asks how the app is liked, and offers features to vote for. */
export const rating = sheetPart({
  teamAvatars: { flexDirection: 'row', justifyContent: 'center', marginTop: 24, marginBottom: 12 },
  ratingCardTitle: { ...textStyle(bold, ifSmall(18, 21)), textAlign: 'center', paddingHorizontal: 32 },
  ratingCardReviewButton: { borderRadius: 14, marginHorizontal: 24, marginTop: 16, backgroundColor: paleBlue(0.14) },
  ratingCardReviewButtonWrap: { flexDirection: 'row', alignItems: 'center', padding: 14 },
  ratingCardReviewButtonImage: { ...iconStyle(32), marginRight: 12 },
  ratingCardReviewStar: iconStyle(22, '#ffd25c'),
  ratingCardReviewButtonText: { flex: 1 },
  ratingCardReviewButtonTitle: textStyle(bold, 16),
  ratingCardReviewButtonSubtitle: textStyle(medium, 12, paleBlue(0.7)),
  ratingCardSecondaryActions: { flexDirection: 'row', justifyContent: 'center', marginTop: 14 },
  ratingCardSecondaryActionButton: { ...buttonShape(paleBlue(0.08)), marginHorizontal: 6 },
  ratingCardSecondaryActionButtonText: textStyle(medium, 13, paleBlue(0.85)),

  featureVoteItem: { borderRadius: 12, marginBottom: 6, backgroundColor: paleBlue(0.08) },
  featureVoteItemWrap: { flexDirection: 'row', alignItems: 'center', padding: 12 },
  featureVoteCheckbox: {
    width: 22,
    height: 22,
    borderRadius: 6,
    borderWidth: 1.5,
    borderColor: paleBlue(0.4),
    alignItems: 'center',
    justifyContent: 'center',
    marginRight: 12,
  },
  featureVoteCheckboxFill: { width: 12, height: 12, borderRadius: 3, backgroundColor: '#29befc' },
  featureVoteContent: { flex: 1 },
  featureVoteItemText: textStyle(medium, 14),
});
