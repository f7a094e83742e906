import { bold, circle, ifSmall, medium, paleBlue, sheetPart, square, textStyle } from '@/shared/styling';
import { band, S } from './measures';

/** The mind map of a week and its legend; songs and restaurants as lists. */
export const mindmap = sheetPart({
  mindmapLegend: {
    position: 'absolute',
    top: ifSmall(52, 60),
    left: ifSmall(40, 50),
    flexDirection: 'row',
    paddingVertical: 5,
    paddingLeft: 10,
    borderRadius: 12,
    backgroundColor: 'rgba(0,15,30,0.3)',
  },
  legendItem: { flexDirection: 'row', alignItems: 'center', marginRight: 12 },
  legendCircle: { ...circle(12), marginRight: 5, backgroundColor: '#37d339' },
  greenLegendFill: { backgroundColor: '#37d339' },
  yellowLegendFill: { backgroundColor: '#ffdc23' },
  purpleLegendFill: { backgroundColor: '#765cc2' },
  legendText: textStyle(bold, 11, '#25d628'),
  yellowLegendText: { color: '#ffdc23' },
  purpleLegendText: { color: '#7b5cd7' },

  mindmapDayTitles: {
    ...band(ifSmall(0.2, 0.19) * S),
    bottom: ifSmall(0.08, 0.09) * S,
    width: ifSmall(46, 52),
    justifyContent: 'space-around',
  },
  mindmapDayTitle: { alignItems: 'center' },
  mindmapDayLabel: { alignItems: 'center' },
  mindmapDayNumber: textStyle(bold, 11, paleBlue(0.9)),
  mindmapDayTitleText: { ...textStyle(medium, 9, paleBlue(0.6)), letterSpacing: 0.8 },

  musicList: { paddingHorizontal: 16, paddingVertical: 4 },
  musicListItem: { flexDirection: 'row', alignItems: 'center', paddingVertical: 4 },
  musicListItemThumb: { ...square(24), borderRadius: 4, marginRight: 8 },
  musicListItemText: { ...textStyle(medium, 12, paleBlue(0.9)), width: 280, flexWrap: 'wrap' },

  restaurantList: { ...band(0.24 * S), bottom: 40, left: 20, right: 20 },
  emptyRestaurantsText: { ...textStyle(medium, 15, paleBlue(0.7)), textAlign: 'center', marginTop: 0.2 * S },
});
