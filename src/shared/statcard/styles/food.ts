import { bold, entries, glyph, medium, pale, step, textShadow, words } from '@/shared/styling';
import { band, S } from './measures';

const annotation = { position: 'absolute', borderLeftWidth: 3, paddingLeft: 4 } as const;

/** Meals with their nutrients, blood sugar over the day, and water. */
export const food = entries({
  mealsList: { ...band(0.22 * S), bottom: 64, left: 20, right: 20 },
  macrosList: { position: 'absolute', left: 20, right: 20, bottom: 18, flexDirection: 'row' },
  macrosListItem: { flex: 1, alignItems: 'center' },
  macroItemTitleText: { ...words(medium, 10, pale(0.7)), letterSpacing: 1.2 },
  macroItemValueText: words(bold, step(16, 18)),
  carbsTextColor: { color: '#ffd25c' },
  fatTextColor: { color: '#ff8f5c' },
  proteinTextColor: { color: '#6fd3ff' },
  dayMeals: { flex: 1 },
  dayMealItem: { flexDirection: 'row', paddingVertical: 6, borderBottomWidth: 1, borderBottomColor: pale(0.08) },
  dayMealItemTitle: { ...words(bold, 12, pale(0.7)), width: 76 },
  dayMealItemInfo: { flex: 1 },
  dayMealItemInfoTitle: words(medium, step(12, 14)),
  dayMealItemInfoEmpty: { color: pale(0.4) },
  dayMealItemInfoSubtitle: words(medium, 11, pale(0.6)),

  glucoseCardContainer: { ...band(0.24 * S), bottom: 40 },
  glucoseDayAcrossGraph: { ...band(0, 0.42 * S) },
  glucoseDayStepsGraph: { position: 'absolute', left: 2, right: 2, bottom: 8, height: 48 },
  bottomGlucoseStepsTicks: { bottom: 10 },
  glucoseAnnotation: annotation,
  glucoseAnnotationLast: { borderLeftWidth: 4 },
  glucoseAnnotationBig: { flexDirection: 'row', alignItems: 'center' },
  glucoseAnnotationIcon: { ...glyph(18), marginRight: 3 },
  glucoseAnnotationText: { ...words(bold, 12), ...textShadow(0.4) },
  glucoseAnnotationBigText: { fontSize: 16, lineHeight: 20 },
  glucoseAnnotationMaxText: { color: '#ff8f8f' },
  glucoseAnnotationMinText: { color: '#8fd8ff' },

  waterPage: { ...band(0.36 * S), paddingHorizontal: 55 },
  waterProgress: { alignItems: 'center' },
  waterProgressBar: { width: S - 110, height: 22, borderRadius: 11, overflow: 'hidden', backgroundColor: pale(0.14) },
  waterProgressBarFill: { height: 22, borderRadius: 11, backgroundColor: '#0ab7ff' },
  waterProgressText: { ...words(bold, step(16, 18)), marginTop: 14 },
  waterProgressTextGrey: words(medium, 13, pale(0.6)),
});
