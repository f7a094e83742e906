/*
 * Styles a list of the week's goals under a centred title, and a card for one goal. On that card
 * `space-between` pushes the outer blocks apart, so `goalTop` keeps to the upper edge and
 * `goalBottom`, with the week's progress and the bar, to the lower one. The bar, its fill and the
 * fill's inner view share a height of 24, and the radius of 12 is half of it: change them together
 * or the ends stop being round.
 */
import { bold, buttonShape, fill, iconStyle, ifSmall, medium, paleBlue, sheetPart, textStyle } from '@/shared/styling';

/**
 * The text is absolute, so it takes no room in the bar and does not affect the fill's width. It
 * has no side of its own: `goalProgressBarFillTextLeft` or `goalProgressBarFillTextRight` sets it
 * 12 points from one end. `as const` keeps `position` a literal type, not a plain string.
 */
const progressText = { ...textStyle(bold, 12), position: 'absolute', top: 4 } as const;

/** The week's goals, and the card of a single one. */
export const goals = sheetPart({
  goals: { ...fill, alignItems: 'center', paddingTop: ifSmall(20, 28), paddingHorizontal: 16 },
  goalsTitleImage: { ...iconStyle(ifSmall(60, 76)), marginBottom: 8 },
  goalsTitleImageSmaller: { width: 44, height: 44, marginBottom: 4 },
  goalsTitleText: { ...textStyle(bold, ifSmall(18, 21)), textAlign: 'center' },
  goalsTitleCountdownText: { ...textStyle(medium, 13, '#72f1f1'), textAlign: 'center' },
  goalsTitleSubtitleText: { ...textStyle(medium, ifSmall(12, 14), paleBlue(0.75)), textAlign: 'center', marginTop: 6 },
  goalsList: { alignSelf: 'stretch', marginTop: 12 },
  newGoalButton: { ...buttonShape('#0b6be3'), marginTop: 18 },
  newGoalButtonText: textStyle(bold, 14),

  goalCardContainer: { ...fill, justifyContent: 'space-between' },
  goalCardGradient: { ...fill, resizeMode: 'stretch' },
  goalTop: { padding: 20 },
  goalCardIcon: { ...iconStyle(56), marginBottom: 10 },
  goalCardLabelWrap: { alignSelf: 'flex-start' },
  goalCardLabel: { borderRadius: 9, paddingHorizontal: 8, paddingVertical: 2, backgroundColor: 'rgba(0,10,20,0.4)' },
  goalCardLabelText: { ...textStyle(medium, 11), letterSpacing: 1.2 },
  goalCardTimestamp: textStyle(medium, 12, paleBlue(0.75)),
  goalCardTitle: { ...textStyle(bold, ifSmall(22, 26)), marginTop: 6 },
  goalCardSubtitle: textStyle(medium, 14, paleBlue(0.8)),
  goalBottom: { padding: 20 },
  goalWeekProgress: { flexDirection: 'row', justifyContent: 'space-between', marginBottom: 12 },
  goalWeekProgressLabel: { ...textStyle(medium, 10, paleBlue(0.7)), textAlign: 'center' },
  goalWeekProgressImage: iconStyle(24),
  goalProgressBar: { height: 24, borderRadius: 12, overflow: 'hidden', backgroundColor: paleBlue(0.14) },
  goalProgressBarFill: { height: 24, borderRadius: 12, backgroundColor: '#18ad69' },
  goalProgressBarFillView: { height: 24, justifyContent: 'center' },
  goalProgressBarFillText: progressText,
  goalProgressBarFillTextLeft: { left: 12 },
  goalProgressBarFillTextRight: { right: 12 },
  goalProgressBarFillTextSmall: { fontSize: 10 },
});
