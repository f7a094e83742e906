import { bold, button, entries, glyph, medium, pale, regular, step, system, words } from '@/shared/styling';

const quiet = { ...words(system, 12, pale(0.64), 16), fontWeight: '500' } as const;

/** Kinds of workouts, and the apps of a computer. */
export const exercise = entries({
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
  workoutCategoryName: words(bold, 18),
  workoutCategoryDetails: quiet,
  categoryHeader: { alignItems: 'center', paddingVertical: 16 },
  exerciseCategoryTitle: words(bold, step(20, 24), '#fff', 30),
  exerciseCategorySubtitle: words(medium, step(14, 16), pale(0.7), 20),
  infoAcross: { flexDirection: 'row', marginTop: 14 },
  infoItem: { flex: 1, alignItems: 'center' },
  infoItemTitle: { ...words(medium, 11, pale(0.6)), letterSpacing: 1.2 },
  infoItemValue: words(bold, step(18, 24), '#fff', 30),
  infoItemValueSmaller: { fontSize: step(16, 20) },

  computerAppsTitle: { ...words(regular, 22), paddingHorizontal: 16, paddingVertical: 12 },
  appListItem: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: 16, paddingVertical: 7 },
  appListItemInfoSection: { width: '45%', paddingRight: 10 },
  appTitle: words(medium, 15),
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
  setupInstructionsTitle: { ...words(regular, 22), textAlign: 'center' },
  setupInstructionsText: { ...words(system, 14, pale(0.8), 20), textAlign: 'center', marginTop: 8 },
  setupInstructionsTextSmall: { ...quiet, textAlign: 'center', marginTop: 8 },
  integrationConnectButton: { ...button('#0075ff'), marginTop: 16 },
  integrationConnectButtonText: words(medium, 15),

  bigGuideButtonArrow: { ...glyph(24), position: 'absolute', right: 16, bottom: 20 },
});
