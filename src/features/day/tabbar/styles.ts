/*
 * Builds the style sheets of the floating bar and of its tabs, in variants for light and dark
 * backgrounds. Sizes derive from the bar's height and the icon's size, so that round shapes and
 * the bubble's position follow when those change.
 */
import { defineSheet, ifSmall } from '@/shared/styling';
import { fonts } from '@/shared/theme';
import { ARROW_WIDTH, DAY_TAB_BAR_BOTTOM, DAY_TAB_BAR_HEIGHT } from './sizes';

/**
 * Shared by the selected icon and the pressed arrow, so both light up in the same blue.
 */
const SELECTED = '#0f7aff';
const MARGIN = 8;
/**
 * Leaves room above and below the arrow: in a bar of 63, it is 51 high, with corners of 25.5 that
 * make its ends round.
 */
const ARROW_HEIGHT = DAY_TAB_BAR_HEIGHT - 12;

export const barSheet = defineSheet(({ colors, pick }) => ({
  bar: {
    position: 'absolute',
    bottom: DAY_TAB_BAR_BOTTOM,
    left: MARGIN,
    right: MARGIN,
    height: DAY_TAB_BAR_HEIGHT,
    zIndex: 10,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 6,
    borderRadius: DAY_TAB_BAR_HEIGHT / 2,
    borderWidth: 1,
    borderColor: colors.hairline,
    backgroundColor: pick('#0a141f', colors.background),
    boxShadow: pick('0 8px 24px rgba(0,0,0,0.45)', '0 8px 24px rgba(20,50,80,0.2)'),
  },
  tabs: { flex: 1, flexDirection: 'row', height: '100%' },
  arrow: {
    width: ARROW_WIDTH,
    height: ARROW_HEIGHT,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: ARROW_HEIGHT / 2,
  },
  arrowPressed: { backgroundColor: SELECTED },
  arrowIcon: { width: 24, height: 24, tintColor: pick('#ffffff', '#1d3a50') },
  arrowDimmed: { opacity: 0.3 },
}));

/**
 * Also places the bubble: with 24, its left edge is at 17, so it overlaps the icon's corner by 7.
 */
const ICON = ifSmall(21, 24);
/**
 * Height and least width are equal, so one digit sits in a circle and longer numbers stretch it
 * into a pill.
 */
const BUBBLE = 16;

export const tabSheet = defineSheet(({ pick }) => ({
  tab: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  icon: { width: ICON, height: ICON, tintColor: pick('#7f9fb1', '#6d8798') },
  iconSelected: { tintColor: SELECTED },
  label: {
    marginTop: 3,
    maxWidth: '96%',
    fontFamily: fonts.medium,
    fontSize: ifSmall(9.5, 11),
    color: pick('#7f9fb1', '#5b7688'),
  },
  labelSelected: { color: pick(SELECTED, '#147cfc') },
  bubble: {
    position: 'absolute',
    top: -5,
    left: ICON - 7,
    minWidth: BUBBLE,
    height: BUBBLE,
    paddingHorizontal: 4,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: BUBBLE / 2,
    backgroundColor: '#cc2b40',
  },
  bubbleSelected: { backgroundColor: pick('#097c9d', '#81b7d3') },
  bubbleText: { fontFamily: fonts.bold, fontSize: 10, lineHeight: 12, color: 'rgba(255,255,255,0.65)' },
  bubbleTextSelected: { color: '#ffffff' },
}));
