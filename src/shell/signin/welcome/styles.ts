import { StyleSheet } from 'react-native';
import { getSizes } from '@/core/screen/ScreenSizes';
import { colors, daylight, fonts } from '@/shared/theme';

const { windowHeight, smallPhone, bigPhone, ipx } = getSizes();
const avatar = smallPhone ? 70 : 80;
const DONE = '#1d9a5b';

export const welcomeStyles = StyleSheet.create({
  page: { flex: 1, backgroundColor: '#fff' },
  content: { paddingBottom: 32 },

  header: {
    minHeight: windowHeight * 0.44,
    justifyContent: 'center',
    overflow: 'hidden',
    backgroundColor: colors.groundRaised,
  },
  headerTexts: {
    width: '100%',
    maxWidth: 560,
    alignSelf: 'center',
    alignItems: 'center',
    paddingTop: ipx || bigPhone ? 56 : 28,
    paddingBottom: smallPhone ? 64 : 84,
    paddingHorizontal: smallPhone ? 20 : 32,
  },
  avatarFrame: {
    width: avatar + 10,
    height: avatar + 10,
    marginBottom: 14,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: avatar,
    borderWidth: 1,
    borderColor: 'rgba(145,201,230,0.5)',
  },
  avatar: { width: avatar, height: avatar, borderRadius: avatar / 2, overflow: 'hidden' },
  hello: { fontFamily: fonts.regular, fontSize: smallPhone ? 16 : 19, color: colors.textSoft },
  title: {
    marginTop: 2,
    fontFamily: fonts.medium,
    fontSize: smallPhone ? 27 : 34,
    lineHeight: smallPhone ? 34 : 42,
    color: colors.text,
    textAlign: 'center',
  },
  intro: {
    marginTop: 10,
    fontFamily: fonts.regular,
    fontSize: smallPhone ? 14 : 16,
    lineHeight: smallPhone ? 19 : 23,
    color: '#c3dcec',
    textAlign: 'center',
  },
  next: {
    marginTop: smallPhone ? 10 : 16,
    fontFamily: fonts.medium,
    fontSize: smallPhone ? 15 : 17,
    color: colors.text,
  },
  slant: { position: 'absolute', left: 0, bottom: 0 },

  steps: { width: '100%', maxWidth: 500, alignSelf: 'center', paddingHorizontal: smallPhone ? 12 : 20 },
  step: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: smallPhone ? 60 : 74,
    paddingHorizontal: 12,
    borderBottomWidth: 1,
    borderBottomColor: daylight.hairline,
  },
  stepDimmed: { opacity: 1 / 3 },
  stepPressed: { backgroundColor: daylight.panelSoft },
  number: {
    width: smallPhone ? 32 : 38,
    height: smallPhone ? 32 : 38,
    marginRight: smallPhone ? 12 : 16,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 19,
    backgroundColor: '#0f2c47',
  },
  numberDone: { backgroundColor: DONE },
  numberText: { fontFamily: fonts.medium, fontSize: smallPhone ? 16 : 19, color: '#fff' },
  check: { width: 20, height: 20 },
  name: {
    flex: 1,
    fontFamily: fonts.medium,
    fontSize: smallPhone ? 16 : 19,
    lineHeight: smallPhone ? 21 : 25,
    color: daylight.text,
  },
  nameDimmed: { color: '#5c6e7b' },
  nameDone: { color: DONE },
});
