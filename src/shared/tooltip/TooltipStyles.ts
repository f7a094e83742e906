/*
 * Holds the look of the hints that `renderTooltip` draws, and a set of positions for them. The
 * bubble and arrow styles are applied inside that function, while a position entry can be handed
 * to it as `placement`, where it joins `tooltipWrapper`, which makes it absolute. Positions are
 * therefore offsets from the edges of the parent view.
 */
import { StyleSheet } from 'react-native';
import { getSizes } from '@/core/screen/ScreenSizes';

/**
 * Read once when the module loads, so the positions below don't follow a later change of the
 * window's width.
 */
const { windowWidth, bigPhone, smallPhone, ipx } = getSizes();

/**
 * Shared by the bubble and the arrow's tint, so that the two look like one shape.
 */
const BLUE = '#07b0fe';
/**
 * The small phone is checked first, so its 53 wins whatever `ipx` says.
 */
const aboveTabBar = smallPhone ? 53 : ipx ? 82 : 64;

/**
 * The sideways offset is fixed at 3; only the drop, the opacity and the blur vary between hints.
 */
const shadow = (height: number, opacity: number, radius: number) => ({
  shadowColor: '#000',
  shadowOffset: { width: 3, height },
  shadowOpacity: opacity,
  shadowRadius: radius,
});

/**
 * Fractions of the window's width keep a hint over its control on different phones: at a width of
 * 400, `friendsTabTooltip` starts 88 from the left and `shareOptionsTooltip` is 312 wide.
 */
export const TooltipStyles = StyleSheet.create({
  tooltipWrapper: { position: 'absolute' },
  guidanceTooltip: { backgroundColor: BLUE, borderRadius: 8, padding: 8 },
  guidanceTooltipText: {
    color: '#fff',
    fontFamily: 'System',
    fontSize: smallPhone ? 10 : 12,
    lineHeight: 16,
    paddingHorizontal: 4,
    textAlign: 'center',
  },
  guidanceTooltipArrow: { flex: 1, height: 12 },
  guidanceTooltipArrowLeft: { marginLeft: 24 },
  guidanceTooltipArrowRight: { alignItems: 'flex-end', marginRight: 24 },
  // The arrow overlaps the bubble, so that no line shows between them.
  guidanceTooltipArrowUp: { marginBottom: -2 },
  guidanceTooltipArrowDown: { marginTop: -2 },
  guidanceTooltipArrowImage: { tintColor: BLUE, height: 12, width: 18, resizeMode: 'stretch' },

  // The position of each hint, over the control that it explains.
  shareStartTooltip: { bottom: ipx ? 64 : 38, left: 16 },
  friendShareButtonTooltip: { opacity: 0.96, top: -24, left: 6, right: 16, zIndex: 50 },
  shareOptionsTooltip: { bottom: 42, left: bigPhone ? 42 : 22, width: 0.78 * windowWidth, ...shadow(4, 0.2, 8) },
  shareOptionsCompactTooltip: { bottom: 70, left: 4 },
  satelliteTooltip: { top: ipx ? 78 : 60, right: -4 },
  dayTooltip: {
    bottom: smallPhone ? 44 : 48,
    left: smallPhone ? 0 : 8,
    width: 0.62 * windowWidth + (smallPhone ? 8 : 0),
  },
  friendsTabTooltip: { bottom: aboveTabBar, left: 0.22 * windowWidth },
  notificationsTabTooltip: { bottom: aboveTabBar, right: (ipx ? 0.22 : 0.24) * windowWidth },
  goalsTabTooltip: { bottom: aboveTabBar, left: (bigPhone ? 0.445 : 0.43) * windowWidth },
  notificationsClearTooltip: { top: smallPhone ? 48 : 102, right: 22, width: 0.5 * windowWidth, ...shadow(4, 0.3, 8) },
  notificationsClearDownTooltip: { bottom: 58, right: 22, width: 0.5 * windowWidth, ...shadow(5, 0.2, 6) },
  weekTooltip: {
    top: bigPhone ? -30 : -32,
    left: (smallPhone ? 0.525 : 0.55) * windowWidth,
    width: (bigPhone ? 0.33 : 0.4) * windowWidth,
  },
  goalCreateTooltip: { top: (bigPhone ? 0.49 : 0.43) * windowWidth + 12, left: 0.28 * windowWidth },
  addButtonTooltip: { top: 48, right: 4, width: 120 },
});
