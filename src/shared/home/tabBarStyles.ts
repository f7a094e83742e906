/*
 * Holds the looks of a tab bar in two sheets that share the sizes of the bar, its icons and its
 * texts. The first is fixed and lays out the bar itself, pinned to the bottom edge. The second is
 * built by a function of the theme, because its colors depend on it.
 */
import { StyleSheet } from 'react-native';
import { getSizes } from '@/core/screen/ScreenSizes';
import { defineSheet } from '@/shared/styling';
import { fonts } from '@/shared/theme';
import {
  BUBBLE_FONT_SIZE,
  ICON_SIZE,
  LABEL_FONT_SIZE,
  SCORE_FONT_SIZE,
  TAB_BAR_HEIGHT,
  TAB_BAR_INSET,
} from './barSizes';

/**
 * Read once when the module loads, so the wide padding keeps this width: 800 would give 40 on each
 * side.
 */
const { windowWidth } = getSizes();
/**
 * Serves as both the height and the negative offset, so the strip ends exactly at the bar's top
 * edge.
 */
const SHADOW = 14;
/**
 * With a font size of 10 this is 17: one digit gets a circle, a longer number a pill, and 60% of
 * 17 overlaps the icon.
 */
const BADGE = BUBBLE_FONT_SIZE + 7;

export const barStyles = StyleSheet.create({
  bar: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    height: TAB_BAR_HEIGHT,
    flexDirection: 'row',
    paddingHorizontal: 4,
    paddingBottom: TAB_BAR_INSET,
  },
  barWide: { paddingHorizontal: windowWidth * 0.05 },
  barDimmed: { opacity: 0.45 },
  shadow: { position: 'absolute', left: 0, right: 0, top: -SHADOW, height: SHADOW },
  background: { position: 'absolute', left: 0, right: 0, top: 0, bottom: 0 },
});

export const buttonSheet = defineSheet(({ colors, pick }) => ({
  button: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  icon: { width: ICON_SIZE, height: ICON_SIZE, opacity: 0.9 },
  tinted: { tintColor: pick('#7f9fb1', '#5b7688') },
  tintedSelected: { tintColor: colors.selected },
  iconSelected: { opacity: 1 },
  scoreArea: {
    position: 'absolute',
    left: 0,
    right: 0,
    top: 0,
    bottom: 0,
    alignItems: 'center',
    justifyContent: 'center',
  },
  score: { fontFamily: fonts.bold, fontSize: SCORE_FONT_SIZE, color: pick('#7f9fb1', '#5b7688') },
  label: {
    marginTop: 1,
    maxWidth: '96%',
    fontFamily: fonts.medium,
    fontSize: LABEL_FONT_SIZE,
    color: pick('#7f9fb1', '#5b7688'),
  },
  selected: { color: colors.selected },
  bubble: {
    position: 'absolute',
    top: -3,
    left: ICON_SIZE - BADGE * 0.6,
    minWidth: BADGE,
    height: BADGE,
    paddingHorizontal: 4,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: BADGE / 2,
    backgroundColor: '#e5383b',
    // An outline that separates the badge from a filled icon behind it.
    boxShadow: `0 0 0 1.5px ${pick('#0b1722', '#fff')}`,
  },
  bubbleSelected: { backgroundColor: pick('#1886d9', '#2f9fe6') },
  bubbleText: { fontFamily: fonts.bold, fontSize: BUBBLE_FONT_SIZE, lineHeight: BUBBLE_FONT_SIZE + 2, color: '#fff' },
  bubbleTextDim: { opacity: 0.75 },
}));
