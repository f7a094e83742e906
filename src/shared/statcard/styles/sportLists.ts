/*
 * Lists workouts as rows with a bar or plain text inside. Row and bar heights come in pairs: 25 or
 * 30 holds a bar of 18 or 22, the tall row of 50 or 60 one of 38 or 46, and the compact row of 22
 * or 26 one of 15 or 18. A tall bar in a normal row would spill over its neighbours. The scrolling
 * list runs to the very bottom and has a spacer of 24 for its end.
 */
import { bold, iconStyle, ifSmall, inkBlue, medium, sheetPart, textStyle } from '@/shared/styling';
import { band, S } from './measures';

/**
 * The full-strength text and icon colour here; weaker text goes through inkBlue with an opacity.
 * The sport sheet writes the same value out by itself, so a change here does not reach it.
 */
const dark = '#1c3042';

/** Runs and rides as bars, workouts as rows, on the white card. */
export const sportLists = sheetPart({
  sportListTitle: {
    position: 'absolute',
    top: ifSmall(12, 18),
    left: ifSmall(14, 20),
    right: 60,
    flexDirection: 'row',
  },
  sportListTitleBig: { top: ifSmall(20, 28) },
  sportListIcon: { ...iconStyle(36, dark), marginRight: 10 },
  sportListIconBike: { width: 40 },
  sportListTitleWrap: { flex: 1 },
  sportListTitleText: textStyle(bold, ifSmall(18, 22), dark),
  sportListTitleSubtitleText: textStyle(medium, 12, inkBlue(0.65)),

  sportsListItems: { ...band(0.19 * S), bottom: 10, paddingHorizontal: ifSmall(14, 20) },
  sportsListItemsFew: { top: 0.28 * S },
  sportsListItemsScrollable: { ...band(0.19 * S), bottom: 0 },
  sportsListItemsScrollableSpacer: { height: 24 },
  sportsListItem: { height: ifSmall(25, 30), justifyContent: 'center' },
  sportsListItemTall: { height: ifSmall(50, 60) },
  sportsListItemCompact: { height: ifSmall(22, 26) },
  sportsListItemWrap: { flexDirection: 'row', alignItems: 'center' },
  sportsListItemBar: { height: ifSmall(18, 22), borderRadius: 5, justifyContent: 'center', backgroundColor: '#0b8be3' },
  sportsListItemBarTall: { height: ifSmall(38, 46), borderRadius: 8 },
  sportsListItemBarShort: { height: ifSmall(15, 18) },
  sportsListItemBarPace: { ...textStyle(bold, 12), paddingLeft: 10 },
  sportsListItemDistance: { ...textStyle(bold, 12, dark), marginLeft: 8 },
  sportsListItemTimestamp: { ...textStyle(medium, 10, inkBlue(0.5)), marginLeft: 6 },
  sportsListItemDuration: { ...textStyle(medium, 12, inkBlue(0.7)), marginLeft: 8 },
  sportsListItemGym: {
    height: ifSmall(28, 33),
    flexDirection: 'row',
    alignItems: 'center',
    borderBottomWidth: 1,
    borderBottomColor: inkBlue(0.08),
  },
  sportsListItemGymTall: { height: ifSmall(36, 42) },
  sportsListGymName: { flex: 1 },
  sportsListGymNameText: textStyle(bold, ifSmall(13, 15), dark),
});
