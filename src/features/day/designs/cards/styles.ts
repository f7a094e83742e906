/*
 * Derives the measurements of the card stack from the screen and builds two style sheets from
 * them: one for the inside of a card, and one that places and clips the cards in the stack. The
 * screen is measured once, when the module loads, so the sizes don't follow a later change of the
 * window. Both sheets share the same side margin and heights, which have to change together.
 */
import { getSizes } from '@/core/screen/ScreenSizes';
import { isIos } from '@/platform/os';
import { defineSheet, ifSmall, lazySheet } from '@/shared/styling';
import { fonts } from '@/shared/theme';

const { windowWidth, windowHeight, bigPhone, ipx, shortPhone } = getSizes();
const large = bigPhone || ipx;

/** The distance between the tops of two cards. */
export const CARD_DISTANCE = (windowHeight - 180) / 5.6;
/**
 * Sets the card's width and also the margin of its touch area, so that both cover the same width.
 */
const SIDE = 32;
/**
 * `shortPhone` is tested first and wins over `large`.
 */
const HEIGHT = shortPhone ? 160 : large ? 184 : 178;
const WIDTH = windowWidth - 2 * SIDE;
/**
 * The title and the caption share this line height, so a card keeps its layout when a caption
 * replaces the number.
 */
const LINE = ifSmall(32, 48);
/** On iPhones the background is wider than its card. */
const GROUND = isIos ? windowWidth - 24 : WIDTH;

/**
 * A background wider than its card gets a negative `left`, which centres it. On an iPhone 390
 * points wide, the card is 326 wide and the background 366, so `left` is -20.
 */
export const cardStyles = lazySheet({
  card: { width: WIDTH, height: HEIGHT },
  longCard: { height: HEIGHT + 30 },
  ground: {
    position: 'absolute',
    top: 0,
    left: (WIDTH - GROUND) / 2,
    width: GROUND,
    height: HEIGHT,
    borderRadius: isIos ? (large ? 12 : 8) : 4,
  },
  longGround: { height: 280 },
  content: {
    flexDirection: 'row',
    alignItems: 'flex-start',
    // On a small phone, the next card covers all but about the top 70 points of a card. The smaller padding leaves enough
    // space there for units that wrap below the number.
    paddingTop: ifSmall(9, 22),
    paddingHorizontal: 10,
  },
  icon: { width: 48, height: 48, opacity: 0.7 },
  nothing: {
    marginLeft: 16,
    lineHeight: 48,
    fontFamily: fonts.regular,
    fontSize: ifSmall(18, 22),
    color: 'rgba(255,255,255,0.6)',
  },
  values: {
    flex: 1,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'baseline',
    columnGap: 6,
    marginLeft: 16,
  },
  second: { flexDirection: 'row', alignItems: 'baseline', columnGap: 6, marginTop: -8 },
  title: { fontFamily: fonts.bold, fontSize: ifSmall(28, 36), lineHeight: LINE, color: '#ffffff' },
  caption: { fontFamily: fonts.medium, fontSize: ifSmall(20, 25), lineHeight: LINE, color: '#ffffff' },
  units: { fontFamily: fonts.medium, fontSize: ifSmall(15, 18), color: 'rgba(255,255,255,0.75)' },
  longUnits: { fontSize: ifSmall(11, 12.5), letterSpacing: 0.6 },
  visits: { width: 165, flexShrink: 1, marginLeft: 16, marginTop: 8 },
  visit: {
    fontFamily: fonts.medium,
    fontSize: ifSmall(18, 23),
    lineHeight: ifSmall(24, 31),
    color: '#ffffff',
  },
  aside: { marginTop: 8, marginLeft: 6, alignItems: 'flex-end' },
  longAside: { marginLeft: 'auto', marginTop: 14 },
  asideText: { fontFamily: fonts.regular, fontSize: 11, color: 'rgba(255,255,255,0.6)' },
  asideTime: { fontFamily: fonts.medium, fontSize: 13, color: 'rgba(255,255,255,0.85)' },
  arrow: { width: 20, height: 20, marginTop: 14, marginLeft: 'auto', opacity: 0.6 },
});

/**
 * Heights in the stack follow `CARD_DISTANCE`. In a window 740 points high the distance is 100, so
 * the stack is 576 high and the fifth card starts at 412. The factor 6.4 suits five cards and has
 * to grow with another one. The last card has nothing over it, so its window and touch area are
 * larger.
 */
export const stackSheet = defineSheet(({ colors, pick }) => ({
  stack: { height: 6.4 * CARD_DISTANCE - 64, marginTop: 20 },
  /** Clips a tilted card at the height where the next one covers it. */
  window: { position: 'absolute', left: 0, right: 0, height: large ? 190 : 140, overflow: 'hidden' },
  lastWindow: { height: 400 },
  touch: { height: 100, marginHorizontal: SIDE },
  lastTouch: { height: 2 * CARD_DISTANCE },
  shadow: { position: 'absolute', left: 0, right: 0, bottom: -42, height: pick(140, 100), opacity: pick(0.6, 0.32) },
  prompt: { alignItems: 'center', gap: 12, paddingVertical: 16, paddingHorizontal: 24 },
  promptText: { fontFamily: fonts.medium, fontSize: ifSmall(18, 22), textAlign: 'center', color: colors.text },
}));
