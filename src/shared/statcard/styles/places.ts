import { StyleSheet } from 'react-native';
import { bold, button, circle, glyph, medium, pale, regular, square, step, textShadow, words } from '@/shared/styling';
import { band, S } from './measures';

/** Where a day was spent, as a list and beside a map. */
export const places = StyleSheet.create({
  visitsTimeline: { ...band(0.04 * S), bottom: 0.04 * S, left: 16, right: 16, justifyContent: 'center' },
  visitTimelineItem: { flexDirection: 'row', alignItems: 'center', flex: 1, maxHeight: 64 },
  visitTimelineThumbnail: {
    ...circle(36),
    alignItems: 'center',
    justifyContent: 'center',
    marginRight: 12,
    backgroundColor: pale(0.12),
  },
  visitTimelineThumbnailImage: glyph(24),
  visitTimelineInfo: { width: 0.55 * S },
  visitTimelineInfoName: { ...words(bold, 18), ...textShadow(0.3) },
  visitTimelineInfoNameUnidentified: { color: pale(0.5) },
  visitTimelineInfoNameLong: { fontSize: 15, lineHeight: 18 },
  visitTimelineInfoNameSmall: { fontSize: 14, lineHeight: 17 },
  visitTimelineInfoCategory: words(medium, 11, pale(0.6)),
  visitTimelinePhotos: { flexDirection: 'row', marginTop: 3 },
  visitTimelinePhoto: { ...square(28), borderRadius: 4, overflow: 'hidden', marginRight: 4 },
  visitTimelinePhotoImage: { ...square(28), resizeMode: 'cover' },
  visitTimelineTimestamp: { flex: 1, alignItems: 'flex-end' },
  visitTimelineTimestampText: words(medium, 12, pale(0.7)),

  leftCategoryInfo: { ...band(0.3 * S), left: 16, right: undefined, width: 0.5 * S },
  leftCategoryInfoLong: { top: 0.2 * S },
  leftCategoryInfoHigher: { top: 0.16 * S },
  leftCategoryInfoYear: { top: 0.24 * S },
  leftCategoryGradient: {
    position: 'absolute',
    top: 0,
    left: 0,
    height: S,
    width: 0.88 * S,
    resizeMode: 'stretch',
    tintColor: '#04111c',
  },
  categoryBreakdownSection: {},
  categoryInfo: { flexDirection: 'row', alignItems: 'center', marginBottom: step(6, 8) },
  categoryIcon: { ...glyph(28), marginRight: 8 },
  categoryText: { flex: 1 },
  categoryName: { ...words(bold, step(13, 15)), ...textShadow(0.4) },
  categoryDetails: { ...words(medium, step(10, 11), pale(0.75)), ...textShadow(0.4) },

  clusterCycleButton: { ...button('rgba(4,17,28,0.7)'), position: 'absolute', right: 12, bottom: 12 },
  clusterCycleButtonText: words(medium, 12),
  clusterCycleBackButton: { right: undefined, left: 12 },
  worldCitiesListText: { ...words(medium, step(11, 13), '#fff', step(15, 18)), ...textShadow(0.4) },
  cityClusterTitleText: { ...words(regular, 28), ...textShadow(0.4, 2, 8) },
});
