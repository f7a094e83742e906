import { StyleSheet } from 'react-native';
import { getSizes } from '@/core/screen/ScreenSizes';
import { fonts } from '@/shared/theme';

const small = getSizes().smallPhone;

/** The cards on what food is made of. They are dark on every ground. */
export const cardStyles = StyleSheet.create({
  card: {
    marginHorizontal: 8,
    marginBottom: 16,
    padding: small ? 10 : 14,
    borderRadius: 12,
    backgroundColor: '#253543',
  },
  title: { fontFamily: fonts.medium, fontSize: small ? 17 : 19, color: '#ffffff' },
  subtitle: { marginTop: 4, fontFamily: fonts.regular, fontSize: 13, lineHeight: 18, color: 'rgba(205,225,255,0.64)' },
});
