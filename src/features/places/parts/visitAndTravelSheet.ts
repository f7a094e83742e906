import { isIos } from '@/platform/os';
import { defineSheet, GUTTER, iconStyle, medium, textStyle } from '@/shared/styling';

/** The styles that the screens of a visit and of a travel share. Both screens are always light. */
export const visitAndTravelSheet = defineSheet(({ colors, text }) => ({
  page: { paddingBottom: 40 },
  map: { marginHorizontal: GUTTER - 8, overflow: 'hidden', borderRadius: isIos ? 16 : 4, backgroundColor: '#08213d' },
  mapLabel: {
    position: 'absolute',
    top: 12,
    right: 12,
    flexDirection: 'row',
    alignItems: 'center',
    paddingLeft: 11,
    paddingRight: 4,
    paddingVertical: 4,
    borderRadius: 13,
    backgroundColor: 'rgba(0,0,0,0.45)',
  },
  mapLabelText: textStyle(medium, 13),
  mapArrow: iconStyle(16),
  heading: text.heading,
  detail: text.detail,
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 14,
    minHeight: 54,
    paddingHorizontal: GUTTER,
    paddingVertical: 10,
    borderTopWidth: 1,
    borderColor: colors.hairline,
  },
  selectedRow: { backgroundColor: '#bff1ff' },
  rowTexts: { flex: 1, gap: 1 },
  rowName: { ...text.label, color: '#2d3e4d' },
  rowValue: { ...textStyle(medium, 14, colors.textMuted) },
  block: { gap: 10, padding: GUTTER },
}));
