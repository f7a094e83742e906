import {
  bold,
  buttonShape,
  circle,
  dropShadow,
  fill,
  iconStyle,
  ifSmall,
  medium,
  paleBlue,
  sheetPart,
  system,
  textStyle,
} from '@/shared/styling';
import { bigPhone, S } from './measures';

/** What a card shows before there is data: why, what to do, and where data can come from. */
export const states = sheetPart({
  emptyLoading: { ...fill, alignItems: 'center', justifyContent: 'center' },
  emptyLoadingSpinner: {},
  emptyCardText: { ...textStyle(medium, 15, paleBlue(0.7)), textAlign: 'center', paddingHorizontal: 32 },
  emptyDayCardsText: { ...textStyle(medium, 18, paleBlue(0.7)), textAlign: 'center', marginTop: 0.2 * S },

  emptyStateInfo: { alignItems: 'center', justifyContent: 'center', paddingHorizontal: ifSmall(24, 36) },
  emptyStateIcon: {
    ...circle(72),
    alignItems: 'center',
    justifyContent: 'center',
    marginBottom: 14,
    backgroundColor: paleBlue(0.1),
  },
  emptyStateIconImage: iconStyle(40, paleBlue(0.85)),
  emptyStateIconImageComputer: { width: 38, height: 38 },
  emptyStateIconImageSteps: { width: 36, height: 36 },
  emptyStateTextArea: { alignItems: 'center' },
  emptyStateTitleText: { ...textStyle(bold, ifSmall(18, 20)), textAlign: 'center' },
  emptyStateInfoText: {
    ...textStyle(system, ifSmall(12, 13), paleBlue(0.7), ifSmall(16, 18)),
    fontWeight: '500',
    textAlign: 'center',
    marginTop: 6,
  },
  emptyStateActionButton: { ...buttonShape('#0b6be3'), marginTop: 16, alignSelf: 'center' },
  emptyStateActionButtonText: textStyle(bold, 14),

  emptyDataSources: { position: 'absolute', left: 0, right: 0, bottom: ifSmall(10, 18), alignItems: 'center' },
  dataSourcesTitle: { marginBottom: 8 },
  dataSourcesTitleText: { ...textStyle(medium, ifSmall(9, 10), paleBlue(0.5)), letterSpacing: 1.6 },
  dataSourcesLogos: { flexDirection: 'row' },
  dataSourceService: { alignItems: 'center', marginHorizontal: 12 },
  dataSourceServiceName: { ...textStyle(medium, 10, paleBlue(0.7)), marginTop: 4 },

  serviceIcon: { width: 36, height: 36, opacity: 0.84 },
  serviceIconBigger: circle(bigPhone ? 56 : 48),
  serviceIconBright: { opacity: 0.96 },
  serviceIconInner: { ...circle(36), position: 'absolute', top: 0, left: 0 },
  serviceIconShadow: { ...dropShadow(0.3, 2, 5), backgroundColor: '#000' },

  comingSoon: { position: 'absolute', left: 0, right: 0, top: S / 2 - 16, alignItems: 'center' },
  comingSoonText: {
    ...textStyle(medium, ifSmall(12, 14)),
    overflow: 'hidden',
    borderRadius: 16,
    paddingHorizontal: 16,
    paddingVertical: 7,
    backgroundColor: 'rgba(0,10,20,0.6)',
  },
});
