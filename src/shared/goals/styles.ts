import { StyleSheet } from 'react-native';
import type { GoalType } from '@/core/goals/records';
import { getSizes } from '@/core/screen/ScreenSizes';
import { colors, daylight, fonts } from '@/shared/theme';

const { smallPhone, ipad } = getSizes();

/** Some icons fill their square more than others. */
export function iconHeight(type: GoalType | undefined): number {
  if (type === 'bodyfat') return smallPhone ? 20 : 24;
  if (type === 'sleep' || type === 'productive_hours' || type === 'focus') return smallPhone ? 24 : 30;
  return smallPhone ? 28 : 36;
}

export const rowColors = {
  dark: { name: colors.text, target: colors.textSoft, arrow: colors.textQuiet, track: 'rgba(205,225,255,0.12)' },
  light: { name: daylight.text, target: daylight.textSoft, arrow: daylight.textQuiet, track: 'rgba(20,50,80,0.1)' },
} as const;

const AREA = 104;
const TRACK = 100;
const WEEK = 8;

export const rowStyles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', minHeight: smallPhone ? 52 : 62, paddingVertical: 6 },
  pressed: { opacity: 0.6 },
  graphic: { width: smallPhone ? 38 : 48, alignItems: 'center' },
  content: { flex: 1, paddingHorizontal: smallPhone ? 6 : 10 },
  title: { flexDirection: 'row', alignItems: 'center' },
  name: { flexShrink: 1, fontFamily: fonts.medium, fontSize: smallPhone ? 16 : 18, lineHeight: smallPhone ? 20 : 23 },
  target: { fontFamily: fonts.regular, fontSize: smallPhone ? 12 : 13.5, lineHeight: smallPhone ? 15 : 17 },
  mark: {
    width: 17,
    height: 17,
    marginLeft: 7,
    borderRadius: 9,
    alignItems: 'center',
    justifyContent: 'center',
  },
  markCompleted: { backgroundColor: '#30a569' },
  markMissed: { backgroundColor: '#e5383b' },
  check: { width: 11, height: 11 },
  cross: { fontFamily: fonts.medium, fontSize: 15, lineHeight: 16, color: '#fff' },
  progress: { width: AREA, justifyContent: 'center' },
  caption: { fontFamily: fonts.medium, fontSize: smallPhone ? 11 : 12.5, textAlign: 'right' },
  week: { position: 'absolute', top: -WEEK - 3, width: WEEK, height: WEEK, marginLeft: -WEEK / 2 },
  track: { width: TRACK, height: 8, borderRadius: 4, overflow: 'hidden' },
  fill: { height: '100%', borderRadius: 4 },
  arrow: { width: 18, height: 18, marginLeft: 2 },
});

export const todoColors = {
  dark: { box: 'rgba(145,201,230,0.5)', label: colors.text, done: colors.textSoft },
  light: { box: 'rgba(44,108,140,0.5)', label: daylight.text, done: daylight.textSoft },
} as const;

const BOX = smallPhone ? 18 : 20;

export const todoStyles = StyleSheet.create({
  list: { flexDirection: 'row', flexWrap: 'wrap' },
  item: {
    flexDirection: 'row',
    alignItems: 'center',
    width: ipad ? '33.33%' : '50%',
    height: smallPhone ? 34 : 40,
    paddingRight: 10,
  },
  pressed: { opacity: 0.6 },
  box: { width: BOX, height: BOX, borderRadius: 5, borderWidth: 1.5, alignItems: 'center', justifyContent: 'center' },
  boxDone: { backgroundColor: '#30a569', borderColor: '#30a569' },
  tick: { width: BOX - 7, height: BOX - 7 },
  label: { flex: 1, marginLeft: 8, fontFamily: fonts.medium, fontSize: smallPhone ? 13 : 15 },
});
