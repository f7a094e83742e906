import { StyleSheet } from 'react-native';
import {
  bold,
  dropShadow,
  fill,
  iconStyle,
  ifSmall,
  medium,
  regular,
  square,
  textShadow,
  textStyle,
} from '@/shared/styling';
import { S } from '../parts/measures';

/** The reports of a week and of a month, and the month's steps. */
export const ReportCardStyles = StyleSheet.create({
  report: fill,
  weekTitle: {
    flex: ifSmall(0.5, 0.8),
    marginTop: 16,
    flexDirection: 'row',
    justifyContent: 'center',
    alignItems: 'flex-start',
  },
  weekTitleWrap: {
    paddingHorizontal: 12,
    paddingVertical: ifSmall(4, 7),
    borderRadius: 6,
    backgroundColor: 'rgba(0,0,0,0.24)',
  },
  weekTitleText: { ...textStyle(medium, 12), letterSpacing: 0.8 },
  cornerMapButton: {
    position: 'absolute',
    top: '4%',
    left: '3%',
    paddingHorizontal: 9,
    paddingVertical: ifSmall(3, 6),
    borderRadius: 15,
    borderWidth: 2,
    borderColor: 'rgba(255,255,255,0.3)',
    backgroundColor: 'rgba(0,0,0,0.24)',
  },
  cornerMapButtonText: textStyle(medium, 11),
  weekReport: { flex: 3, justifyContent: 'center' },
  monthReport: { flex: 3.2, alignItems: 'center', justifyContent: 'center', marginTop: 16 },

  weekStats: {
    minHeight: 0.2 * S,
    flexDirection: 'row',
    alignItems: 'flex-start',
    paddingRight: 10,
    paddingVertical: ifSmall(6, 10),
  },
  weekStat: { flex: 1, paddingLeft: ifSmall(32, 36) },
  weekStatIcon: {
    ...square(20),
    position: 'absolute',
    left: ifSmall(8, 10),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 4,
    backgroundColor: 'rgba(0,0,0,0.4)',
    ...dropShadow(0.3, 1, 3),
  },
  weekStatIconGreen: { backgroundColor: '#65d30e' },
  weekStatIconImage: iconStyle(14),
  weekStatIconImageVisits: square(10),
  weekStatHeader: textStyle(bold, ifSmall(12, 14), '#fff', ifSmall(16, 20)),
  weekStatParagraph: textStyle(regular, ifSmall(10, 10.5), 'rgba(255,255,255,0.75)', ifSmall(12, 14)),

  smallerCalendar: { position: 'absolute', top: 10, left: 10, width: S / 2 + 8 },
  calendarBox: {
    alignItems: 'center',
    gap: 6,
    paddingVertical: 10,
    borderRadius: 8,
    backgroundColor: 'rgba(9,18,24,0.2)',
  },
  dailyAverage: { position: 'absolute', left: 24, bottom: ifSmall(16, 20) },
  dailyAverageIcon: iconStyle(ifSmall(42, 55)),
  dailyAverageTitle: { ...textStyle(bold, 11), letterSpacing: 2.5, marginTop: 4 },
  dailyAverageValue: { ...textStyle(bold, 24), ...textShadow(0.4, 2, 6) },
});
