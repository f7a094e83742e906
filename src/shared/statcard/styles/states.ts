import {
  bold,
  button,
  circle,
  dropShadow,
  entries,
  fill,
  glyph,
  medium,
  pale,
  step,
  system,
  words,
} from '@/shared/styling';
import { bigPhone, S } from './measures';

/** What a card shows before there is data: why, what to do, and where data can come from. */
export const states = entries({
  emptyLoading: { ...fill, alignItems: 'center', justifyContent: 'center' },
  emptyLoadingSpinner: {},
  emptyCardText: { ...words(medium, 15, pale(0.7)), textAlign: 'center', paddingHorizontal: 32 },
  emptyDayCardsText: { ...words(medium, 18, pale(0.7)), textAlign: 'center', marginTop: 0.2 * S },

  emptyStateInfo: { alignItems: 'center', justifyContent: 'center', paddingHorizontal: step(24, 36) },
  emptyStateIcon: {
    ...circle(72),
    alignItems: 'center',
    justifyContent: 'center',
    marginBottom: 14,
    backgroundColor: pale(0.1),
  },
  emptyStateIconImage: glyph(40, pale(0.85)),
  emptyStateIconImageComputer: { width: 38, height: 38 },
  emptyStateIconImageSteps: { width: 36, height: 36 },
  emptyStateTextArea: { alignItems: 'center' },
  emptyStateTitleText: { ...words(bold, step(18, 20)), textAlign: 'center' },
  emptyStateInfoText: {
    ...words(system, step(12, 13), pale(0.7), step(16, 18)),
    fontWeight: '500',
    textAlign: 'center',
    marginTop: 6,
  },
  emptyStateActionButton: { ...button('#0b6be3'), marginTop: 16, alignSelf: 'center' },
  emptyStateActionButtonText: words(bold, 14),

  emptyDataSources: { position: 'absolute', left: 0, right: 0, bottom: step(10, 18), alignItems: 'center' },
  dataSourcesTitle: { marginBottom: 8 },
  dataSourcesTitleText: { ...words(medium, step(9, 10), pale(0.5)), letterSpacing: 1.6 },
  dataSourcesLogos: { flexDirection: 'row' },
  dataSourceService: { alignItems: 'center', marginHorizontal: 12 },
  dataSourceServiceName: { ...words(medium, 10, pale(0.7)), marginTop: 4 },

  serviceIcon: { width: 36, height: 36, opacity: 0.84 },
  serviceIconBigger: circle(bigPhone ? 56 : 48),
  serviceIconBright: { opacity: 0.96 },
  serviceIconInner: { ...circle(36), position: 'absolute', top: 0, left: 0 },
  serviceIconShadow: { ...dropShadow(0.3, 2, 5), backgroundColor: '#000' },

  comingSoon: { position: 'absolute', left: 0, right: 0, top: S / 2 - 16, alignItems: 'center' },
  comingSoonText: {
    ...words(medium, step(12, 14)),
    overflow: 'hidden',
    borderRadius: 16,
    paddingHorizontal: 16,
    paddingVertical: 7,
    backgroundColor: 'rgba(0,10,20,0.6)',
  },
});
