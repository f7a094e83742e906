import { bold, entries, glyph, ink, medium, step, words } from '@/shared/styling';
import { band, S } from './measures';

const dark = '#1c3042';

/** Runs and rides as bars, workouts as rows, on the white card. */
export const sportLists = entries({
  sportListTitle: { position: 'absolute', top: step(12, 18), left: step(14, 20), right: 60, flexDirection: 'row' },
  sportListTitleBig: { top: step(20, 28) },
  sportListIcon: { ...glyph(36, dark), marginRight: 10 },
  sportListIconBike: { width: 40 },
  sportListTitleWrap: { flex: 1 },
  sportListTitleText: words(bold, step(18, 22), dark),
  sportListTitleSubtitleText: words(medium, 12, ink(0.65)),

  sportsListItems: { ...band(0.19 * S), bottom: 10, paddingHorizontal: step(14, 20) },
  sportsListItemsFew: { top: 0.28 * S },
  sportsListItemsScrollable: { ...band(0.19 * S), bottom: 0 },
  sportsListItemsScrollableSpacer: { height: 24 },
  sportsListItem: { height: step(25, 30), justifyContent: 'center' },
  sportsListItemTall: { height: step(50, 60) },
  sportsListItemCompact: { height: step(22, 26) },
  sportsListItemWrap: { flexDirection: 'row', alignItems: 'center' },
  sportsListItemBar: { height: step(18, 22), borderRadius: 5, justifyContent: 'center', backgroundColor: '#0b8be3' },
  sportsListItemBarTall: { height: step(38, 46), borderRadius: 8 },
  sportsListItemBarShort: { height: step(15, 18) },
  sportsListItemBarPace: { ...words(bold, 12), paddingLeft: 10 },
  sportsListItemDistance: { ...words(bold, 12, dark), marginLeft: 8 },
  sportsListItemTimestamp: { ...words(medium, 10, ink(0.5)), marginLeft: 6 },
  sportsListItemDuration: { ...words(medium, 12, ink(0.7)), marginLeft: 8 },
  sportsListItemGym: {
    height: step(28, 33),
    flexDirection: 'row',
    alignItems: 'center',
    borderBottomWidth: 1,
    borderBottomColor: ink(0.08),
  },
  sportsListItemGymTall: { height: step(36, 42) },
  sportsListGymName: { flex: 1 },
  sportsListGymNameText: words(bold, step(13, 15), dark),
});
