/*
 * Holds the measurements and style sheets for the rows of goals and for the items of the day's
 * checklist. Colours that depend on the theme are passed in by `defineSheet`, while sizes are
 * chosen with `ifSmall`. Values that must fit together are derived from a few constants, so change
 * the constant and not the single style.
 */
import type { GoalType } from '@/core/goals/records';
import { getSizes } from '@/core/screen/ScreenSizes';
import { defineSheet, ifSmall } from '@/shared/styling';
import { fonts } from '@/shared/theme';

const { ipad } = getSizes();

/** Some icons fill their square more than others. */
export function iconHeight(type: GoalType | undefined): number {
  if (type === 'bodyfat') return ifSmall(20, 24);
  if (type === 'sleep' || type === 'productive_hours' || type === 'focus') return ifSmall(24, 30);
  // Also the height for an undefined type, so a row without a known goal keeps its layout.
  return ifSmall(28, 36);
}

/**
 * The area is 4 wider than the track, so there is a little room beside the full bar.
 */
const AREA = 104;
const TRACK = 100;
/**
 * The size of the marker for the week. It sits above the bar by its own height plus 3, at -11, and
 * the negative margin of half its width puts its centre, not its left edge, on the given position.
 */
const WEEK = 8;

/**
 * The marks are circles because their radius of 9 is more than half of their 17 points. `overflow:
 * 'hidden'` on the track cuts off whatever part of the fill would stick out of the rounded ends.
 */
export const rowSheet = defineSheet(({ colors }) => ({
  row: { flexDirection: 'row', alignItems: 'center', minHeight: ifSmall(52, 62), paddingVertical: 6 },
  graphic: { width: ifSmall(38, 48), alignItems: 'center' },
  content: { flex: 1, paddingHorizontal: ifSmall(6, 10) },
  title: { flexDirection: 'row', alignItems: 'center' },
  name: {
    flexShrink: 1,
    fontFamily: fonts.medium,
    fontSize: ifSmall(16, 18),
    lineHeight: ifSmall(20, 23),
    color: colors.text,
  },
  target: {
    fontFamily: fonts.regular,
    fontSize: ifSmall(12, 13.5),
    lineHeight: ifSmall(15, 17),
    color: colors.textSoft,
  },
  mark: {
    width: 17,
    height: 17,
    marginLeft: 7,
    borderRadius: 9,
    alignItems: 'center',
    justifyContent: 'center',
  },
  markCompleted: { backgroundColor: '#30a569' },
  markMissed: { backgroundColor: '#e5383b' },
  check: { width: 11, height: 11 },
  cross: { fontFamily: fonts.medium, fontSize: 15, lineHeight: 16, color: '#fff' },
  progress: { width: AREA, justifyContent: 'center' },
  caption: { fontFamily: fonts.medium, fontSize: ifSmall(11, 12.5), textAlign: 'right', color: colors.textSoft },
  week: {
    position: 'absolute',
    top: -WEEK - 3,
    width: WEEK,
    height: WEEK,
    marginLeft: -WEEK / 2,
    tintColor: colors.text,
  },
  track: { width: TRACK, height: 8, borderRadius: 4, overflow: 'hidden', backgroundColor: colors.hairline },
  fill: { height: '100%', borderRadius: 4 },
  arrow: { width: 18, height: 18, marginLeft: 2, tintColor: colors.textQuiet },
}));

/**
 * The tick is derived from this as `BOX - 7`, giving 11 or 13. The border takes 3 of the width, so
 * the tick keeps 2 free on each side.
 */
const BOX = ifSmall(18, 20);

/**
 * Items wrap into three columns on an iPad and two elsewhere. The width is 33.33% rather than a
 * rounded 34%, because three items must not exceed the full width, or the third would wrap.
 */
export const todoSheet = defineSheet(({ colors, pick }) => ({
  list: { flexDirection: 'row', flexWrap: 'wrap' },
  item: {
    flexDirection: 'row',
    alignItems: 'center',
    width: ipad ? '33.33%' : '50%',
    height: ifSmall(34, 40),
    paddingRight: 10,
  },
  box: {
    width: BOX,
    height: BOX,
    borderRadius: 5,
    borderWidth: 1.5,
    borderColor: pick('rgba(145,201,230,0.5)', 'rgba(44,108,140,0.5)'),
    alignItems: 'center',
    justifyContent: 'center',
  },
  boxDone: { backgroundColor: '#30a569', borderColor: '#30a569' },
  tick: { width: BOX - 7, height: BOX - 7 },
  label: { flex: 1, marginLeft: 8, fontFamily: fonts.medium, fontSize: ifSmall(13, 15), color: colors.text },
  labelDone: { color: colors.textSoft },
}));
