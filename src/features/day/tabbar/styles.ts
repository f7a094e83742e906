import { StyleSheet } from 'react-native';
import { getSizes } from '@/core/screen/ScreenSizes';
import { fonts } from '@/shared/theme';
import { ARROW_WIDTH, DAY_TAB_BAR_BOTTOM, DAY_TAB_BAR_HEIGHT } from './sizes';

const { windowWidth, smallPhone } = getSizes();
const SELECTED = '#0f7aff';
const MARGIN = 8;
const ARROW_HEIGHT = DAY_TAB_BAR_HEIGHT - 12;

export const barColors = {
  dark: {
    icon: '#7f9fb1',
    selectedIcon: SELECTED,
    label: '#7f9fb1',
    selectedLabel: SELECTED,
    selectedBubble: '#097c9d',
    arrow: '#ffffff',
  },
  light: {
    icon: '#6d8798',
    selectedIcon: SELECTED,
    label: '#5b7688',
    selectedLabel: '#147cfc',
    selectedBubble: '#81b7d3',
    arrow: '#1d3a50',
  },
} as const;

export const barStyles = StyleSheet.create({
  bar: {
    position: 'absolute',
    bottom: DAY_TAB_BAR_BOTTOM,
    left: MARGIN,
    width: windowWidth - 2 * MARGIN,
    height: DAY_TAB_BAR_HEIGHT,
    zIndex: 10,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 6,
    borderRadius: DAY_TAB_BAR_HEIGHT / 2,
    borderWidth: 1,
    borderColor: 'rgba(205,225,255,0.14)',
    backgroundColor: '#0f1d2b',
    boxShadow: '0 8px 24px rgba(0,0,0,0.45)',
  },
  barLight: {
    borderColor: 'rgba(20,50,80,0.12)',
    backgroundColor: '#ffffff',
    boxShadow: '0 8px 24px rgba(20,50,80,0.2)',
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
  arrowIcon: { width: 24, height: 24 },
  arrowDimmed: { opacity: 0.3 },
});

const ICON = smallPhone ? 21 : 24;
const BUBBLE = 16;

export const tabStyles = StyleSheet.create({
  tab: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  pressed: { opacity: 0.6 },
  icon: { width: ICON, height: ICON },
  label: { marginTop: 3, maxWidth: '96%', fontFamily: fonts.medium, fontSize: smallPhone ? 9.5 : 11 },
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
  bubbleText: { fontFamily: fonts.bold, fontSize: 10, lineHeight: 12, color: 'rgba(255,255,255,0.65)' },
  bubbleTextSelected: { color: '#ffffff' },
});
