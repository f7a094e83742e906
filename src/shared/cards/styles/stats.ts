import { bold, fill, iconStyle, ifSmall, medium, paleBlue, regular, sheetPart, textStyle } from '@/shared/styling';

/** All figures of a workout on one sheet. */
export const stats = sheetPart({
  statsWrap: { ...fill, padding: ifSmall(16, 24) },
  statsTitle: { paddingRight: ifSmall(48, 64) },
  statsTitleCity: textStyle(bold, ifSmall(20, 24)),
  statsTitleDate: { ...textStyle(medium, ifSmall(10, 11), paleBlue(0.6)), letterSpacing: 1.2, marginTop: 3 },
  statsDetails: { flex: 1, flexDirection: 'row', marginTop: ifSmall(12, 20) },
  statsMainDetails: { flex: 1.1 },
  statsColumn: { flex: 1 },
  statItem: { marginBottom: ifSmall(12, 18) },
  statItemTitle: { ...textStyle(medium, ifSmall(9, 10), paleBlue(0.55)), letterSpacing: 1.2 },
  statItemValue: { ...textStyle(bold, ifSmall(18, 23), '#fff', ifSmall(22, 28)), marginTop: 2 },
  statItemValueSmaller: { fontSize: ifSmall(14, 17) },
  // Way and kind, effort, time and speed, surroundings.
  statItemGreen: { color: '#27f871' },
  statItemRed: { color: '#ff2f4c' },
  statItemBlue: { color: '#04afff' },
  statItemPurple: { color: '#9925dc' },
  statsFooter: { flexDirection: 'row', alignItems: 'center' },
  statsFooterText: { ...textStyle(regular, ifSmall(10, 11), paleBlue(0.45)), flexShrink: 1 },
  statsFooterLogoImage: { ...iconStyle(20, paleBlue(0.6)), width: 56, marginLeft: 8 },
});
