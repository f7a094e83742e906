/*
 * Styles three separate cards: the day's meals above a row of nutrients, a blood sugar graph with
 * marks on it, and a water progress bar. The meal list ends 64 points above the bottom, which
 * leaves room for the nutrients, set 18 points from it. The water bar's width depends on the
 * page's padding: 55 on both sides makes the 110 taken from `S`, so a card of 375 has a bar of
 * 265, and the two numbers must change together.
 */
import { bold, iconStyle, ifSmall, medium, paleBlue, sheetPart, textShadow, textStyle } from '@/shared/styling';
import { band, S } from './measures';

/**
 * The base of a mark on the glucose graph. It is absolute but has no `left`, `top` or border
 * colour, and no entry here adds them. Its contents start 7 points in, 3 of border and 4 of
 * padding; `glucoseAnnotationLast` widens the border and makes that 8.
 */
const annotation = { position: 'absolute', borderLeftWidth: 3, paddingLeft: 4 } as const;

/** Meals with their nutrients, blood sugar over the day, and water. */
export const food = sheetPart({
  mealsList: { ...band(0.22 * S), bottom: 64, left: 20, right: 20 },
  macrosList: { position: 'absolute', left: 20, right: 20, bottom: 18, flexDirection: 'row' },
  macrosListItem: { flex: 1, alignItems: 'center' },
  macroItemTitleText: { ...textStyle(medium, 10, paleBlue(0.7)), letterSpacing: 1.2 },
  macroItemValueText: textStyle(bold, ifSmall(16, 18)),
  carbsTextColor: { color: '#ffd25c' },
  fatTextColor: { color: '#ff8f5c' },
  proteinTextColor: { color: '#6fd3ff' },
  dayMeals: { flex: 1 },
  dayMealItem: { flexDirection: 'row', paddingVertical: 6, borderBottomWidth: 1, borderBottomColor: paleBlue(0.08) },
  dayMealItemTitle: { ...textStyle(bold, 12, paleBlue(0.7)), width: 76 },
  dayMealItemInfo: { flex: 1 },
  dayMealItemInfoTitle: textStyle(medium, ifSmall(12, 14)),
  dayMealItemInfoEmpty: { color: paleBlue(0.4) },
  dayMealItemInfoSubtitle: textStyle(medium, 11, paleBlue(0.6)),

  glucoseCardContainer: { ...band(0.24 * S), bottom: 40 },
  glucoseDayAcrossGraph: { ...band(0, 0.42 * S) },
  glucoseDayStepsGraph: { position: 'absolute', left: 2, right: 2, bottom: 8, height: 48 },
  bottomGlucoseStepsTicks: { bottom: 10 },
  glucoseAnnotation: annotation,
  glucoseAnnotationLast: { borderLeftWidth: 4 },
  glucoseAnnotationBig: { flexDirection: 'row', alignItems: 'center' },
  glucoseAnnotationIcon: { ...iconStyle(18), marginRight: 3 },
  glucoseAnnotationText: { ...textStyle(bold, 12), ...textShadow(0.4) },
  glucoseAnnotationBigText: { fontSize: 16, lineHeight: 20 },
  glucoseAnnotationMaxText: { color: '#ff8f8f' },
  glucoseAnnotationMinText: { color: '#8fd8ff' },

  waterPage: { ...band(0.36 * S), paddingHorizontal: 55 },
  waterProgress: { alignItems: 'center' },
  waterProgressBar: {
    width: S - 110,
    height: 22,
    borderRadius: 11,
    overflow: 'hidden',
    backgroundColor: paleBlue(0.14),
  },
  waterProgressBarFill: { height: 22, borderRadius: 11, backgroundColor: '#0ab7ff' },
  waterProgressText: { ...textStyle(bold, ifSmall(16, 18)), marginTop: 14 },
  waterProgressTextGrey: textStyle(medium, 13, paleBlue(0.6)),
});
