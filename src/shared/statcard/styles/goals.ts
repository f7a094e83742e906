import { bold, button, entries, fill, glyph, medium, pale, step, words } from '@/shared/styling';

const progressText = { ...words(bold, 12), position: 'absolute', top: 4 } as const;

/** The week's goals, and the card of a single one. */
export const goals = entries({
  goals: { ...fill, alignItems: 'center', paddingTop: step(20, 28), paddingHorizontal: 16 },
  goalsTitleImage: { ...glyph(step(60, 76)), marginBottom: 8 },
  goalsTitleImageSmaller: { width: 44, height: 44, marginBottom: 4 },
  goalsTitleText: { ...words(bold, step(18, 21)), textAlign: 'center' },
  goalsTitleCountdownText: { ...words(medium, 13, '#72f1f1'), textAlign: 'center' },
  goalsTitleSubtitleText: { ...words(medium, step(12, 14), pale(0.75)), textAlign: 'center', marginTop: 6 },
  goalsList: { alignSelf: 'stretch', marginTop: 12 },
  newGoalButton: { ...button('#0b6be3'), marginTop: 18 },
  newGoalButtonText: words(bold, 14),

  goalCardContainer: { ...fill, justifyContent: 'space-between' },
  goalCardGradient: { ...fill, resizeMode: 'stretch' },
  goalTop: { padding: 20 },
  goalCardIcon: { ...glyph(56), marginBottom: 10 },
  goalCardLabelWrap: { alignSelf: 'flex-start' },
  goalCardLabel: { borderRadius: 9, paddingHorizontal: 8, paddingVertical: 2, backgroundColor: 'rgba(0,10,20,0.4)' },
  goalCardLabelText: { ...words(medium, 11), letterSpacing: 1.2 },
  goalCardTimestamp: words(medium, 12, pale(0.75)),
  goalCardTitle: { ...words(bold, step(22, 26)), marginTop: 6 },
  goalCardSubtitle: words(medium, 14, pale(0.8)),
  goalBottom: { padding: 20 },
  goalWeekProgress: { flexDirection: 'row', justifyContent: 'space-between', marginBottom: 12 },
  goalWeekProgressLabel: { ...words(medium, 10, pale(0.7)), textAlign: 'center' },
  goalWeekProgressImage: glyph(24),
  goalProgressBar: { height: 24, borderRadius: 12, overflow: 'hidden', backgroundColor: pale(0.14) },
  goalProgressBarFill: { height: 24, borderRadius: 12, backgroundColor: '#18ad69' },
  goalProgressBarFillView: { height: 24, justifyContent: 'center' },
  goalProgressBarFillText: progressText,
  goalProgressBarFillTextLeft: { left: 12 },
  goalProgressBarFillTextRight: { right: 12 },
  goalProgressBarFillTextSmall: { fontSize: 10 },
});
