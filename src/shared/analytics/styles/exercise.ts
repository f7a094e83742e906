/*
 * Holds the styles for workout categories, the list of a computer's apps and the setup
 * instructions. In an app's row the text takes 45% of the width and the bar's section, with flex
 * 1, takes the rest. infoItemValueSmaller and appUsageBarRed carry a single property each, so they
 * belong after infoItemValue and appUsageBar in a style array. bigGuideButtonArrow is placed
 * absolutely and takes no room beside its siblings.
 */
import {
  bold,
  buttonShape,
  iconStyle,
  ifSmall,
  medium,
  paleBlue,
  regular,
  sheetPart,
  system,
  textStyle,
} from '@/shared/styling';

/**
 * Shared by the category details, the app subtitles and the small setup text, so a change here
 * reaches all three. Without `as const` the weight would widen to string, which the type of a text
 * style does not accept.
 */
const quiet = { ...textStyle(system, 12, paleBlue(0.64), 16), fontWeight: '500' } as const;

/** Kinds of workouts, and the apps of a computer. */
export const exercise = sheetPart({
  workoutCategory: {
    flexDirection: 'row',
    alignItems: 'center',
    borderRadius: 12,
    marginHorizontal: 8,
    marginBottom: 6,
    padding: 14,
    backgroundColor: '#171e30',
  },
  workoutCategoryEmoji: { fontSize: 32, lineHeight: 40, marginRight: 14 },
  workoutCategoryWrap: { flex: 1 },
  workoutCategoryName: textStyle(bold, 18),
  workoutCategoryDetails: quiet,
  categoryHeader: { alignItems: 'center', paddingVertical: 16 },
  exerciseCategoryTitle: textStyle(bold, ifSmall(20, 24), '#fff', 30),
  exerciseCategorySubtitle: textStyle(medium, ifSmall(14, 16), paleBlue(0.7), 20),
  infoAcross: { flexDirection: 'row', marginTop: 14 },
  infoItem: { flex: 1, alignItems: 'center' },
  infoItemTitle: { ...textStyle(medium, 11, paleBlue(0.6)), letterSpacing: 1.2 },
  infoItemValue: textStyle(bold, ifSmall(18, 24), '#fff', 30),
  infoItemValueSmaller: { fontSize: ifSmall(16, 20) },

  computerAppsTitle: { ...textStyle(regular, 22), paddingHorizontal: 16, paddingVertical: 12 },
  appListItem: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: 16, paddingVertical: 7 },
  appListItemInfoSection: { width: '45%', paddingRight: 10 },
  appTitle: textStyle(medium, 15),
  appSubtitle: quiet,
  appListItemBarSection: { flex: 1 },
  appUsageBar: { height: 2, borderRadius: 1, backgroundColor: '#2daa6a' },
  appUsageBarRed: { backgroundColor: '#d73856' },
  setupInstructions: {
    borderRadius: 12,
    marginHorizontal: 8,
    padding: 20,
    alignItems: 'center',
    backgroundColor: '#171e30',
  },
  setupInstructionsTitle: { ...textStyle(regular, 22), textAlign: 'center' },
  setupInstructionsText: { ...textStyle(system, 14, paleBlue(0.8), 20), textAlign: 'center', marginTop: 8 },
  setupInstructionsTextSmall: { ...quiet, textAlign: 'center', marginTop: 8 },
  integrationConnectButton: { ...buttonShape('#0075ff'), marginTop: 16 },
  integrationConnectButtonText: textStyle(medium, 15),

  bigGuideButtonArrow: { ...iconStyle(24), position: 'absolute', right: 16, bottom: 20 },
});
