import { StyleSheet } from 'react-native';
import { getSizes } from '@/core/screen/ScreenSizes';
import { colors, fonts } from '@/shared/theme';

const { smallPhone, bigPhone, ipx } = getSizes();
const side = smallPhone ? 16 : 24;

export const loggedOutStyles = StyleSheet.create({
  fill: { position: 'absolute', top: 0, left: 0, right: 0, bottom: 0 },
  splash: { pointerEvents: 'none' },

  actions: { position: 'absolute', left: side, right: side, bottom: ipx ? 34 : bigPhone ? 24 : 10 },
  returning: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', marginTop: smallPhone ? 4 : 12 },
  returningText: { fontFamily: fonts.regular, fontSize: smallPhone ? 14 : 16, color: colors.textSoft },
  login: { minHeight: 44, justifyContent: 'center', paddingHorizontal: 10, borderRadius: 22 },
  loginPressed: { backgroundColor: 'rgba(51,79,123,0.88)', opacity: 0.94 },
  loginText: { fontFamily: fonts.medium, fontSize: smallPhone ? 14 : 16, color: colors.text },

  header: {
    position: 'absolute',
    top: smallPhone ? 72 : ipx ? 128 : 96,
    left: side,
    right: side,
    alignItems: 'center',
  },
  title: {
    fontFamily: fonts.medium,
    fontSize: smallPhone ? 25 : bigPhone ? 31 : 28,
    lineHeight: smallPhone ? 31 : 38,
    color: colors.text,
    textAlign: 'center',
  },
  subtitle: {
    marginTop: 8,
    fontFamily: fonts.regular,
    fontSize: smallPhone ? 15 : 17,
    color: colors.textSoft,
    textAlign: 'center',
  },
  reconnect: {
    position: 'absolute',
    left: side,
    right: side,
    bottom: ipx ? 120 : bigPhone ? 90 : 60,
    alignItems: 'center',
    gap: 18,
  },
  explanation: {
    maxWidth: 440,
    fontFamily: fonts.regular,
    fontSize: smallPhone ? 13 : 15,
    lineHeight: smallPhone ? 19 : 22,
    color: colors.textSoft,
    textAlign: 'center',
  },
});
