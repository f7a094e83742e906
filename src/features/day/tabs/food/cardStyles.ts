import { ifSmall, lazySheet } from '@/shared/styling';
import { fonts } from '@/shared/theme';

/** For cards about nutrients, which are dark on every background. */
export const cardStyles = lazySheet({
  card: {
    marginHorizontal: 8,
    marginBottom: 16,
    padding: ifSmall(10, 14),
    borderRadius: 12,
    backgroundColor: '#253543',
  },
  title: { fontFamily: fonts.medium, fontSize: ifSmall(17, 19), color: '#ffffff' },
  subtitle: { marginTop: 4, fontFamily: fonts.regular, fontSize: 13, lineHeight: 18, color: 'rgba(205,225,255,0.64)' },
});
