import { bold, ifSmall, medium, sheetPart, textStyle } from '@/shared/styling';
import { band, S } from './measures';

/** By how productive an app is: good from 1, bad from 0 down. */
const level = (backgroundColor: string) => ({ backgroundColor });

/** Time at the computer in a month: a bar up and one down for each day, and the apps under them. */
export const computerMonth = sheetPart({
  computerMonthGraph: { ...band(0.2 * S, 0.26 * S), left: 28, right: undefined, width: S - 56, flexDirection: 'row' },
  computerMonthGraphBar: { flex: 1, marginHorizontal: 1, alignItems: 'center' },
  computerMonthBarTop: { height: '50%', justifyContent: 'flex-end' },
  computerMonthBarBottom: { height: '50%', justifyContent: 'flex-start' },
  computerMonthBarGreen: { width: 6, borderRadius: 3, backgroundColor: '#2b9f39' },
  computerMonthBarRed: { width: 6, borderRadius: 3, marginTop: 2, backgroundColor: '#c55009' },
  computerMonthInvisible: {},
  computerMonthInfo: { ...band(0.5 * S), left: 14, right: 14, flexDirection: 'row', flexWrap: 'wrap' },
  computerMonthItem: { width: (S - 28) / 3, paddingBottom: 0.015 * S, paddingHorizontal: 4, alignItems: 'center' },
  computerMonthItemTitle: { ...textStyle(bold, ifSmall(12, 14)), textAlign: 'center' },
  computerMonthItemDuration: { ...textStyle(medium, ifSmall(10, 11)), textAlign: 'center' },
  computerMonthSubtitleTextGreen: { color: '#4bbe58' },
  computerMonthSubtitleTextGrey: { color: '#a1afc0' },
  computerMonthSubtitleTextOrange: { color: '#d4621c' },
  computerMonthSubtitleTextRed: { color: '#db5940' },

  yearAppsList: { ...band(0.23 * S), left: 20, right: 20 },
  yearAppsListItem: { height: 0.068 * S, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  yearAppsListItemFill: {
    position: 'absolute',
    left: 0,
    top: 2,
    bottom: 2,
    minWidth: 6,
    borderRadius: 4,
    backgroundColor: 'rgba(120,160,200,0.25)',
  },
  yearAppsListItemProductivity: { width: 6, height: 6, borderRadius: 3, marginHorizontal: 8 },
  yearAppsListItemProductivity1: level('#4bbe58'),
  yearAppsListItemProductivity2: level('#11c01d'),
  yearAppsListItemProductivityNegative0: level('#a1afc0'),
  yearAppsListItemProductivityNegative1: level('#d4621c'),
  yearAppsListItemProductivityNegative2: level('#db5940'),
  yearAppsListItemTitle: { ...textStyle(medium, ifSmall(12, 14), '#fff'), flex: 1 },
  yearAppsListItemTime: textStyle(medium, ifSmall(11, 12), 'rgba(205,225,255,0.75)'),
});
