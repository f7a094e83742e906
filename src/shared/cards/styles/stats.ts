import { bold, entries, fill, glyph, medium, pale, regular, step, words } from '@/shared/styling';

/** All figures of a workout on one sheet. */
export const stats = entries({
  statsWrap: { ...fill, padding: step(16, 24) },
  statsTitle: { paddingRight: step(48, 64) },
  statsTitleCity: words(bold, step(20, 24)),
  statsTitleDate: { ...words(medium, step(10, 11), pale(0.6)), letterSpacing: 1.2, marginTop: 3 },
  statsDetails: { flex: 1, flexDirection: 'row', marginTop: step(12, 20) },
  statsMainDetails: { flex: 1.1 },
  statsColumn: { flex: 1 },
  statItem: { marginBottom: step(12, 18) },
  statItemTitle: { ...words(medium, step(9, 10), pale(0.55)), letterSpacing: 1.2 },
  statItemValue: { ...words(bold, step(18, 23), '#fff', step(22, 28)), marginTop: 2 },
  statItemValueSmaller: { fontSize: step(14, 17) },
  // Way and kind, effort, time and speed, surroundings.
  statItemGreen: { color: '#27f871' },
  statItemRed: { color: '#ff2f4c' },
  statItemBlue: { color: '#04afff' },
  statItemPurple: { color: '#9925dc' },
  statsFooter: { flexDirection: 'row', alignItems: 'center' },
  statsFooterText: { ...words(regular, step(10, 11), pale(0.45)), flexShrink: 1 },
  statsFooterLogoImage: { ...glyph(20, pale(0.6)), width: 56, marginLeft: 8 },
});
